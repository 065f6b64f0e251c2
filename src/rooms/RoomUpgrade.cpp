#include "rooms/RoomUpgrade.h"

#include "core/ProgressManager.h"
#include "extensions/Offers/InAppPurchaseTimeControl.h"
#include "extensions/PiggyBank/PiggyBankController.h"
#include "features/DailyQuests.h"
#include "features/DepartmentPanelControl.h"
#include "mechanics/PlayerBase.h"
#include "porting/AD.h"
#include "rooms/Room.h"
#include "services/SoundManager.h"

const PaySettings& RoomUpgrade::Settings() const {
    static constexpr PaySettings settings{.category = "Upgrade"};
    return settings;
}

PointFace RoomUpgrade::Face() const { return {"star", "等级 " + std::to_string(upgradeLevel + 1)}; }

void RoomUpgrade::OnCreated() {
    std::string number = std::to_string(roomToUpgrade->roomIndex);
    prefKey = "Upgrade" + number + std::to_string(upgradeLevel);
    eventSource = "Room" + number;
}

void RoomUpgrade::FinishFree(int gems) {
    gemsPaid = gems;
    Finish(false);
}

void RoomUpgrade::UpgradeRoom(bool fromMoney, int buyGem) {
    if (rateUsTrigger) {
        InterstitialsAndBannerController::AddRateUsBlockage();
        EventManager::ShowRateUsPopupAfterLevelComplete();
    }
    if (!outOfDepartment) DepartmentPanelControl::buyStageID(stageID);
    auto* departments = DepartmentPanelControl::Instance();
    if (Hospital().Index() == kMedicalHospital && departments && departments->departmentPanel)
        departments->departmentPanel->Hide();
    Hospital().Player().PlayerBusy(false);
    if (auto* progress = ProgressManager::Instance()) progress->LastOpenPay(*this, prefKey, buyGem);
    owned = true;
    roomToUpgrade->UpgradeRoom(upgradeLevel, prefKey);
    DailyQuests::AddProgressToDailyQuest(DailyQuests::QuestType::UpgradeRoom, 1);
    OpenUp();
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
