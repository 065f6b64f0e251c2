// A patient's day in a treatment room: in, onto the bed, treated, up, and on to wherever comes next.
#include "engine/Animator.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/drawing/ModelView.h"
#include "features/DailyQuests.h"
#include "floor/Patient.h"
#include "floor/SideMissionManager.h"
#include "mechanics/Visit.h"
#include "rooms/Bedside.h"
#include "rooms/RoomKind.h"
#include "rooms/RoomManager.h"
#include "rooms/RoomMoney.h"
#include "rooms/RoomObject.h"
#include "rooms/SurgeryPoint.h"
#include "rooms/Treatment.h"
#include "services/ParticleManager.h"
#include "services/SoundManager.h"
#include "stations/HairDyeCustomer.h"
#include "stations/HairDyeStation.h"
#include "stations/TanningArea.h"
#include "stations/TanningAreaBed.h"
#include "stations/TattooArea.h"
#include "stations/XRayCabin.h"
#include "stations/XRayRoom.h"

namespace {
constexpr float kFarthestBed = 5;  // metres; whoever is farther away has lost the way
constexpr size_t kLongestLine = 2;

template <class T>
T At(const std::vector<T>& list, int place) {
    return place >= 0 && place < int(list.size()) ? list[size_t(place)] : T();
}

bool OneChanceInTwo() { return Random::Range(0, 2) == 0; }

bool IsHere(const Ref<Patient>& patient) { return patient && patient->Object().IsShown(); }
}  // namespace

// ---- The place

void Room::SendPatientThisRoom(Patient& patient, SceneObject* checkPoint, SceneObject* firstCheckPoint) {
    if (patient.sideMission && roomFull) LeaveWish(patient);  // somebody rich was quicker
    bool needsWholeRoom = patient.isVIP || patient.sideMission;
    if (patient.sideMission) sideMissionEnd = false;
    RoomVisit visit = MakeVisit(patient, needsWholeRoom ? TakeWholeRoom() : TakePlace());
    visit.checkPoint = checkPoint, visit.firstCheckPoint = firstCheckPoint;
    if (roomFull) available = false;
    if (visit.walkPoint && visit.bed)
        Receive(visit);
    else
        patient.Run(patient.SendToExit(false));
}

void Room::LeaveWish(Patient& patient) {
    patient.sideMission = false;
    if (auto* wishes = SideMissionManager::Instance()) wishes->hardExit(*this);
}

RoomVisit Room::MakeVisit(Patient& patient, int place) {
    RoomVisit visit;
    visit.patient = patient, visit.place = place;
    visit.walkPoint = customerWayPoint, visit.bed = sleepPoint;
    if (place == kNoPlace) {
        ReportNoPlace(patient);
        return visit;
    }
    visit.walkPoint = At(currentRoom.customerPoints, place);
    visit.bed = At(currentRoom.sleepPoints, place);
    visit.endPoint = At(currentRoom.endCustomerPoints, place);
    visit.surgeryPoint = At(currentRoom.surgeryPoints, place);
    visit.mattress = At(currentRoom.ExtraSkinnedMeshRenderers, place);
    patient.curteinAnimator = At(currentRoom.curteinAnimators, place);
    patient.MachineAnimator = At(currentRoom.Machine, place);
    patient.extraOperationMachine = At(currentRoom.extraOprationMachine, place).extraOprationMachineList;
    patient.smokeParticle = At(currentRoom.smokeParticle, place);
    return visit;
}

void Room::ReportNoPlace(const Patient& patient) const {
    int places = PlaceCount();
    if (places != kMostPlaces)
        return Log::Warning("Room Customer Lenght Error!{} {}", places == 2 ? "2" : "", Object().Name());
    for (const SceneObject* object : {&Object(), &patient.Object()})
        Log::Warning("Room Customer Lenght Error!3 :{} {}", roomFull ? "True" : "False", object->Name());
}

