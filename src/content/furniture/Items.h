// Things that people carry and drop. They stand on height 0 and are small enough to be piled up in two
// hands.
#pragma once
#include <string_view>
#include <vector>

#include "content/furniture/Shapes.h"

// An item of the stations, by its name ("Battery", "BloodTube", "FoodBox"..). An unknown name
// gives a plain box, which players can still carry.
Model ItemModel(std::string_view name);
// Of an item's label, so that station, cabin and item match.
Color ItemColor(std::string_view name);

Model MoneyNote();
Model MoneyBundle();  // worth two notes
Model Gem();
Model BagOfMoney();
Model Wallet();  // full of notes
Model Safe();    // with gold behind its open door
Model GiftBox(Color paper = kCoral);
Model HairDyeBottle(Color dye);
Model XRayFilm();
Model TrashBin();
Model BinLid();
Model Star();

// A counter that hands out one kind of item; the items themselves lie on its slots.
Model ItemCounter(std::string_view item);
std::vector<Vector3> StationSlots(int capacity);
