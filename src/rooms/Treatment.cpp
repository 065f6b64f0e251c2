/*
 * Leads one patient through the treatment as a chain of coroutines. Run chooses the course; the
 * fullest one readies the patient, opens the stations, runs the act of the patient's kind, waits
 * for the stations and then runs the finish of the room's kind. Acts, finishes and aftercare are
 * reached through member pointers in those kinds, not by name. An act typically prepares a paused
 * tween on a surgery point and then waits, either for the flag which that tween sets at its end or
 * for the doctor, so preparing has to come before waiting.
 */
#include "rooms/Treatment.h"

#include "engine/Animator.h"
#include "engine/Physics.h"
#include "engine/Store.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "features/DailyQuests.h"
#include "floor/Patient.h"
#include "floor/PatientAnimatonsTrigger.h"
#include "guidance/SurgeryTutorial.h"
#include "mechanics/progress/GuideSteps.h"
#include "people/PlayerIK.h"
#include "rooms/Bedside.h"
#include "rooms/RoomKind.h"
#include "rooms/SurgeryPoint.h"
#include "rooms/props/buttRobotAnimationScript.h"
#include "services/ParticleManager.h"
#include "services/SoundManager.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {
void PlayEffect(std::string_view name, const Patient& patient, float height, float seconds) {
    ParticleManager::Get(name, patient.Object().Position() + Vector3(0, height, 0), seconds);
}
}  // namespace

// Gives null for a number past the last point, and also when the slot itself is empty. Only the
// upper end is checked, so the number must not be negative.
SurgeryPoint* Treatment::Station(int number) const {
    const auto& points = room.currentRoom.surgeryPoints;
    return number < int(points.size()) ? points[size_t(number)].Get() : nullptr;
}

// ---- The treatment

Routine Treatment::Run() {
    // Without a surgery point of its own, or with fewer points than the kind of room asks for, the
    // visit falls back to rest. The other courses use Point(), which needs that surgery point.
    bool hasStations =
        visit.surgeryPoint && int(room.currentRoom.surgeryPoints.size()) >= room.Kind().stations;
    Care care = hasStations ? room.Kind().care : Care::Rest;
    // Comes before the kind of care: with a clinicDoc in the room, care isn't looked at.
    if (room.currentRoom.clinicDoc) {
        if (room.Kind().turnsToDoctor)
            co_await Bedside(room, visit).TurnToDoctor();
        else
            co_await Seconds(DatabaseController::DurationOf("treatment_without_doctor"));
    } else if (care == Care::Rest) {
        // Touches the patient alone, because in this branch there may be no surgery point.
        Who().HealEffect(true);
        co_await Seconds(DatabaseController::DurationOf("treatment_without_doctor"));
    } else if (care == Care::Surgery) {
        co_await SurgeryCoroutine();
    } else if (care == Care::Birth) {
        co_await PregnatCoroutine();
    } else {
        co_await OtherSurgeryCoroutine();
    }
}

Routine Treatment::SurgeryCoroutine() {
    co_await Seconds(1);
    ShowFirstTime(true);
    HandOver();
    co_await room.Operate(visit.patient, visit.surgeryPoint);
    if (Point().isPlayersWork) SoundManager::Play(SoundEffects::SurgeryComplete);
    Who().animator->SetFlag("pain", false);
    Who().HealEffect(false);
}

Routine Treatment::PregnatCoroutine() {
    co_await Seconds(2);
    ShowFirstTime(false);
    HandOver();
    Point().currentPatientAnimator = Who().animator;
    Point().patientAnimationTrigger = true;

    // Unlike SurgeryCoroutine, which leaves the work to room.Operate, this waits for the station
    // itself.
    co_await StationDone(visit.place);
    if (Point().isPlayersWork) SoundManager::Play(SoundEffects::BabyDelivery);
    Who().HealEffect(false);
}

