// Dogs, cats and their young. Drawn like people: plain looks, parts each frame.
#pragma once
#include <span>

#include "content/people/FigureLook.h"
#include "engine/drawing/Model.h"

struct PetLook {
    enum class Kind : uint8_t { Dog, Cat };
    enum class Ears : uint8_t { Up, Floppy };

    Kind kind = Kind::Dog;
    Ears ears = Ears::Floppy;
    Color coat = 0xE0A868_rgb;
    Color patch = 0xFFF4E3_rgb;  // belly, paws, muzzle
    Color collar = 0xEC5B62_rgb;
    float size = 1;
    float length = 1;     // of the body
    bool isSick = false;  // wears a collar that keeps it from its bandage
    bool isPregnant = false;
};

struct PetMotion {
    enum class Pose : uint8_t { Stand, Sit, Lie, Play, Wash };  // walks when it has speed

    Pose pose = Pose::Stand;
    float speed = 0;  // metres a second
    float variety = 0;

    // Runs on while the pet is drawn; the weights make it glide from one pose to the next.
    float clock = 0, stride = 0, pace = 0, sitting = 0, lying = 0, playing = 0, washing = 0;

    void Advance(float seconds);
};

void DrawPet(const PetLook& look, const PetMotion& motion, const Matrix4& place, Model& into);

namespace Looks {
extern const std::span<const PetLook> kPets;  // three dogs, three cats
PetLook Young(PetLook parent);
}  // namespace Looks
