#include "rooms/SurgeryPoint.h"

#include "engine/Physics.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/drawing/Particles.h"
#include "features/AbilitiesManager.h"
#include "features/DailyQuests.h"
#include "floor/Patient.h"
#include "floor/PatientAnimatonsTrigger.h"
#include "floor/PlayerMovement.h"
#include "guidance/DoctorTutorial.h"
#include "mechanics/RunningHospital.h"
#include "mechanics/TaskFillPolish.h"
#include "people/PlayerIK.h"
#include "rooms/Room.h"
#include "rooms/RoomKind.h"
#include "services/ExtensionMethods.h"
#include "services/InterstitialsAndBannerController.h"
#include "services/MervikVibration.h"
#include "services/Pool.h"
#include "services/SoundManager.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {
constexpr float kNearlyDone = 0.85f;  // not worth taking out the notebook any more

float WorkSeconds(std::string_view row) {
    float seconds = DatabaseController::GetFloat("ActionTimes", row, "speed");
    return seconds == 0 ? 1 : seconds;
}

void GiveBack(Ref<SceneObject>& tutorialArrow) {
    Pool::GiveBack(tutorialArrow.Get());
    tutorialArrow = nullptr;
}
}  // namespace

float SurgeryPoint::GetDoctorAbility() const {
    return AbilitiesManager::GetAbilityValue(Ability::AbilityType::DoctorNurseWorkSpeed);
}
float SurgeryPoint::GetPlayerSurgerySpeed() const {
    return WorkSeconds("mc_doctor_work") - GetDoctorAbility();
}
float SurgeryPoint::GetHelperSurgerySpeed() const { return WorkSeconds("helper_doctor_work"); }

const RoomKind& SurgeryPoint::Kind() const {
    return RoomKind::Of(parentRoom ? parentRoom->roomType : Room::NormalRoom);
}

// ---- Shown by the room for a patient, and hidden when it is treated

void SurgeryPoint::OnCreated() {
    if (fillImage) _taskFillPolish = fillImage->Object().GetInParents<TaskFillPolish>();
    work.changed.Add(this, [this](float progress) { ShowProgress(progress); });
    work.finished.Add(this, [this](Worker who) { Complete(who); });
    // A room that is rebuilt takes its bubbles in, wherever they stand at that moment.
    if (auto* room = Object().GetInParents<RoomBase>())
        room->OnRoomUpgraded.Add(this, [this](int) {
            if (_taskFillPolish) _taskFillPolish->ReturnToParent();
        });
}

void SurgeryPoint::OnShown() {
    parentRoom = Object().GetInParents<Room>();
    StateID = Hospital().Index();
    playerIn = helperSurgeon = surgeryCompleted = false;
    animationTriggerInSurgeryPoint = true;
    if (_taskFillPolish) _taskFillPolish->TaskAppear();
}

void SurgeryPoint::OnHidden() {
    // Taken away in the middle, when somebody rich or a builder wants the room: what goes on must not end
    // with the next patient, and the player is free.
    work.Break();
    if (playerIn) StopWork();
    playerIn = helperSurgeon = false;
    animationTriggerInSurgeryPoint = false;
    // A patient that stands still would do so on its next visit too.
    machines.Release(), patients.Release(), props.Release();
}

void SurgeryPoint::Open(Patient& patient) {
    Object().Hide();
    Object().Show();
    currentPatient = patient;
    work.Clear();
}

std::optional<PlayerCall> SurgeryPoint::CallPlayer() const {
    if (!currentPatient || surgeryCompleted || helperSurgeon) return {};
    return PlayerCall{.place = Object().Position(), .urgency = Urgency::Treatment};
}

// ---- The player

void SurgeryPoint::OnZoneEnter(Collider& other) {
    if (other.Layer() != Layer::Work || playerIn || helperSurgeon) return;

    playerIn = true;
    PlayerMovement* player = PlayerMovement::Instance();
    if (player && work.progress < kNearlyDone) player->handAnimation(true);
    if (player) player->PlayerBusy(true);
    if (currentPatient && currentPatient->currentPatientType.IK)
        if (auto* hands = currentPatient->_playerIK.Get())
            TweenField(*hands, parentRoom->rightRoom ? hands->weightHandR : hands->weightHandL, 1, 0.2)
                .With(Ease::Linear);
    GiveBack(tutorialArrow);

    bool isLesson = *Kind().lesson && !Store().Has(Kind().lesson);
    Run(isLesson ? FirstLesson() : StartSurgeon());
}

Routine SurgeryPoint::FirstLesson() {
    Store().SetInt(Kind().lesson, 1);
    Ref<DoctorTutorial> tutorial =
        StateID == kBeautyHospital ? nullptr : Object().GetInParents<DoctorTutorial>();
    co_await Seconds(0.5);
    if (tutorial) tutorial->Run(tutorial->delayStartTutorial());
    co_await StartSurgeon();
}

void SurgeryPoint::OnZoneLeave(Collider& other) {
    if (other.Layer() != Layer::Work || !playerIn || helperSurgeon) return;
    StopWork();
    playerIn = false;
}

