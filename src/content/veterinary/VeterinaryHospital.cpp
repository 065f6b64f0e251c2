#include "content/veterinary/VeterinaryHospital.h"

#include "content/furniture/PetHall.h"
#include "content/furniture/Playground.h"
#include "content/hospital/BuildHospital.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/areas/Annexes.h"
#include "content/hospital/ground/Scenery.h"
#include "content/hospital/ground/StageColors.h"
#include "content/hospital/pads/EndGate.h"
#include "content/hospital/pads/PadBuilder.h"
#include "content/hospital/people/EmergencyCrew.h"
#include "content/veterinary/FoodCorner.h"
#include "content/veterinary/PetLessons.h"
#include "content/veterinary/PetParts.h"
#include "content/veterinary/PetStores.h"
#include "content/veterinary/PlayGarden.h"
#include "content/veterinary/VeterinaryHall.h"
#include "content/veterinary/WashingHall.h"
#include "engine/Animator.h"
#include "engine/World.h"
#include "mechanics/money/PayStation.h"
#include "mechanics/progress/ProgressBase.h"
#include "services/CurrentHospital.h"
#include "vet/economy/CameraManagerVet.h"
#include "vet/economy/EndGameVet.h"
#include "vet/guidance/TutorialManagerVet.h"

namespace {
using enum SlotUse;

// Every department has its own colour. What a room treats is chosen with its upgrades.
constexpr StagePlan kStages[] = {
    {Wing::Main, 1, 0}, {Wing::Main, 4, 1}, {Wing::Main, 6, 2}, {Wing::West, 1, 3}, {Wing::East, 1, 4},
};

constexpr SlotPlan Treats(const char* slot, int number, int stage) {
    return {slot, TreatmentRoom, number, stage, kStages[stage].kind};
}
enum Cabin { XRay, BloodTest, Scanner };

constexpr SlotPlan kSlots[] = {
    Treats("C1", 1, 0),
    Treats("D1", 2, 0),
    Treats("C2", 3, 0),
    {"D2", CabinRoom, 1, 0, XRay},
    {"D3", StoreRoom, 1, 0},
    {"C3", StoreRoom, 2, 0},  // for the wishes of owners

    Treats("C4", 4, 1),
    Treats("D4", 5, 1),
    {"C5", CabinRoom, 4, 1, XRay},
    {"D5", Alcove, 0, 1},

    Treats("C6", 6, 2),
    Treats("D6", 7, 2),
    {"C7", CabinRoom, 2, 2, BloodTest},
    {"D7", Alcove, 0, 2},

    Treats("A1", 8, 3),
    Treats("B1", 9, 3),
    {"A2", CabinRoom, 5, 3, BloodTest},
    {"B2", Alcove, 0, 3},

    Treats("E1", 10, 4),
    Treats("F1", 11, 4),
    Treats("E2", 12, 4),
    {"F2", CabinRoom, 3, 4, Scanner},
};

constexpr StorePlan kStores[] = {{1, "SpecialRoom1", {}}, {2, "StarField2", {}}};

constexpr std::array<HospitalPlan::Furniture, 2> kPetBays[] = {
    {CatTree, Aquarium}, {DogHouse, TreatMachine}, {Aquarium, CatTree}};

constexpr PadPlace kPadPlaces[] = {
    {"Loader1", {1.2f, 0, 6}},
    {"Receptionist1", {4.7f, 0, -16.4f}},
    {"Receptionist2", {7, 0, -16.55f}},
    {"Receptionist3", {9, 0, -16.55f}},
    {"Vallet1", {12, 0, -16.55f}},
    {"WashingArea1", {0.4f, 0, 31.7f}},
    {"WashingAreaHelper1", {7.9f, 0, 35}},
    {"FoodArea1", {20.6f, 0, -15.5f}},
    {"Waiter1", {36.4f, 0, -16.4f}},
    {"GameArea1", {-20.8f, 0, -15.5f}},
    {"GameAreaToy1", {-34, 0, -13.2f}},
    {"GameAreaHelper1", {-36.4f, 0, -16.4f}},
};

// Rooms and corridors keep the colours of their department.
void AddColors(HospitalBuilder& builder, PadBuilder&) {
    SceneObject& building = builder.Building();
    AddStageColors({building.Child("Floors"), building.Child("OuterWalls"), building.Child("Hall"),
                    building.Child("NorthGarden")},
                   kPetTheme);
}

void AddGate(HospitalBuilder& builder, PadBuilder&) {
    AddEndGate(builder, [](SceneObject& gate) -> EndGateBase& { return gate.Add<EndGameVet>(); });
}

// Sees guests out to their cars.
void AddValetAtDoor(HospitalBuilder& builder, PadBuilder& pads) {
    SceneObject& valet = AddValet(builder.StageRoot(0), {13.6f, 0, -16.5f}, 180);
    valet.Get<Animator>()->SetFlag("heal", true);
    pads.OpenWith("Vallet1", valet);
    World::Get().FindFirst<TutorialManagerVet>(true)->firstValletTransform = valet;
}

// Where a level brings something new, an empty frame waits for it until the camera comes.
void MarkGoals(HospitalBuilder&, PadBuilder&) {
    for (const LevelUnlocks& level : World::Get().FindFirst<ProgressBase>(true)->levelUnlocks)
        for (const Ref<SceneObject>& goal : level.unlockObjects) {
            if (!goal->Get<PayStation>()) continue;
            SceneObject& mark = HospitalBuilder::AddModel(*goal->Parent(), CameraManagerVet::MarkOf(*goal),
                                                          Pad(kPadSize, kSteel));
            mark.SetPosition(goal->Position());
            mark.Hide();
        }
}

// The first diagnostics bring it along. They may be skipped, so the others do, too.
void OpenStoreForLaterCabins(HospitalBuilder& builder, PadBuilder& pads) {
    SceneObject& store = *builder.Inner(0).Child("StoreRoom1");
    for (const SlotPlan& slot : kSlots) {
        PayStation* pad =
            slot.use == CabinRoom ? pads.Find("SpecialRoom" + std::to_string(slot.number)) : nullptr;
        if (pad) pad->onUnlocked.Add(*pad, [&store] { store.Show(); });
    }
}

// In any order, but for the lessons: they lead to the play garden, so `AddPlay` comes first, and
// `AddValetAtDoor` tells them who the valet is, so it comes later.
constexpr HospitalPlan::Feature kFeatures[] = {
    AddGate,   AddColors,     AddScenery,     AddPetWishes,           AddWashing, AddFoodArea, AddPlay,
    MarkGoals, AddPetLessons, AddValetAtDoor, OpenStoreForLaterCabins};
}  // namespace

constexpr HospitalPlan kVeterinaryPlan{
    .index = kVeterinaryHospital,
    .parts = kPetParts,
    .priceTable = "VetPrices",
    .stages = kStages,
    .firstZonePad = 0,
    .westRows = 2,
    .eastRows = 2,
    .slots = kSlots,
    .stores = kStores,
    .cabinLessons = 1,
    .scheme = kPetHallScheme,
    .gates = GateLook::Booms,
    .desk = PetReceptionDesk,
    .sign = PawEmblem,
    .bays = kPetBays,
    .doctorsWait = true,
    .hall = AddVeterinaryHall,
    .westBlock = AddWestGarden,
    .eastBlock = AddEastGarden,
    .north = AddNorthGarden,
    .padPlaces = kPadPlaces,
    .features = kFeatures,
};

void BuildVeterinaryHospital() { BuildHospital(kVeterinaryPlan); }
