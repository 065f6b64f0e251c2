#include "rooms/RoomUpgrade.h"

#include <algorithm>

#include "core/ProgressManager.h"
#include "core/SoundManager.h"
#include "core/database/DatabaseController.h"
#include "economy/Ownership.h"
#include "economy/PaymentPoint.h"
#include "engine/Report.h"
#include "extensions/Offers/InAppPurchaseTimeControl.h"
#include "extensions/PiggyBank/PiggyBankController.h"
#include "features/DailyQuests.h"
#include "features/DepartmentPanelControl.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/SaveBase.h"
#include "porting/AD.h"
#include "rooms/Room.h"

using Quillon::Extensions::Database::DatabaseController;

const PaySettings& RoomUpgrade::Settings() const {
    static constexpr PaySettings settings{.category = "Upgrade"};
    return settings;
}

PointFace RoomUpgrade::Face() const { return {"star", "等级 " + std::to_string(upgradeLevel + 1)}; }

void RoomUpgrade::LoadDatabaseProperties(const std::string& databaseId, const std::string& entryId) {
    int price = DatabaseController::GetInt(databaseId, entryId, "cost_level" + std::to_string(upgradeLevel));
    if (price != 0) totalPrice = price;
}

void RoomUpgrade::OnCreated() {
    std::string number = std::to_string(roomToUpgrade->roomIndex);
    prefKey = "Upgrade" + number + std::to_string(upgradeLevel);
    eventSource = "Room" + number;
}

void RoomUpgrade::OnShown() {
    if (!owned) return;
    LeaveCompass();
    Object().Hide();
}

Routine RoomUpgrade::SetUp() {
    co_await Seconds(0.11);  // the room has read its own level by then
    stageID = roomToUpgrade->stageID;
    SetTexts();
    CheckOwnership();
}

void RoomUpgrade::CheckOwnership() {
    owned = owned || Hospital().Save().LoadOwnership(prefKey);
    if (!owned) {
        BeDeafForASecond();
        JoinCompass();
        HealtyJourneyActive();
        check = CallEvery(2, 2, [this] { CheckReq(); });
        CheckReq();
        return;
    }
    if (!outOfDepartment) DepartmentPanelControl::buyStartStageID(stageID);
    outOfDepartment = true;
    LeaveCompass();
    Unlock();
    Object().Hide();
}

void RoomUpgrade::CheckReq() {
    bool waits = reqForUnlock.Remains() && (!reqForUnlock.Remains()->owned || !CheckOwnReqs());
    if (waits) return paymentPoint->Object().Hide();
    CancelCall(check);
    if (!reqForUnlock.Remains()) return;
    BeDeafForASecond();
    paymentPoint->Object().Show();
    HealtyJourneyActive();
}

// A bought pad removes itself, so one that is gone counts as bought.
bool RoomUpgrade::CheckOwnReqs() const {
    return std::all_of(ownReqs.begin(), ownReqs.end(), [](auto& pad) { return !pad || pad->owned; });
}

void RoomUpgrade::FinishFree(int gems) {
    gemsPaid = gems;
    Finish(false);
}

void RoomUpgrade::UpgradeRoom(bool fromMoney, int buyGem) {
    if (!outOfDepartment) DepartmentPanelControl::buyStageID(stageID);
    auto* departments = DepartmentPanelControl::Instance();
    if (Hospital().Index() == 0 && departments && departments->departmentPanel)
        departments->departmentPanel->Hide();
    Hospital().Player().PlayerBusy(false);
    if (auto* progress = ProgressManager::Instance()) progress->LastOpenPay(*this, prefKey, buyGem);
    owned = true;
    roomToUpgrade->UpgradeRoom(upgradeLevel, prefKey);
    DailyQuests::AddProgressToDailyQuest(DailyQuests::QuestType::UpgradeRoom, 1);
    Unlock();
    Object().Hide();
    OnUpgradeMade();
    SoundManager::Play(SoundEffects::RoomLevelUp);
    LeaveCompass();

    const auto& piggy = PiggyBankController::Config;
    if (piggy.unlockAtRoomUpgradeId != -1 && index >= piggy.unlockAtRoomUpgradeId &&
        upgradeLevel >= piggy.unlockAtRoomUpgradeLevel) {
        PiggyBankController::Begin();
        if (auto* offers = InAppPurchaseTimeControl::Instance())
            for (const char* product : {"piggybanknew", "piggybankdisc"}) offers->SetUnlockedLevel(product);
    }
    OnRoomUpgrade(*this);
    if (fromMoney) Kx::AD::OpenPlaque("level_win");
}

void RoomUpgrade::Unlock() {
    for (auto& thing : OpenVisuals)
        if (thing) thing->Show();
    for (auto& thing : CloseVisuals)
        if (thing) thing->Hide();
    paymentPoint->PlayComplete();
}

void RoomUpgrade::JoinCompass() {
    constexpr int kCompassOrder = 3;
    auto* progress = ProgressManager::Instance();
    if (!progress || !compassPlace) return;
    LeaveCompass();
    progress->compassGoalList2.push_back({Object(), kCompassOrder});
}

void RoomUpgrade::LeaveCompass() {
    if (auto* progress = ProgressManager::Instance(); progress && compassPlace)
        std::erase_if(progress->compassGoalList2, [this](auto& goal) { return goal.compass == &Object(); });
}

void RoomUpgrade::Describe(Report& report) const {
    report("prefKey", prefKey)("upgradeLevel", upgradeLevel);
    PayStation::Describe(report);
}
