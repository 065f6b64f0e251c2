#include "content/hospital/MedicalHospital.h"

#include "content/furniture/Hall.h"
#include "content/hospital/BuildHospital.h"
#include "content/hospital/Lessons.h"
#include "content/hospital/areas/AmbulanceParking.h"
#include "content/hospital/areas/Annexes.h"
#include "content/hospital/areas/EmergencyWaves.h"
#include "content/hospital/areas/MedicalHall.h"
#include "content/hospital/areas/SideMissions.h"
#include "content/hospital/ground/Scenery.h"
#include "content/hospital/pads/EndGate.h"
#include "content/hospital/pads/PadBuilder.h"
#include "content/hospital/panels/DepartmentSpot.h"
#include "content/hospital/people/CustomerPlaces.h"
#include "engine/Animator.h"
#include "engine/Tween.h"
#include "floor/CustomerIndicator.h"
#include "mechanics/progress/RunningHospital.h"
#include "rooms/Room.h"
#include "stations/XRayRoom.h"

namespace {
using enum SlotUse;
using enum ItemStation::ItemType;

constexpr StagePlan kMedicalStages[] = {
    {Wing::Main, 1, Room::PrimaryCareRoom}, {Wing::Main, 4, Room::PhysicalTherapyRoom},
    {Wing::North, 8, Room::MaternityRoom},  {Wing::West, 1, Room::PsychiatryRoom},
    {Wing::East, 1, Room::PandemicRoom},    {Wing::West, 3, Room::ThematicSurgeryRoom},
    {Wing::East, 3, Room::IntensiveCare},
};

// A treatment room has the kind of its department.
constexpr SlotPlan Treats(const char* slot, int number, int stage) {
    return {slot, TreatmentRoom, number, stage, kMedicalStages[stage].kind};
}
constexpr SlotPlan Examines(const char* slot, int number, int stage, XRayRoom::RoomType kind) {
    return {slot, CabinRoom, number, stage, int(kind)};
}

constexpr SlotPlan kMedicalSlots[] = {
    Treats("C1", 1, 0),
    Treats("D1", 2, 0),
    Treats("C2", 3, 0),
    Examines("D2", 1, 0, XRayRoom::RoomType::XRAY),
    Examines("C3", 2, 0, XRayRoom::RoomType::BloodTest),
    {"D3", StoreRoom, 1, 0},

    Treats("C4", 4, 1),
    Treats("D4", 5, 1),
    Treats("C5", 6, 1),
    Treats("D5", 7, 1),
    Examines("C6", 3, 1, XRayRoom::RoomType::MRE),
    Examines("D6", 4, 1, XRayRoom::RoomType::Syringe),
    {"C7", StoreRoom, 2, 1},
    {"D7", Alcove, 1, 1},

    Treats("N2", 8, 2),
    Treats("N3", 9, 2),
    Examines("N1", 5, 2, XRayRoom::RoomType::Maternity),
    {"N4", Alcove, 0, 2},

    Treats("A1", 10, 3),
    Treats("B1", 11, 3),
    Examines("A2", 6, 3, XRayRoom::RoomType::Psychology),
    {"B2", Alcove, 2, 3},

    Treats("F1", 12, 4),
    Treats("E1", 13, 4),
    Examines("F2", 7, 4, XRayRoom::RoomType::Pandemic),
    {"E2", Alcove, 0, 4},

    Treats("A3", 14, 5),
    Treats("B3", 15, 5),
    Examines("A4", 8, 5, XRayRoom::RoomType::Surgery),
    {"B4", Alcove, 0, 5},

    Treats("F3", 16, 6),
    Treats("E3", 17, 6),
    Examines("F4", 9, 6, XRayRoom::RoomType::Intensive),
    {"E4", Alcove, 0, 6},
};

constexpr StationPlan kFirstStore[] = {{Battery, kLeftStation, 0}, {BloodTube, kRightStation, 2}},
                      kSecondStore[] = {{Battery, kLeftStation, 1}, {Syringe, kRightStation, 3}};
constexpr StorePlan kMedicalStores[] = {{1, "SpecialRoom1", kFirstStore}, {2, nullptr, kSecondStore}};

// What is behind a closed gate stands on its sign, which turns around once when somebody asks for it.
Animator* AddFlip(SceneObject* sign) {
    constexpr const char *kController = "GateSign", *kFlip = "flip";
    constexpr double kSeconds = 2;  // the camera has to get there first
    if (!sign) return nullptr;
    if (!AnimatorController::Find(kController))
        AnimatorController::Add({.name = kController,
                                 .clips = {{"Still"}, {kFlip, kSeconds, false, "Still"}},
                                 .rules = {{kFlip, 1, kFlip}}});
    auto& animator = sign->Add<Animator>();
    animator.SetController(kController);
    animator.clipEntered.Add(animator, [sign](const std::string& clip) {
        if (clip == kFlip) TurnBy(*sign, {0, 360, 0}, kSeconds);
    });
    return &animator;
}

// Patients who come before a department is open ask for the pad of its zone.
void AddAnnouncingCustomer(HospitalBuilder& builder, PadBuilder& pads) {
    CustomerIndicator& customer = AddCustomerIndicator(builder.plan);
    for (int stage = 1; stage < int(builder.plan.stages.size()); stage++) {
        PayStation* pad = pads.Find(builder.plan.ZonePadIdOf(stage));
        // One place for each department, also where a damaged table has lost its pad.
        customer.ownershipObjects.push_back(pad ? &pad->Object() : nullptr);
        customer.animators.push_back(AddFlip(builder.StageRoot(stage).Child("GateSign")));
    }
}

// In any order, but for the parking: it tells the lessons who its valet is, so they come first.
constexpr HospitalPlan::Feature kMedicalFeatures[] = {AddEndGateOfHospital, AddScenery,
                                                      AddLessons,           AddAnnouncingCustomer,
                                                      AddDepartmentSpot,    AddEmergencyWaves,
                                                      AddAmbulanceParking},
                                kWithWishes[] = {AddEndGateOfHospital,  AddScenery,        AddLessons,
                                                 AddAnnouncingCustomer, AddDepartmentSpot, AddEmergencyWaves,
                                                 AddAmbulanceParking,   AddSideMissions};
constexpr std::array<HospitalPlan::Furniture, 2> kMedicalBays[] = {{VendingMachine, NoticeBoard},
                                                                   {Aquarium, TallPlant}};

constexpr PadPlace kMedicalPadPlaces[] = {{"Ambulance1", {-20.8f, 0, -15.5f}},
                                          {"EmergencyBed2", {-29.6f, 0, -12.2f}},
                                          {"EmergencyBed3", {-33.6f, 0, -12.2f}},
                                          {"EmergencyHelper1", {-36.6f, 0, -16.4f}},
                                          {"Vallet1", {20.6f, 0, -15.5f}}};
}  // namespace

constexpr HospitalPlan kMedicalPlan{
    .index = kMedicalHospital,
    .priceTable = "MedicalPrices",
    .stages = kMedicalStages,
    .westRows = 4,
    .eastRows = 4,
    .slots = kMedicalSlots,
    .stores = kMedicalStores,
    .cabinLessons = 3,
    .scheme = {kBlue, kHallFloor},
    .gates = GateLook::Booms,
    .desk = ReceptionDesk,
    .patientsSign = true,
    .bays = kMedicalBays,
    .doctorsWait = true,
    .hall = AddMedicalHall,
    .westBlock = AddEmergencyWalls,
    .eastBlock = AddEastCarPark,
    .north = AddNorthRooms,
    .padPlaces = kMedicalPadPlaces,
    .features = kMedicalFeatures,
};

void BuildMedicalHospital() { BuildHospital(kMedicalPlan); }
void BuildMedicalHospitalWithWishes() {
    static constexpr HospitalPlan plan = [] {
        HospitalPlan changed = kMedicalPlan;
        changed.features = kWithWishes;
        return changed;
    }();
    BuildHospital(plan);
}