// When the patient is taken away, the visit ends wherever it is, and the room goes on.
void Room::Receive(const RoomVisit& visit) {
    currentPatient.push_back(visit.patient);
    Welcome(*visit.patient);
    Run(Visit(*this, visit.patient->Object(), PatientInRoom(visit), [this, visit] { LosePatient(visit); }));
}

void Room::LosePatient(const RoomVisit& visit) {
    Forget(visit.patient.Get());
    if (visit.surgeryPoint) visit.surgeryPoint->Object().Hide();
    ReturnPlace(visit.place);
    if (IsAnybodyInside()) return;
    HidePoints();
    if (!sideMissionEnd && SideMissionManager::Instance()) SideMissionManager::Instance()->hardExit(*this);
    sideMissionEnd = true;
    if (CheckRoomAvailable()) RoomObjectCleaned(true, true);
}

void Room::Forget(const Patient* patient) {
    std::erase_if(currentPatient, [&](auto& one) { return one == patient; });
}

// ---- The visit

Routine Room::PatientInRoom(RoomVisit visit) {
    Ref<Patient> patient = visit.patient;
    Bedside bedside(*this, visit);
    Treatment treatment(*this, visit);

    co_await WalkIn(visit);
    if (!patient->SendBack) {  // somebody else needs them more
        LosePatient(visit);
        co_return;
    }
    co_await bedside.LeaveWheels();
    patient->DisableTool();
    bool liesAlready = false;
    if (patient->sideMission) {
        co_await FulfilWish(patient);
        auto* wishes = SideMissionManager::Instance();
        liesAlready = wishes && wishes->currentMission == SideMissionManager::MissionType::Electric;
    }

    patient->moneyThrow = false;
    if (HasLostWay(*patient, *visit.bed)) {
        LosePatient(visit);
        patient->RemovePatient();
        co_return;
    }

    if (currentRoom.clinicDoc) {
        if (Kind().turnsToDoctor) patient->animator->SetFlag("clinic", true);
        currentRoom.clinicDoc->SetFlag("peak", true);
    }
    if (!liesAlready) co_await bedside.LieDown();
    co_await treatment.Run();
    if (roomLevel > 0 || stageID == 0) treatment.Aftercare();

    ChooseNextStop(visit);
    if (!visit.xray && !patient->isVIP && !Kind().whirlsForJoy) patient->SickClothActive(false);
    patient->HealPatient();
    patient->HealEffect(false);
    co_await bedside.GetUp();
    co_await SendOn(visit);
}

bool Room::HasLostWay(const Patient& patient, const SceneObject& bed) const {
    float toBed = glm::distance(patient.Object().Position(), bed.Position());
    if (toBed <= kFarthestBed || patient.isVIP) return false;
    Log::Warning("!!!Oda Patlad\uFFFD!!!");
    Log::Warning("room {}", Object().Name());
    Log::Warning("patient {} is {} m away from the bed", patient.Object().Name(), toBed);
    return true;
}

void Room::Welcome(Patient& patient) {
    _playerHasCleaned = false;
    DailyQuests::AddProgressToDailyQuest(DailyQuests::QuestType::TakePatient, 1);
    patient.SendBack = true;
    if (patient.isVIP) {
        patient.Object().Show();
        patient.moneyThrowCount = 0;
        if (roomMoney) patient.Run(patient.VIPMoneyThrow(Ref<Component>(roomMoney.Get())));
    } else if (patient.Kind().getsGown) {
        patient.SickClothActive(true);
    }
}

Routine Room::WalkIn(RoomVisit& visit) {
    Ref<Patient> patient = visit.patient;
    if (visit.checkPoint) patient->checkPoint = visit.checkPoint;
    for (Ref<SceneObject> point : {visit.firstCheckPoint, visit.checkPoint}) {
        if (!point) continue;
        patient->goingCheckPoint = true;
        co_await patient->MoveToPoint(point, -1);
    }
    Bedside(*this, visit).PrepareWalkPoint();
    co_await patient->MoveToPoint(visit.walkPoint, Kind().turnsOnArrival ? -1 : 0);
}

