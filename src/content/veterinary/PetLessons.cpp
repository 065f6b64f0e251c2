#include "content/veterinary/PetLessons.h"

#include <algorithm>

#include "content/hospital/Lessons.h"
#include "content/hospital/ground/TakesPlaceOf.h"
#include "content/hospital/pads/PadBuilder.h"
#include "engine/World.h"
#include "mechanics/rooms/ServiceField.h"
#include "vet/economy/OwnershipVet.h"
#include "vet/floor/patients/PatientSpawnerVet.h"
#include "vet/floor/patients/ReceptionControlVet.h"
#include "vet/floor/rooms/ItemStationVet.h"
#include "vet/floor/rooms/XRayRoomVet.h"
#include "vet/guidance/DoctorTutorialVet.h"
#include "vet/guidance/SurgeryTutorialVet.h"
#include "vet/guidance/TutorialManagerVet.h"
#include "vet/guidance/VetOnboarding.h"

namespace {

void TeachFirstSteps(TutorialManagerVet& tutorials, HospitalBuilder& builder, const PadBuilder& pads) {
    const auto& desk = *World::Get().FindFirst<ReceptionControlVet>(true);
    tutorials.spawner = desk.normalSpawner;
    TeachAtDesk(tutorials, desk, builder);
    tutorials.tutorialRoom1 = builder.Inner(0).Child("Room 1")->Get<RoomVet>();
    tutorials.firstOwnership = dynamic_cast<OwnershipVet*>(pads.Find("Room2"));
}

// It stands behind bare walls until the camera has found it.
SceneObject& HideFirstRoom(RoomVet& room, HospitalBuilder& builder) {
    room.isFirstRoom = true;
    SceneObject& inside = SceneObject::Make("FirstRoom", &room.Object());
    room.normalRoomLevels[0].roomLevel->SetParent(&inside);
    const char* slot = builder.plan.Find(SlotUse::TreatmentRoom, 1)->slot;
    SceneObject* walls = builder.Building().Find(std::string("Slot") + slot + "/Walls");
    inside.Add<TakesPlaceOf>(std::vector<Ref<SceneObject>>{walls});
    return inside;
}

// ---- Supplies

// The nearest one.
SceneObject* ShelfFor(std::string_view item, const SceneObject& user) {
    auto stations = World::Get().FindAll<ItemStationVet>(true);
    std::erase_if(stations, [item](const ItemStationVet* station) { return station->itemName != item; });
    auto nearest = std::ranges::min_element(stations, {}, [&user](const ItemStationVet* station) {
        return glm::distance(station->Object().Position(), user.Position());
    });
    return nearest == stations.end() ? nullptr : (*nearest)->takePoint.Get();
}

std::vector<Ref<XRayCabinVet>> CabinsOf(HospitalBuilder& builder, int number) {
    int stage = builder.plan.Find(SlotUse::CabinRoom, number)->stage;
    const auto& cabins =
        builder.Inner(stage).Child("CabinRoom" + std::to_string(number))->Get<XRayRoomVet>()->cabins;
    return {cabins.begin(), cabins.end()};
}

void TeachToFetch(TutorialManagerVet& tutorials, HospitalBuilder& builder) {
    tutorials.cabins = CabinsOf(builder, 1);
    tutorials.batteryTakeArea = ShelfFor("Battery", tutorials.cabins.front()->Object());
    tutorials.bloodcabins = CabinsOf(builder, 2);
    tutorials.bloodTakeArea = ShelfFor("BloodTube", tutorials.bloodcabins.front()->Object());
    tutorials.gameArea = World::Get().FindFirst<ServiceField>(true);
    if (tutorials.gameArea)
        tutorials.foodTakeArea =
            ShelfFor(tutorials.gameArea->Goods().brought, *tutorials.gameArea->takePoint);
}

void TeachToOperate(HospitalBuilder& builder) {
    for (int stage = 0; stage < int(builder.plan.stages.size()); stage++)
        builder.StageRoot(stage).Add<DoctorTutorialVet>();
    for (RoomVet* room : World::Get().FindAll<RoomVet>(true))
        room->Object().Add<SurgeryTutorialVet>().surgeryTutorialPoint = room->Object();
}
}  // namespace

void AddPetLessons(HospitalBuilder& builder, PadBuilder& pads) {
    SceneObject& object = SceneObject::Make("Tutorials");
    auto& tutorials = object.Add<TutorialManagerVet>();
    TeachFirstSteps(tutorials, builder, pads);
    TeachToFetch(tutorials, builder);
    TeachToOperate(builder);

    auto& onboarding = object.Add<VetOnboarding>();
    onboarding.OnboardingTransforms = {HideFirstRoom(*tutorials.tutorialRoom1, builder),
                                       tutorials.receptionArrowPoint};
    onboarding.unlockActiveExceptionIndex = 0;
}