void SurgeryPoint::StopWork() {
    if (PlayerMovement* player = PlayerMovement::Instance()) {
        player->handAnimation(false);
        player->PlayerBusy(false);
    }
    vibActive = false;
    SoundManager::Pause(SoundEffects::LoadingDoctor);
    PauseTreatment();
}

void SurgeryPoint::PauseTreatment() {
    if (currentPatient) currentPatient->HealEffect(false);
    work.Break();
    ForTreatmentTweens(&Tween::Pause);
    StopMachineAnimator();
    StopPatientAnimator();
    StopRoomObject();
    if (MachineParticle) MachineParticle->SetLocalScale(0);
    if (smokeParticle) smokeParticle->Stop();
}

Routine SurgeryPoint::StartSurgeon() {
    ShowWork();
    co_await Seconds(0.01);
    if (!playerIn || helperSurgeon) co_return;

    if (currentPatient) currentPatient->HealEffect(true);
    SoundManager::Play(SoundEffects::LoadingDoctor);
    if (!vibActive) Run(Vibrate());
    co_await TreatUntilDone(Worker::Player);
    if (PlayerMovement* player = PlayerMovement::Instance()) player->PlayerBusy(false);
    Object().Hide();
}

Routine SurgeryPoint::Vibrate() {
    vibActive = true;
    while (vibActive) {
        MervikVibration::ReceptionAction();
        co_await Seconds(0.1);
    }
}

// ---- A doctor

Routine SurgeryPoint::StartHelperSurgeon() {
    helperSurgeon = true;
    co_await Seconds(0.01);
    if (!IsActive()) co_return;
    if (currentPatient) currentPatient->HealEffect(true);
    ShowWork();
    co_await TreatUntilDone(Worker::Helper);
    if (!IsActive() || !surgeryCompleted) co_return;
    GiveBack(tutorialArrow);
    Object().Hide();
}

const SceneObject* SurgeryPoint::PlaceOfPatient() const {
    return currentPatient ? &currentPatient->Object() : nullptr;
}

void SurgeryPoint::HelperLeft() {
    if (!helperSurgeon) return;
    helperSurgeon = false;
    PauseTreatment();
}

// ---- Both of them

void SurgeryPoint::ShowWork() {
    ForTreatmentTweens(&Tween::Play);
    MachineAnimatorDefaultSpeed();
    MachineOperationTrigger();
    PatientAnimatorDefaultSpeed();
    PatientOperationTrigger();
    RoomObjectDefaultSpeed();
    RoomObjectTrigger();

    if (work.progress == 0 && MaternityStork) MaternityStork->Show();
    if (MachineParticle) MachineParticle->SetLocalScale(Kind().machineParticle);
    if (smokeParticle) smokeParticle->Play();
}

Routine SurgeryPoint::TreatUntilDone(Worker who) {
    if (!ThematicSequence.IsAlive()) StartThematicEffect();
    if (*Kind().begin && !parentRoom->currentPatient.empty())
        if (PatientBase* first = parentRoom->currentPatient[0].Get(); first && first->animator)
            first->animator->Fire(Kind().begin);
    work.Begin(who, who == Worker::Player ? GetPlayerSurgerySpeed() : GetHelperSurgerySpeed());
    // A doctor's routine runs on the doctor, and has to notice when the point is taken away.
    // It may also be back already, for somebody else.
    co_await CoroutineUtils::WaitUntilBool(
        [this, who] { return surgeryCompleted || !IsActive() || (who == Worker::Helper && !helperSurgeon); });
}

void SurgeryPoint::ShowProgress(float progress) {
    if (fillImage) ExtensionMethods::SetFillAmount(*fillImage, progress);
}

void SurgeryPoint::Complete(Worker who) {
    if (_taskFillPolish) _taskFillPolish->TaskComplete();
    if (MachineParticle) MachineParticle->SetLocalScale(0);
    work.Clear();
    if (who == Worker::Player) TellPlayerCompleted();

    FinishBodyTweens();
    currentPatient = nullptr, currentPatientAnimator = nullptr, MachineAnimator = nullptr;
    lastPatient = nullptr;
    extraOperationMachine.clear();
    if (smokeParticle) smokeParticle->Stop();
    smokeParticle = nullptr;
    roomObjectAnimatorTrigger = false;
    ResetProps(who);
    EndAnimation();

    isPlayersWork = who == Worker::Player;
    helperSurgeon = false;
    surgeryCompleted = true;
}

void SurgeryPoint::TellPlayerCompleted() {
    vibActive = false;
    SoundManager::Pause(SoundEffects::LoadingDoctor);
    OnPlayerSurgeonCompleted();
    if (!playerIn) return;
    if (Kind().care == Care::Birth && StateID == kMedicalHospital)
        DailyQuests::AddProgressToDailyQuest(DailyQuests::QuestType::GiveBirth, 1);
    InterstitialsAndBannerController::TriggerInterstitial(EInterstitialLocation::CompletingActions);
}

void SurgeryPoint::Describe(Report& report) const {
    report("surgeonProgress", work.progress)("playerIn", playerIn)("helperSurgeon", helperSurgeon)(
        "surgeryCompleted", surgeryCompleted);
}