Routine Treatment::OtherSurgeryCoroutine() {
    // Taken before the treatment starts; its untilHeart is read only after all the steps below.
    const RoomKind& ofPatient = Who().Kind();
    // Taking hold brings its own two seconds, so untilReady counts only for patients who hold
    // nothing.
    if (Who().currentPatientType.IK)
        co_await HoldOn();
    else if (room.Kind().untilReady > 0)
        co_await Seconds(room.Kind().untilReady);
    LeanChairBack();
    ShowFirstTime(true);
    room.PullSurgeryTool();
    OpenStations();
    Room::SetCurtain(Who(), true);
    if (room.Kind().sweats && Who().sweatingVfx) Who().sweatingVfx->Play();

    // The act runs to its end before the waiting below begins, and some acts wait for stations
    // themselves, in an order of their own.
    co_await patientEarlyInteraction();
    // A room with several stations needs all of them done. With one, StationDone ignores the
    // number and asks the visit's own point.
    for (int station = 0; station < room.Kind().stations; station++)
        co_await StationDone(room.Kind().stations > 1 ? station : visit.place);
    if (room.Kind().finish) co_await (this->*room.Kind().finish)();

    if (Who().sweatingVfx) Who().sweatingVfx->Stop();
    LetGoOfMachine();
    if (Point().isPlayersWork) SoundManager::Play(SoundEffects::SurgeryComplete);
    Who().HealEffect(false);
    room.PushSurgeryTool();
    Room::SetCurtain(Who(), false);
    if (ofPatient.untilHeart > 0) co_await Seconds(ofPatient.untilHeart);
    if (room.StateID == kMedicalHospital) PlayEffect("HeartPop", Who(), 1, 2);
}

Routine Treatment::patientEarlyInteraction() {
    // Overwritten only if the patient brings something; otherwise the point keeps what it has.
    if (Who().MachineAnimator) Point().MachineAnimator = Who().MachineAnimator;
    if (!Who().extraOperationMachine.empty()) Point().extraOperationMachine = Who().extraOperationMachine;
    if (auto act = Who().Kind().act) co_await (this->*act)();
}

// Aftercare is a plain call and not a routine, so it can't wait for anything. Kinds without one
// are skipped.
void Treatment::patientInteraction() {
    auto care = Who().Kind().aftercare;
    if (care) (this->*care)();
}

// ---- Shared steps

void Treatment::HandOver() {
    Point().Open(Who());
    if (room.doctorSign) room.doctorSign->Show();
}

void Treatment::OpenStations() {
    // Opens the visit's own point, which is why the loop below leaves that one out when it opens
    // the others.
    HandOver();
    bool movesAlong = Who().currentPatientType.HealtyAnimation;
    for (int number = 0; number < room.Kind().stations; number++) {
        SurgeryPoint* station = room.Kind().stations > 1 ? Station(number) : &Point();
        if (!station) continue;
        if (station != &Point()) station->Open(Who());
        bool hasPart = station == &Point() || room.Kind().movesAtBothStations;
        // Only stations 0 and 1 can move the patient. Unless the room has movesAtBothStations, it
        // is just the visit's own point: for a visit at station 0, station 1 is opened but gets no
        // animator.
        if (movesAlong && hasPart && number < 2) {
            station->currentPatientAnimator = Who().animator;
            station->patientAnimationTrigger = true;
        }
        if (station->dentalLvl3LightVFX) station->dentalLvl3LightVFX->Play();
    }
    if (Who().smokeParticle) Point().smokeParticle = Who().smokeParticle;
    Point().animationTrigger = bool(Who().MachineAnimator);
}

// The alarm sounds even in a room without a tutorial; only what follows needs one.
void Treatment::ShowFirstTime(bool alarm) {
    std::string_view name = room.Kind().firstTime;
    if (name.empty() || !FirstTimeHere(name)) return;
    if (alarm) SoundManager::Play(SoundEffects::PatienceCareAlarm);
    if (!room._surgeryTutorial) return;

    std::vector<Ref<Collider>> zones;  // off until the player has seen where to go
    for (auto& point : room.currentRoom.surgeryPoints) {
        if (!point || !point->_collider) continue;
        point->_collider->SetOn(false);
        zones.push_back(point->_collider);
    }
    // Handed to the room instead of awaited, so the treatment goes on while the tutorial is shown.
    room.Run(room._surgeryTutorial->OnRoomShowPoint(room, std::move(zones)));
}

Routine Treatment::StationDone(int number) {
    return RoomBase::DoctorIsDone(room.Kind().stations > 1 ? Station(number) : visit.surgeryPoint.Get());
}

Routine Treatment::HoldOn() {
    co_await Seconds(1);
    if (auto* hands = Who()._playerIK.Get()) {
        hands->leftHandObj = room.currentRoom.leftGrip, hands->rightHandObj = room.currentRoom.rightGrip;
        hands->SetOn(true);
        // Only one hand takes hold, the left in a right room and the right in the other. The 0.7
        // seconds fit into the wait of one second below, so the grip is firm when this returns.
        TweenField(*hands, room.rightRoom ? hands->weightHandL : hands->weightHandR, 1, 0.7)
            .With(Ease::Linear);
    }
    co_await Seconds(1);
}

