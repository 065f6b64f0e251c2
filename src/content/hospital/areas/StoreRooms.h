// Where supplies for the cabins are handed out.
#pragma once
#include <span>

#include "content/furniture/Items.h"
#include "engine/SceneObject.h"
#include "floor/ItemStation.h"
#include "stations/Trash.h"

// ---- The parts of all stores

struct Shelf {
    const char* item;
    Vector3 place;  // one stands south of it
    int capacity = 8;
    float size = 1;
    Model (*counter)(std::string_view item) = ItemCounter;
};
void Furnish(ItemStationBase& station, const Shelf& shelf);
template <class Station>
Station& AddShelf(SceneObject& parent, const Shelf& shelf) {
    auto& station = SceneObject::Make(std::string(shelf.item) + "Station", &parent).Add<Station>();
    Furnish(station, shelf);
    return station;
}
FillSprite& AddTakeRing(SceneObject& mark);  // fills while the player stands on the mark

// For what nobody needs any more.
void Furnish(BinBase& bin, Vector3 place);
template <class Bin>
SceneObject& AddBin(SceneObject& parent, Vector3 place) {
    auto& bin = SceneObject::Make("Bin", &parent).Add<Bin>();
    Furnish(bin, place);
    return bin.Object();
}
inline constexpr Vector3 kBinInStore{2.6f, 0, -2.2f};

// ---- Stores of the medical and the beauty hospital

struct StationPlan {
    ItemStation::ItemType item;
    Vector3 place;
    int index = 0;
    int capacity = 8;
};
ItemStation& AddStation(SceneObject& parent, const StationPlan& plan);

// A store has room for two stations.
inline constexpr Vector3 kLeftStation{-2, 0, 2}, kRightStation{0.2f, 0, 2};
SceneObject& AddStoreRoom(int number, Vector3 center, std::span<const StationPlan> stations);
