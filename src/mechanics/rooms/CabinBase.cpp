#include "mechanics/rooms/CabinBase.h"

#include <algorithm>

#include "engine/Animator.h"
#include "engine/Physics.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "engine/WallClock.h"
#include "mechanics/guests/PatientBase.h"
#include "mechanics/money/MoneyNotes.h"
#include "mechanics/money/Storage.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/player/HandStackBase.h"
#include "mechanics/progress/QuestsBase.h"
#include "mechanics/rooms/CabinMachine.h"
#include "mechanics/rooms/CabinRoom.h"
#include "mechanics/rooms/CabinSequence.h"
#include "services/EventManager.h"
#include "services/MervikVibration.h"
#include "services/Pool.h"
#include "services/Reward.h"
#include "services/SoundManager.h"
#include "services/StageDefiner.h"

static int64_t GetCurrentUnixTimestampMinutes() { return WallClock::UnixSeconds() / 60; }

void CabinBase::OnStarted() {
    stageID = StageDefiner::Of(Object());
    CheckXrayBatteryLifes();
    emptyTime = GetCurrentUnixTimestampMinutes();
}

void CabinBase::OnHidden() {
    playerIN = false;
    working = false;
    if (Ref<PatientBase> inside = guest) {
        Stop(treatment);
        CallLater(0, [this, inside] { LetOut(inside); });
    }
}

const CabinSequence& CabinBase::Plan() const { return *Room().Plan(); }

std::string CabinBase::NumberedName() const {
    return std::string(Plan().name) + std::to_string(Room().NumberOf(*this));
}

// ---- A visit

// Holds the cabin for one patient, and frees it however their treatment ends.
struct CabinBase::Stay {
    Ref<CabinBase> cabin;

    Stay(CabinBase& cabin, PatientBase& patient) : cabin(cabin) {
        cabin.working = true;
        cabin.guest = patient;
        patient.isUsingXRAY = true;
    }
    ~Stay() {
        if (cabin) cabin->Free();
    }
};

void CabinBase::SendPatientHere(PatientBase& patient) { treatment = patient.Run(Treat(patient)); }

// Runs with the patient, and so ends with them.
Routine CabinBase::Treat(Ref<PatientBase> patient) {
    Stay stay(*this, *patient);
    Welcome(*patient);
    machine->CallIn(*patient);
    co_await GetOn(patient);
    co_await Examine(patient);
    co_await GetOff(patient);
    co_await SeeOff(patient);
    stay.cabin = nullptr;
    guest = nullptr;
    Run(SendHome(patient));
}

Routine CabinBase::Examine(Ref<PatientBase> patient) { return machine->Examine(patient); }
Routine CabinBase::SeeOff(Ref<PatientBase> patient) { return machine->SeeOff(patient); }

static Routine Pause(float seconds) {
    if (seconds > 0) co_await Seconds(seconds);
}

static void Hop(PatientBase& patient, const SceneObject& place, float height) {
    JumpTo(patient.Object(), place.Position(), height, 1, 0.25).With(Ease::Linear);
    RotateTo(patient.Object(), place.Rotation(), 0.25).With(Ease::Linear);
}

Routine CabinBase::GetOn(Ref<PatientBase> patient) {
    const CabinSequence& plan = Plan();
    bool walksIn = plan.hopHeight == CabinSequence::kWalks;
    co_await patient->MoveToPoint(walksIn ? waitPoint : customerWayPoint, -1);
    machine->LetIn();
    co_await Pause(plan.openSeconds);
    if (plan.hopHeight > 0) Hop(*patient, *waitPoint, plan.hopHeight);
    co_await Pause(plan.boardSeconds);
    if (machine->movingBed) patient->Object().SetParent(machine->movingBed.Get());
    if (plan.pose == CabinPose::Sit) patient->animator->SetFlag("sit", true);
    if (plan.pose == CabinPose::Lie) patient->animator->Fire("goSleep");
    co_await Pause(plan.settleSeconds);
}