void Treatment::LetGoOfMachine() {
    auto* hands = Who()._playerIK.Get();
    if (!Who().currentPatientType.IK || !hands) return;
    // Both weights go down, so it doesn't matter which hand was holding. PlayerIK is switched off
    // only after the quarter second, or the hand would jump instead of gliding back.
    TweenField(*hands, hands->weightHandR, 0, 0.25).With(Ease::Linear);
    TweenField(*hands, hands->weightHandL, 0, 0.25).With(Ease::Linear).Then([hands] { hands->SetOn(false); });
}

// With the patient in it.
void Treatment::LeanChairBack() {
    // Station 0 comes last and so wins if both have a chair. If neither has one, the room keeps
    // the chair it already knew.
    for (int number : {1, 0})
        if (Station(number) && Station(number)->DentalChairBlendShape)
            room.dentalChair = Station(number)->DentalChairBlendShape;
    if (!room.dentalChair) return;
    room.LeanDentalChair(100);
    Who().animator->Fire("goSleep");
}

// ---- While the doctor works

Routine Treatment::EnlargeBreast() {
    // Has to come before the wait, since it clears the flag the wait looks at.
    Point().SetBreastTween(Who());
    co_await Until([this] { return Point().tweenEndBreast; });
    co_await Seconds(0.15);
}

// The first of the two stations prepares the head, the other one sets the hair.
Routine Treatment::ImplantHair() {
    // Needs two stations, and either may finish first. If both are done by the same check, station
    // 0 counts as the first.
    co_await Until([this] { return Station(0)->surgeryCompleted || Station(1)->surgeryCompleted; });
    SurgeryPoint& first = *Station(Station(0)->surgeryCompleted ? 0 : 1);
    SurgeryPoint& second = *Station(&first == Station(0) ? 1 : 0);
    first.HairImplantProgress1(Who());
    second.SetHairImplantTween(Who());
    // Somebody may work there already, or be done.
    if (second.work.IsWorking() || second.surgeryCompleted) second.hairSeq.Play();
    Who().animator->Fire("doctorHealty");
}

Routine Treatment::EnlargeBottom() {
    Point().SetBootyTween(Who());
    // Set after the swelling and the settling, so the robot below gets its patient only when the
    // shape is final.
    co_await Until([this] { return Point().tweenEndBigButt; });
    // One thing at a time: it pats what has grown.
    if (auto& robot = Station(1)->_buttRobotAnimationScript) robot->lastPatient = Who();
    co_await Seconds(0.15);
}

Routine Treatment::Rejuvenate() {
    Point().AntiAgingMilkShower(Who());
    co_await Until([this] { return Point().tweenEndAntiAging; });
    co_await Seconds(0.15);
}

Routine Treatment::ChangeGender() {
    // Only the effect; the change itself is made by ShowOtherGender when the treatment is over.
    PlayEffect("RainbowEffect", Who(), 1, 2);
    co_return;
}

// The skin browns with the ring, whoever fills it.
Routine Treatment::Tan() {
    // Follows the progress frame by frame instead of using a tween: at 0.4 the skin shows 0.4, and
    // it stands still when the work does.
    for (; !Point().surgeryCompleted; co_await NextFrame()) Who().ShowTreatment(Point().work.progress);
    // The loop may end before it has shown a full ring, so the last step is made here.
    Who().ShowTreatment(1);
}

Routine Treatment::RemoveHair() {
    Point().SetHairRemoval(Who());
    co_await StationDone(0);
    co_await StationDone(1);
    co_await Seconds(1);
    // Body hair is switched off only now, after both stations and a further second.
    Who().BodyHairActive(false);
}

Routine Treatment::SeeStars() {
    if (Who().patientAnimationTrigger) Who().patientAnimationTrigger->PrimaryAsterixHead();
    co_return;
}

Routine Treatment::Exercise() {
    Point().SetPTRoomTween(Who(), room.rightRoom);
    co_await Until([this] { return Point().tweenEndPTRoom; });
}

Routine Treatment::ClearAir() {
    // Prepares the tween and returns without waiting; the loop in OtherSurgeryCoroutine waits for
    // the doctor.
    if (Who().smokeParticle) Point().SetColorATween();
    co_return;
}

Routine Treatment::StopMachines() {
    // The machines have to run for as long as the work does, so "clean" is dropped after this wait
    // and not before.
    co_await StationDone(visit.place);
    if (Who().MachineAnimator) Who().MachineAnimator->SetFlag("clean", false);
    for (auto& machine : Who().extraOperationMachine)
        if (machine) machine->SetFlag("clean", false);
}

