#include "economy/Ownership.h"

#include "core/ProgressManager.h"
#include "economy/HospitalDoor.h"
#include "economy/MoneyBagManager.h"
#include "emergency/EmergencyArea.h"
#include "engine/Physics.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/Tween.h"
#include "engine/interface/Label.h"
#include "extensions/Offers/InAppPurchaseTimeControl.h"
#include "extensions/PiggyBank/PiggyBankController.h"
#include "features/BoosterManager.h"
#include "features/DailyQuests.h"
#include "features/DepartmentPanelControl.h"
#include "features/HealingJourneyManager.h"
#include "mechanics/HudBase.h"
#include "mechanics/PaymentPoint.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/SaveBase.h"
#include "mechanics/WalletBase.h"
#include "porting/AD.h"
#include "services/EventManager.h"
#include "services/MervikVibration.h"
#include "services/Pool.h"
#include "services/Reward.h"
#include "services/SoundManager.h"
#include "services/StageDefiner.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {
enum class Worth { Station, Staff, Room, Cabin, Zone };  // what buying it opens besides the thing itself

struct Kind {
    const char* name;
    const char* icon;
    int compassOrder;  // the lower, the sooner the compass points there
    Worth worth;
    bool opensArea;  // counts as a new area in the statistics
};
constexpr Kind kKinds[] = {
    {"Room", "bed", 2, Worth::Room, false},
    {"Helper", "nurse", 4, Worth::Staff, false},
    {"Receptionist", "bell", 4, Worth::Staff, false},
    {"XRAY", "scan", 3, Worth::Cabin, false},
    {"StarField", "lock", 1, Worth::Zone, true},
    {"Ambulance", "heart", 3, Worth::Station, false},
    {"Loader", "person", 4, Worth::Staff, false},
    {"Vallet", "person", 4, Worth::Staff, false},
    {"Doctor", "syringe", 4, Worth::Staff, false},
    {"CraftingArea", "wrench", 4, Worth::Station, true},
    {"FarmHelper", "person", 4, Worth::Staff, false},
    {"PharmacyHelper", "person", 4, Worth::Staff, false},
    {"CraftingAreaUpgrade", "wrench", 4, Worth::Station, true},
    {"HairDyeStation", "drop", 3, Worth::Station, true},
    {"TattooArea", "star", 3, Worth::Station, true},
    {"TanningArea", "sun", 3, Worth::Station, true},
    {"TanningAreaBed", "sun", 5, Worth::Station, false},
    {"TanningAreaHelper", "sun", 4, Worth::Staff, false},
    {"EmergencyBed", "bed", 5, Worth::Station, true},
    {"EmergencyHelper", "nurse", 4, Worth::Staff, false},
};
const Kind& KindOf(Ownership::Type type) { return kKinds[size_t(type)]; }

void BeginPiggyBank() {
    PiggyBankController::Begin();
    if (auto* offers = InAppPurchaseTimeControl::Instance())
        for (const char* product : {"piggybanknew", "piggybankdisc"}) offers->SetUnlockedLevel(product);
}

void OpenMoneyBags() {
    if (Store().Has("bagopen")) return;
    if (auto* bags = MoneyBagManager::Instance()) bags->activeMoneyBag = true;
    Store().SetInt("bagopen", 1);
}
}  // namespace

const char* Ownership::NameOf(Type type) { return KindOf(type).name; }

std::string Ownership::RowName() const { return _Type == Type::XRAY ? "SpecialRoom" : NameOf(_Type); }

const PaySettings& Ownership::Settings() const {
    static constexpr PaySettings settings{.category = "Unlocks"};
    return settings;
}

PointFace Ownership::Face() const { return {KindOf(_Type).icon, PaymentPoint::CaptionOf(NameOf(_Type))}; }

void Ownership::LoadDatabaseProperties(const std::string& databaseId, const std::string& entryId) {
    if (int price = DatabaseController::GetInt(databaseId, entryId, "cost_buy")) totalPrice = price;
}

// Somebody who works in a place that isn't open can't be hired yet.
bool Ownership::IsPayable() const { return _Type != Type::EmergencyHelper || point->Object().IsShown(); }

void Ownership::OnCreated() {
    uniqueID = RowName() + std::to_string(index);
    if (auto* stage = Object().GetInParents<StageDefiner>()) stageID = stage->stageID;
    compassPriorityOrder = KindOf(_Type).compassOrder;
    CallLater(1, [this] { HealtyJourneyActive(); });
}

