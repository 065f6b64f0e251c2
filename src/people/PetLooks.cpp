#include "people/Palette.h"
#include "people/Pet.h"

namespace Looks {
namespace {
using namespace People;
using enum PetLook::Kind;
using enum PetLook::Ears;
using enum PetLook::Tail;
using enum PetLook::Marks;
// clang-format off: a row a breed
constexpr PetLook pets[] = {
    // Corgi: big ears, no legs to speak of
    {.kind = Dog, .ears = Pricked, .tail = Stub, .marks = Blaze, .coat = 0xEE9A45_rgb, .patch = 0xFFF8EE_rgb,
     .points = 0xD97F2E_rgb, .paws = 0xFFF8EE_rgb, .collar = kBlue, .size = 1.12f, .length = 1.2f,
     .girth = 1.1f, .legs = 0.20f},
    // Poodle, straight from the hairdresser
    {.kind = Dog, .ears = Curly, .tail = Pompom, .marks = Curls, .coat = 0xF9CDBB_rgb, .patch = 0xFBD9CB_rgb,
     .points = 0xEFA58E_rgb, .paws = 0xEFA58E_rgb, .collar = kViolet, .size = 1.12f, .length = 0.88f,
     .girth = 0.85f, .legs = 0.34f, .muzzle = 1.2f},
    // Dalmatian
    {.kind = Dog, .ears = Hanging, .tail = Whip, .marks = Spots, .coat = 0xF8F6F2_rgb, .patch = 0xFFFFFF_rgb,
     .points = 0x3E3A4C_rgb, .paws = 0xFFFFFF_rgb, .collar = kRed, .size = 1.28f, .length = 1.1f,
     .legs = 0.37f, .head = 0.95f, .muzzle = 1.35f},
    // A black cat in white socks
    {.kind = Cat, .ears = Pricked, .tail = Long, .coat = 0x4A4760_rgb, .patch = 0xFFFFFF_rgb,
     .points = 0x4A4760_rgb, .paws = 0xFFFFFF_rgb, .eyes = 0xFFD84A_rgb, .collar = kRed, .size = 1.06f,
     .legs = 0.25f},
    // Siamese
    {.kind = Cat, .ears = Pricked, .tail = Long, .marks = Mask, .coat = 0xF8E8D0_rgb, .points = 0x6A4A44_rgb,
     .paws = 0x6A4A44_rgb, .eyes = 0x5FC3FF_rgb, .collar = kMagenta, .size = 1.06f, .length = 1.05f,
     .girth = 0.85f, .legs = 0.29f},
    // Persian, more fur than cat
    {.kind = Cat, .ears = Pricked, .tail = Plume, .marks = Ruff, .coat = 0xA9A8CF_rgb, .patch = 0xD9D7F0_rgb,
     .points = 0x8F8DBB_rgb, .paws = 0xD9D7F0_rgb, .eyes = 0xFFC23D_rgb, .collar = kTeal, .size = 1.1f,
     .length = 0.95f, .girth = 1.2f, .legs = 0.21f},
};
// clang-format on
}  // namespace
constinit const std::span<const PetLook> kPets = pets;

PetLook Young(PetLook mother) {
    PetLook young = Healed(mother);
    young.isPregnant = false, young.clothes = PetLook::Clothes::None;
    young.size *= 0.55f, young.length *= 0.8f, young.legs *= 0.85f;
    young.head = 1.2f, young.muzzle = 0.7f;
    return young;
}

PetLook Healed(PetLook pet) {
    pet.illness = PetLook::Illness::None;
    return pet;
}
}  // namespace Looks