Routine CabinBase::GetOff(Ref<PatientBase> patient) {
    const CabinSequence& plan = Plan();
    if (plan.getUpSeconds > 0) {
        if (plan.pose == CabinPose::Lie) patient->WakeUp();
        if (stageID == plan.cheerfulStage) patient->animator->Fire("doctorHealty");
        co_await Seconds(plan.getUpSeconds);
    }
    StepDown(*patient);
    if (plan.extraPayDelay == CabinSequence::kGettingOff) SpawnMoney(patient->Object().Position());
    if (plan.hopDownHeight == CabinSequence::kWalks) {
        co_await patient->MoveToPoint(customerWayPoint, -1);
    } else if (plan.hopDownHeight > 0) {
        if (plan.turnSeconds > 0)
            co_await RotateTo(patient->Object(), customerWayPoint->Rotation(), plan.turnSeconds)
                .With(Ease::Linear);
        Hop(*patient, *customerWayPoint, plan.hopDownHeight);
    }
    co_await Pause(plan.comeOutSeconds);
}

void CabinBase::StepDown(PatientBase& patient) {
    patient.StandUp();
    // Else the bed would take them along to the next patient's treatment.
    if (machine->movingBed) patient.Object().SetParent(Pool::Instance()->Taken.Get());
    machine->LetGo(patient);
    patient.isUsingXRAY = false;
    Dress(patient);
    if (Plan().countsForQuest) QuestsBase::AddProgressToDailyQuest(QuestsBase::QuestType::PatientXRayUse, 1);
}

Routine CabinBase::SendHome(Ref<PatientBase> patient) {
    const CabinSequence& plan = Plan();
    bool isFreeAtOnce = plan.tidyUpSeconds == CabinSequence::kAtOnce;
    bool paysOnTheWay = plan.extraPayDelay == CabinSequence::kOnTheWay;
    if (isFreeAtOnce) Release();
    if (plan.extraPayDelay >= 0) Run(SpawnMoneyCR(patient->Object(), plan.extraPayDelay));

    if (SceneObject* corner = CheckPointFor(*patient)) co_await patient->MoveToPoint(*corner, 0);
    if (patient->IsActive()) patient->Run(patient->SendToExit(true));
    co_await Seconds(2);
    if (paysOnTheWay) SpawnMoney(patient->Object().Position());
    if (isFreeAtOnce) co_return;
    co_await Seconds(plan.tidyUpSeconds);
    Release();
}

void CabinBase::Free() {
    working = false;
    guest = nullptr;
    machine->TidyUp();
    CheckXrayBatteryLifes();
}

// Free and charged are told in one step, or the last charge would treat two.
void CabinBase::Release() {
    Free();
    Run(CabinUsed());
}

// The room was closed around them.
void CabinBase::LetOut(Ref<PatientBase> patient) {
    if (!patient) return;
    if (patient->isUsingXRAY) StepDown(*patient);
    if (patient->IsActive()) patient->Run(patient->SendToExit(true));
}

// ---- Supplies from the player: one look through the hands for each visit

std::optional<PlayerCall> CabinBase::CallPlayer() const {
    if (!IsItemNeeded() || !takePoint) return {};
    return CallForSupplies(itemName, batteryLife == 0,
                           {.place = takePoint->Position(), .isUnnoticed = !playerIN});
}

void CabinBase::OnZoneEnter(Collider& other) {
    if (other.Layer() != Layer::Player || playerIN || !IsItemNeeded()) return;
    playerIN = true;
    Stop(intake);  // still waiting for its next look, if the player has only just left
    intake = Run(GetItemForCabin());
}

void CabinBase::OnZoneLeave(Collider& other) {
    if (other.Layer() == Layer::Player) playerIN = false;
}

Routine CabinBase::GetItemForCabin() {
    Storage& hand = *Hospital().Hand().handStorage;
    for (size_t place = hand.storedObjects.size(); place-- > 0 && playerIN;) {
        // Others may have taken things out meanwhile.
        Ref<SceneObject> item = place < hand.storedObjects.size() ? hand.storedObjects[place] : nullptr;
        if (item && item->Name() == itemName && IsItemNeeded()) TakeFromPlayer(hand, *item);
        co_await Seconds(0.25);
    }
}