void Ownership::OnShown() {
    CancelCall(bugCheck);
    if (BugCloseObject) bugCheck = CallEvery(1, 1, [this] { Bug(); });
    if (owned) return;
    JoinCompass(compassPriorityOrder);
    if (doJustUnlock) BeDeafForASecond();
    if (loaderUpgradeReq && !loaderUpgradeReq->owned) {
        loaderUpgradeReq->onUnlocked.Add(this, [this] { Object().Show(); });
        Object().Hide();
    }
}

void Ownership::Bug() {
    if (BugCloseObject && (!Object().IsShown() || !BugCloseObject->IsShown())) return;
    if (BugCloseObject) BugCloseObject->Hide();
    CancelCall(bugCheck);
}

Routine Ownership::Restore() {
    co_await Seconds(0.01);
    std::string override = Hospital().Key("TotalPrice").append(uniqueID);
    if (Store().Has(override)) totalPrice = Store().GetInt(override);
    withAd = totalPrice == 0;
    if (!owned) SetTexts();
    CheckOwnership();
}

void Ownership::CheckOwnership() {
    owned = owned || Hospital().Save().LoadOwnership(uniqueID);
    if (!owned) {
        for (auto& thing : OpenVisuals)
            if (thing) thing->Hide();
        return;
    }
    if (!outOfDepartment && Object().GetInParents<StageDefiner>()) {
        DepartmentPanelControl::buyStartStageID(stageID);
        outOfDepartment = true;
    }
    Unlock(true);
    auto* progress = ProgressManager::Instance();
    if (!progress) return;
    if (_Type == Type::Receptionist) progress->UnlockReception(false);
    if (_Type == Type::XRAY && Hospital().Index() == kMedicalHospital && progress->Trash_)
        progress->Trash_->Show();
}

// The pad goes, its object and all that hangs below stay: the bought thing may be among them.
void Ownership::Unlock(bool withStart) {
    owned = true;
    onUnlocked();
    for (auto& thing : OpenVisuals)
        if (thing) thing->Show();
    for (auto& thing : CloseVisuals)
        if (thing) thing->Hide();
    point->PlayComplete();
    point->Object().Hide();
    CloseUnlockInfo();
    LeaveCompass();
    if (afterTimeObjects.empty()) {
        Object().SetTag("closed");
        Remove();
        return;
    }
    CallLater(withStart ? 0 : time, [this] {
        for (auto& thing : afterTimeObjects)
            if (thing) thing->Show();
        Remove();
    });
}

// ---- The purchase

void Ownership::Complete(bool fromMoney) {
    SoundManager::Play(SoundEffects::RoomBuying);
    if (!outOfDepartment && Object().GetInParents<StageDefiner>())
        DepartmentPanelControl::buyStageID(stageID);
    if (_Type == Type::Helper || _Type == Type::Loader) MervikVibration::UnlockingStaff();
    GrantAmmunition();
    Hospital().Player().PlayerBusy(false);
    if (auto* progress = ProgressManager::Instance()) progress->AddProgress(*this, eventName, withAd);
    Hospital().Save().SaveOwnership(uniqueID, true);
    EventManager::UnlockEvent(uniqueID);
    if (KindOf(_Type).opensArea) EventManager::UnlockArea();
    Unlock(false);
    OpenWhatFollows();
    OnBoughtOwnership();
    OnOwnershipPurchased(*this);
    if (fromMoney) Kx::AD::OpenPlaque("level_win");
}

void Ownership::OpenWhatFollows() {
    const Kind& kind = KindOf(_Type);
    switch (kind.worth) {
        case Worth::Room:
            OpenRoomFeatures();
            RoomOpenAnimation();
            PiggyBankController::Add("RoomUnlock");
            break;
        case Worth::Cabin:
            if (!OpenAnimDisabled) RoomOpenAnimation();
            PiggyBankController::Add("RoomUnlock");
            break;
        case Worth::Zone:
            OpenZoneFeatures();
            PiggyBankController::Add("ZoneUnlock");
            break;
        case Worth::Station:
            if (_Type == Type::TattooArea)
                DailyQuests::AddProgressToDailyQuest(DailyQuests::QuestType::UnlockTattoo, 1);
            PiggyBankController::Add("RoomUnlock");
            break;
        case Worth::Staff:
            PiggyBankController::Add("HelperUnlock");
            break;
    }
    if (int stars = Reward::For(RowName()).stars) Hospital().Hud().AddStar(float(stars));
}

