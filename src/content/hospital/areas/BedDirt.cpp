#include "content/hospital/areas/BedDirt.h"

#include "content/furniture/GhostCleaning.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/TaskBubble.h"
#include "content/hospital/areas/EmergencyMotion.h"
#include "emergency/BedCleaning.h"
#include "emergency/DustStream.h"
#include "emergency/VacuumbleObject.h"

namespace {
// The object shows and hides the thing below it.
VacuumbleObject& AddRemnant(BedCleaning& bed, const char* name, VacuumbleObject remnant, Vector3 place,
                            float yaw = 0) {
    SceneObject& object = HospitalBuilder::AddPoint(bed.Object(), name, place, yaw);
    auto& thing = SceneObject::Make("Vacuumable", &object).Add<VacuumbleObject>(std::move(remnant));
    bed.vacuumbleObjects.push_back(thing);
    object.Hide();
    return thing;
}

void AddRemnants(BedCleaning& bed) {
    bed.ashes = AddRemnant(bed, "PileofDust", VacuumbleObject(DustHeap()), {-0.86f, 0, -0.9f});
    bed.bones = AddRemnant(bed, "Skeleton", VacuumbleObject(Remains()), {-0.95f, 0, 0.1f}, 24);
    AddRemnant(bed, "Soil", VacuumbleObject(SoilHeap()), {1.0f, 0, -0.72f});
    AddRemnant(bed, "Headstone", VacuumbleObject(HeartStone()), {1.0f, 0, -0.36f});
    AddRemnant(bed, "ClosedBed", VacuumbleObject(CoveredBed()), {});
    VacuumbleObject& ghost =
        AddRemnant(bed, "Ghost_2", VacuumbleObject(Ghost(), Ghost(true)), {0.3f, 0.95f, 0.1f});
    ghost.sound = SoundEffects::GhostCleaning;
    ghost.Object().Parent()->Add<Hovering>();
}
}  // namespace

void AddDirt(BedCleaning& bed) {
    constexpr float kRing = 0.62f, kBubble = 0.3f;
    SceneObject& call = HospitalBuilder::AddPoint(bed.Object(), "Call", {0, 0, -1.75f});
    bed.fillImageClean = AddTaskBubble(call, bed.work, "broom", kRing, kBubble);
    bed.fillImageFail = AddTaskBubble(call, bed.work, "ghost", kRing, kBubble);
    AddRemnants(bed);
    bed.dust = SceneObject::Make("Dirt", &bed.Object(), {0, 0.7f, 0}).Add<DustStream>();
    bed.dust->Object().Hide();
}
