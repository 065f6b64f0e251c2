#include "content/veterinary/PetStores.h"

#include "content/furniture/PetHall.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/areas/SideMissions.h"
#include "content/hospital/areas/StoreRooms.h"
#include "services/database/DatabaseController.h"
#include "vet/floor/patients/SideMissionDropPointVet.h"
#include "vet/floor/patients/SideMissionManagerVet.h"
#include "vet/floor/rooms/ItemStationVet.h"
#include "vet/floor/rooms/TrashVet.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {

constexpr Shelf Supplies(const char* item, float x) {
    return {.item = item, .place = {x, 0, 2}, .counter = PetItemCounter};
}
constexpr Shelf Wish(const char* item, float x) {
    return {.item = item, .place = {x, 0, 2}, .capacity = 2, .size = 0.85f, .counter = PetItemCounter};
}
constexpr Shelf kSupplies[] = {Supplies("Battery", -2.2f), Supplies("BloodTube", -0.4f),
                               Supplies("FoodBox", 1.4f)};
constexpr Shelf kWishes[] = {Wish("GlassHeader", -2.25f), Wish("Ball", -0.75f), Wish("Vitamin", 0.75f),
                             Wish("Spray", 2.25f)};
constexpr int kStoreOfWishes = 2;
constexpr const char* kIcons[] = {"collar", "ball", "pill", "spray"};

}  // namespace

SceneObject& AddPetStore(const HospitalPlan&, int number, Vector3 center) {
    SceneObject& room = SceneObject::Make("StoreRoom" + std::to_string(number), nullptr, center);
    bool isForWishes = number == kStoreOfWishes;
    for (const Shelf& shelf : isForWishes ? std::span<const Shelf>(kWishes) : kSupplies)
        AddShelf<ItemStationVet>(room, shelf).missionStation = isForWishes;
    AddBin<TrashVet>(room, kBinInStore);
    return room;
}

void AddPetWishes(HospitalBuilder& builder, PadBuilder&) {
    SceneObject& object = SceneObject::Make("Wishes");
    auto& missions = object.Add<SideMissionManagerVet>();
    missions.waitTime = DatabaseController::CooldownOf("side_mission_vet");
    missions.missionSprites.assign(std::begin(kIcons), std::end(kIcons));
    // More kinds as the hospital grows.
    SceneObject &west = builder.Inner(3), &east = builder.Inner(4);
    missions.unlocks = {west, *west.Child("Room 9"), east, *east.Child("Room 12")};
    SceneObject& dropPoint = AddDropPlace(object);
    dropPoint.Add<SideMissionDropPointVet>();
    missions.dropPointTemplate = dropPoint;
    AddWishSigns(missions, builder.hud);
}