Routine Room::FulfilWish(Ref<Patient> patient) {
    if (SideMissionManager* wishes = SideMissionManager::Instance()) {
        co_await wishes->SideMission(*this, patient);
        if (wishes->currentMission == SideMissionManager::MissionType::Electric) {
            SoundManager::Play(SoundEffects::Defibration);
            Run(ElectricEffectEI(patient));
            co_await Seconds(2);
        }
    }
    sideMissionEnd = true;
}

// ---- The last one leaves a dirty room

Routine Room::RoomCheckOut(int place) {
    LeavePlace(place);
    if (Kind().care != Care::Rest) {
        if (IsAnybodyInside()) co_return;
        if (doctorSign) doctorSign->Hide();
        for (auto& object : currentRoom.roomObjects)
            if (Kind().care == Care::Surgery && object && object->playerIn) {
                SoundManager::Play(SoundEffects::SurgeryDemolished);
                break;
            }
        if (Kind().care == Care::Birth) co_await Seconds(0.5);
    }
    BecomeDirty();
    LeanDentalChair(0);
    SendWheelChairAway();
}

// The room keeps one chair for good, which stands where the patient got out of their own.
void Room::ParkWheelChair(SceneObject& own) {
    if (!spareWheelChair) spareWheelChair = own.Clone(&Object());
    roomWheelChair = spareWheelChair;
    KillTweens(*roomWheelChair);
    roomWheelChair->SetPosition(own.Position());
    roomWheelChair->SetRotation(own.Rotation());
    roomWheelChair->SetLocalScale(own.Scale());
    roomWheelChair->Show();
    // Out of the therapist's way, to the side that has no door.
    MoveTo(*roomWheelChair, own.Position() + Vector3(rightRoom ? 1.4f : -1.4f, 0, -0.2f), 0.6);
}

void Room::SendWheelChairAway() {
    if (!roomWheelChair) return;
    SceneObject* chair = std::exchange(roomWheelChair, nullptr).Get();
    RotateTo(*chair, FromEuler({0, rightRoom ? 270.0f : 90.0f, 0}), 0.45).After(0.1);
    JumpTo(*chair, chair->Position() + Vector3(0, 0.4f, -0.5f), 0.25f, 1, 0.45).After(0.1).Then([chair] {
        ScaleTo(*chair, 0, 0.35).With(Ease::InBack).After(0.1).Then([chair] {
            ParticleManager::Get("SmokeExplosionWhite", chair->Position(), 1);
            chair->Hide();
        });
    });
}

// ---- Where to next

void Room::ChooseNextStop(RoomVisit& visit) {
    const Patient& patient = *visit.patient;
    if (RoomManager* registry = RoomManager::Instance()) visit.cabin = registry->GetAvailableCabin(stageID);
    visit.xray = OneChanceInTwo() && visit.cabin && !patient.isVIP;
    visit.wantsDye = !visit.xray && patient.wantsHairDye && !patient.currentPatientType.gender;
    if (visit.wantsDye && patient.hairDyeCustomer) patient.hairDyeCustomer->exitPoint = patient.exitPoint;
}

Routine Room::SendOn(RoomVisit& visit) {
    Ref<Patient> patient = visit.patient;
    OnPatientTreated();
    if (patient->isVIP) {
        patient->moneyThrowCount = 0;
        if (roomMoney) patient->Run(patient->VIPMoneyThrow(Ref<Component>(roomMoney.Get())));
    }
    if (Kind().staysSeated) {
        co_await Seconds(3.15);
        patient->StandUp();
        JumpTo(patient->Object(), visit.walkPoint->Position(), 0.5f, 1, 0.25);
        co_await Seconds(0.3);
    }
    if (visit.xray && visit.cabin) {
        co_await SendToCabin(visit);
        co_return;
    }

    HairDyeStation* dye = HairDyeStation::Instance();
    bool goesToDye =
        visit.wantsDye && dye && dye->ThereIsSpaceInLine() && patient->Kind().mayDyeHair && OneChanceInTwo();
    if (!goesToDye && visit.checkPoint) {
        patient->goingCheckPoint = true;
        co_await patient->MoveToPoint(visit.checkPoint, 0);
    }
    if (!IsHere(patient)) co_return;
    Forget(patient.Get());
    SendToStation(*patient, goesToDye);
}