// The game grows with the rooms: each of the first ones brings something new.
void Ownership::OpenRoomFeatures() {
    DailyQuests::AddProgressToDailyQuest(DailyQuests::QuestType::BuyNewRoom, 1);
    if (index == 2) Store().SetInt("GemOptionActive", 1);
    if (index == 3) OpenMoneyBags();
    if (Hospital().Index() == kMedicalHospital) OpenMedicalFeatures();
    if (auto* journey = HealingJourneyManager::Instance()) journey->EarnWith(uniqueID, JourneyPoints());
    int piggyRoom = PiggyBankController::Config.unlockAtRoomUnlock;
    if (piggyRoom != -1 && index >= piggyRoom) BeginPiggyBank();
}

// These come with the rooms of the first hospital only.
void Ownership::OpenMedicalFeatures() {
    auto* ward = EmergencyArea::Instance();
    auto* journey = HealingJourneyManager::Instance();
    auto* quests = DailyQuests::Instance();
    if (index == 4 && ward) ward->OpenEmergency();
    if (index == 6 && journey) journey->FirstStartingHealingJourney();
    if (index == 7 && quests) quests->Run(quests->DailyQuestOpenIE());
}

void Ownership::OpenZoneFeatures() {
    if (index == 3) Store().SetInt("EventsGemOptionActive", 1);
    if (index == 2) Store().SetInt("firstSideMission", 1);
    auto* rides = BoosterManager::Instance();
    // On the manager: this pad is about to go, and its routines with it.
    if (index != 2 && rides && rides->currentBooster) rides->Run(rides->boosterInactive(false));
    auto* progress = ProgressManager::Instance();
    auto& save = Hospital().Save();
    if (progress && (index != 2 || Hospital().Index() == kBeautyHospital))
        save.SaveBoosterSpawnIndex(++progress->BoosterSpawnPointIndex);
    if (StageDoor) StageDoor->UnlockedDoor();
    if (progress) save.SaveMoneySpawnIndex(++progress->MoneySpawnPointIndex);
    DepartmentPanelControl::DeparmentOpen(index - 1);
    if (progress && index == 4 && Hospital().Index() == kMedicalHospital) progress->FirstOpenCompass();
    int piggyZone = PiggyBankController::Config.unlockAtZone;
    if (piggyZone >= 1 && index >= piggyZone) BeginPiggyBank();
}

void Ownership::RoomOpenAnimation() {
    for (auto& thing : OpenVisuals) {
        if (!thing) continue;
        thing->SetLocalScale({1, 0.05f, 1});
        ScaleTo(*thing, 1, 0.6).With(Ease::OutBack);
    }
}

// ---- Hints

void Ownership::OnZoneEnter(Collider& other) {
    PayStation::OnZoneEnter(other);
    if (other.Layer() != Layer::Player || owned || justUnlockTrue) return;
    wasVisited = true;
    SendArrowBack();
    OpenUnlockInfo();
}

void Ownership::OnHidden() {
    PayStation::OnHidden();
    CloseUnlockInfo();
}
void Ownership::OnDestroyed() { SendArrowBack(); }

void Ownership::OpenUnlockInfo() {
    if (buyInfoText.empty()) return;
    constexpr float kOverPad = 3;
    if (!unlockInfo) unlockInfo = Pool::Borrow("BuyInfo");
    if (!unlockInfo) return;
    if (auto* text = unlockInfo->GetBelow<Label>(true)) text->SetText(buyInfoText);
    unlockInfo->SetPosition(point->Object().Position() + Vector3(0, kOverPad, 0));
    unlockInfo->Show();
}

void Ownership::CloseUnlockInfo() {
    Pool::GiveBack(unlockInfo.Get());
    unlockInfo = nullptr;
}

void Ownership::ArrowOwnership() {
    constexpr float kOverPad = 2.3f;
    if (_Type != Type::Doctor || Hospital().Progress().currentLevel >= 3) return;
    arrow = Pool::Borrow("Arrow");
    if (arrow) arrow->SetPosition(point->Object().Position() + Vector3(0, kOverPad, 0));
}

void Ownership::SendArrowBack() {
    Pool::GiveBack(arrow.Get());
    arrow = nullptr;
}

void Ownership::Describe(Report& report) const {
    report("uniqueID", uniqueID)("index", index);
    PayStation::Describe(report);
}