void CabinBase::TakeFromPlayer(Storage& hand, SceneObject& item) {
    TakeFrom(hand, item);
    Hospital().Hand().CheckStorageForIK();
    SoundManager::Play(SoundEffects::XRayChargeDrop);
    CheckXrayBatteryLifes();
    CountDrop();
    PlayerDropEvent();
    emptyTime = 0;
}

void CabinBase::TakeFrom(Storage& storage, SceneObject& item) {
    storage.Remove(item);
    XRayAvailable();
    ThrowItemIn(item);
}

void CabinBase::ThrowItemIn(SceneObject& item) {
    item.SetParent(nullptr);
    KillTweens(item);
    JumpTo(item, waitPoint->Position(), 0.5f, 1, 0.25).With(Ease::Linear).Then([thrown = Ref(item)] {
        MervikVibration::VibrateLight();
        Pool::GiveBack(thrown.Get());
    });
}

void CabinBase::PlayerDropEvent() {
    int minutesPassed = emptyTime > 0 ? int(GetCurrentUnixTimestampMinutes() - emptyTime) : 0;
    dropCount++;
    EventManager::SpecialRoomEvent(dropCount, NumberedName(), "zone_" + std::to_string(stageID + 1), itemName,
                                   minutesPassed);
}

// ---- Supplies from a loader

void CabinBase::GetItemFromLoader(Storage& storage) {
    Ref<SceneObject> item = storage.storedObjects.empty() ? nullptr : storage.storedObjects.front();
    if (!item) return;
    TakeFrom(storage, *item);
    CheckXrayBatteryLifes();
}

// ---- Charges

void CabinBase::InstantFull() {
    batteryLife = maxItemForCabin;
    if (machine) machine->Refill();
    CheckXrayBatteryLifes();
}

void CabinBase::XRayAvailable() {
    batteryLife += itemLoadCount;
    if (machine) machine->Refill();
    if (xrayBatteryBarrier) xrayBatteryBarrier->Hide();
}

void CabinBase::CheckXrayBatteryLifes() {
    if (takePoint) takePoint->SetActive(IsMarkWanted());
    if (xrayBatteryBarrier) xrayBatteryBarrier->SetActive(batteryLife == 0);
    if (!IsItemNeeded()) playerIN = false;
    if (machine && !working) machine->ShowCharged(batteryLife > 0);

    if (xrayFill) xrayFill->SetActive(batteryLife == 0);
    int brightest = int(xrayBatteryLifes.size()) - 1;
    int shown = batteryLife == 0 ? -1 : std::min((batteryLife - 1) / chargesPerLight, brightest);
    for (int i = 0; i <= brightest; i++) xrayBatteryLifes[size_t(i)]->SetActive(i == shown);
}

Routine CabinBase::CabinUsed() {
    batteryLife = std::max(batteryLife - 1, 0);
    QuestsBase::AddProgressToDailyQuest(QuestsBase::QuestType::FillXRay, 1);
    if (batteryLife == 0) emptyTime = GetCurrentUnixTimestampMinutes();
    CheckXrayBatteryLifes();
    co_await Seconds(0.5);
}

// ---- Money

void CabinBase::SpawnMoney(Vector3 spawnPosition) {
    if (Storage* pile = Room().moneyStorage.Get())
        PayUnlessFull(*pile, Reward::For("cabin").money, spawnPosition + kUp,
                      Hospital().Wallet().MoneyFactor());
}

Routine CabinBase::SpawnMoneyCR(Ref<SceneObject> payer, float extraDelay) {
    co_await Seconds(1.7 + extraDelay);
    SpawnMoney(payer ? payer->Position() : customerWayPoint->Position());
}

void CabinBase::Describe(Report& report) const {
    report("batteryLife", batteryLife)("working", working)("itemName", itemName)("playerIN", playerIN);
    report("dropCount", dropCount)("stageID", stageID);
}