Routine Treatment::Massage() {
    SurgeryPoint& mask = *Station(2);
    // Both tweens are prepared before the first wait, so that they exist whichever station is
    // served first.
    Station(0)->SetMassageTween(Who());
    mask.SetMassageMaskTween(Who());
    for (int station = 0; station < 3; station++) co_await StationDone(station);
    // The stations being done isn't enough: the mask tween sets this flag a second after the mask
    // went on, and only then may it come off.
    co_await Until([&mask] { return mask.tweenEndMask; });
    Point().PatientAnimatorDefaultSpeed();
    co_await Seconds(0.4);
    // Clears the mask's bit alone and leaves the other extras on.
    Who().Look().extras &= ~FigureLook::Mask;
    co_await Seconds(0.5);
}

Routine Treatment::EnlargeLips() {
    // Nothing changes to the eye here; the lips themselves grow in ShowLips.
    co_await Seconds(1);
    co_await StationDone(0);
}

Routine Treatment::RepairTeeth() {
    co_await Seconds(1);
    // Station 1 has to be done before the patient shakes, and station 0 comes after it, against
    // the order of their numbers.
    co_await StationDone(1);
    Who().animator->Fire("dentalShake");
    co_await StationDone(0);
    // OpenStations lit these lamps.
    for (int number : {0, 1})
        if (Station(number)->dentalLvl3LightVFX) Station(number)->dentalLvl3LightVFX->Stop();
}

Routine Treatment::HealSkin() {
    Point().DermaColorATween();
    co_await StationDone(1);
    co_await StationDone(0);
    co_await Seconds(0.75);
    // The patient's skin is changed first, then the tint of the glasses or the skin renderer fades
    // back to its default.
    Who().healtyDerma();
    Point().DermaColorReset();
}

Routine Treatment::SmoothSkin() {
    Point().BotoxSkinChanger(Who());
    co_await StationDone(1);
    co_await StationDone(0);
}

// ---- What follows at once

Routine Treatment::Breathe() { co_await Seconds(0.6); }
Routine Treatment::LetGo() {
    // Takes back the patient whom EnlargeBottom gave to the robot.
    if (auto& robot = Station(1)->_buttRobotAnimationScript) robot->lastPatient = nullptr;
    co_await Seconds(0.25);
}

Routine Treatment::ShowLips() {
    // InOutBack swings a little below 0 and above 1 on its way. The half second is over well
    // within the wait that follows.
    TweenValue(Who(), 0.0f, 1, 0.5, [patient = &Who()](float share) {
        patient->ShowTreatment(share);
    }).With(Ease::InOutBack);
    co_await Seconds(1);
}

Routine Treatment::GrowYoung() {
    co_await Seconds(0.2);
    // Takes 0.6 seconds by itself; the towel comes off and the patient straightens up without
    // waiting for the bath to empty.
    Point().DrainMilk();
    Who().TowelActive(false);
    Who().StraightenUp();
}

Routine Treatment::RestartHairMachines() {
    // Drops the flag on each animator in the room and raises it again a second later.
    auto set = [this](bool clean) {
        for (auto& point : room.currentRoom.surgeryPoints)
            if (point && point->roomObjectAnimator) point->roomObjectAnimator->SetFlag("clean", clean);
    };
    set(false);
    co_await Seconds(1);
    set(true);
}

Routine Treatment::ClearMind() {
    // Held in locals across the waits, so that the same machine and lightning that were started
    // are also stopped.
    Ref<Animator> machine = Who().MachineAnimator;
    Ref<SceneObject> lightning = room.currentRoom.ElectricParticle;
    Who().animator->Fire("PsyHealStart");
    if (machine) machine->SetFlag("operation", true);
    if (lightning) lightning->Show();
    if (Station(1) && Station(1)->isPlayersWork) SoundManager::Play(SoundEffects::Defibration);
    room.Run(room.ElectricEffectEI(Who()));
    co_await Seconds(1);
    // The hair changes in the middle, one second after the lightning starts and one before it
    // ends.
    Who().CloseHairs();
    Who().SelectHair();
    co_await Seconds(1);
    Who().animator->Fire("PsyHealEnd");
    if (lightning) lightning->Hide();
    if (machine) machine->SetFlag("operation", false);
    // From here on the patient has no machine, so later checks of MachineAnimator skip it.
    Who().MachineAnimator = nullptr;
}

// ---- When it is over

void Treatment::CountImplant() { DailyQuests::AddProgressToDailyQuest(DailyQuests::QuestType::BoobJob, 1); }
void Treatment::ShowOtherGender() { Who().ChangeGender(); }
