// Dogs, cats and their young, drawn like people: out of a plain look and a motion, anew for each picture.
#pragma once
#include <span>

#include "engine/drawing/Model.h"
#include "people/Palette.h"
#include "people/PetMotion.h"

struct PetLook {
    enum class Kind : uint8_t { Dog, Cat };
    enum class Ears : uint8_t { Pricked, Hanging, Curly };
    enum class Tail : uint8_t { Stub, Whip, Pompom, Long, Plume };
    enum class Marks : uint8_t { None, Blaze, Spots, Curls, Mask, Ruff };
    enum class Illness : uint8_t { None, Cone, IceBag, Cast };
    enum class Clothes : uint8_t { None, Bow, Cape, PartyHat };  // what a washed pet goes home in

    Kind kind = Kind::Dog;
    Ears ears = Ears::Hanging;
    Tail tail = Tail::Whip;
    Marks marks = Marks::None;
    Color coat = 0xE0A868_rgb;
    Color patch = 0xFFF4E3_rgb;   // chest and muzzle
    Color points = 0xA8713E_rgb;  // ears, marks and the tip of the tail
    Color paws = 0xFFF4E3_rgb;
    Color eyes = People::kEyes;  // light ones get a dark pupil
    Color collar = 0xEC5B62_rgb;
    float size = 1;
    float length = 1, girth = 1;  // of the body
    float legs = 0.28f;           // from the floor to the middle of the body
    float head = 1;
    float muzzle = 1;

    Illness illness = Illness::None;
    Clothes clothes = Clothes::None;
    bool isPregnant = false;
    float dirt = 0;  // 0 to 1

    bool IsCat() const { return kind == Kind::Cat; }
    bool IsIll() const { return illness != Illness::None; }
};

// In the world: for a stick that it caught, for emojis and for a leash.
struct PetPlaces {
    Matrix4 mouth, overHead;
    Vector3 collar;
};

// Adds the parts to `into`. `place` is the floor below the pet, which faces the place's z axis.
void DrawPet(const PetLook& look, const PetMotion& motion, const Matrix4& place, Model& into);
PetPlaces PlacesOf(const PetLook& look, const PetMotion& motion, const Matrix4& place);

namespace Looks {
// Corgi, poodle, Dalmatian; a black cat in white socks, Siamese, Persian.
extern const std::span<const PetLook> kPets;
PetLook Young(PetLook mother);  // one of her litter
PetLook Healed(PetLook pet);
}  // namespace Looks