Routine Room::SendToCabin(RoomVisit& visit) {
    Ref<Patient> patient = visit.patient;
    XRayCabin& cabin = *visit.cabin;
    size_t waiting = cabin.parentRoom ? size_t(cabin.parentRoom->waitingPatients.Count()) : 0;
    bool isCharged = cabin.batteryLife > 0;
    if (!Kind().hasIdlePose) patient->animator->SetDecimal("idleBlend", 0);

    bool goesIn = waiting == 0 && !cabin.working && isCharged;
    if (!goesIn && (waiting > kLongestLine || isCharged)) {
        patient->SickClothActive(false);
        if (visit.checkPoint) co_await patient->MoveToPoint(visit.checkPoint, 0);
        if (!IsHere(patient)) co_return;
        Forget(patient.Get());
        patient->Run(patient->SendToExit(true));
        co_return;
    }
    Forget(patient.Get());
    if (currentRoom.clinicDoc) {
        patient->animator->SetWhole("patientIndex", 0);
        patient->animator->SetFlag("clinicAfter", true);
        patient->animator->SetFlag("clinic", false);
    }
    if (goesIn)
        cabin.SendPatientHere(*patient);
    else
        cabin.parentRoom->SendPatientHere(*patient);
}

void Room::SendToStation(Patient& patient, bool wantsDye) {
    if (wantsDye && patient.hairDyeCustomer) {
        HairDyeStation::Instance()->SendCustomerHere(*patient.hairDyeCustomer);
        return;
    }
    TattooArea* tattoos = TattooArea::Instance();
    if (tattoos && !patient.isVIP && OneChanceInTwo()) {
        if (tattoos->patientInLine <= int(kLongestLine))
            tattoos->SendCustomerHere(patient);
        else
            patient.Run(patient.SendToExit(true));
        return;
    }
    TanningArea* sun = TanningArea::Instance();
    TanningAreaBed* bed = sun && !patient.isVIP && OneChanceInTwo() ? sun->GetCleanBed() : nullptr;
    if (bed) {
        patient.animator->SetWhole("patientIndex", 8);
        bed->SendPatientThisToyVoid(patient);
    } else {
        patient.Run(patient.SendToExit(true));
    }
}

// ---- Small acts

void Room::PullSurgeryTool() {
    if (!surgeryTool) return;
    LocalMoveTo(*surgeryTool, {-1.442f, -0.01f, -1.164f}, 0.25);
    LocalRotateTo(*surgeryTool, FromEuler({0, -105, 0}), 0.25);
}

void Room::PushSurgeryTool() {
    if (!surgeryTool) return;
    LocalMoveTo(*surgeryTool, {-2.843f, 0, -1.44f}, 0.25);
    LocalRotateTo(*surgeryTool, FromEuler({0, -90, 0}), 0.25);
}

void Room::LeanDentalChair(float back) {
    if (!dentalChair) return;
    TweenValue(*dentalChair, dentalChair->BlendShape(0), back, 0.2, [chair = dentalChair](float now) {
        chair->SetBlendShape(0, now);
    }).With(Ease::Linear);
}

// The patient trembles and flashes, and smokes a little afterwards.
Routine Room::ElectricEffectEI(Ref<Patient> patient) {
    constexpr int kFlashes = 5;  // longer than what wakes somebody in an emergency
    patient->Electric(kFlashes);
    co_return;
}
