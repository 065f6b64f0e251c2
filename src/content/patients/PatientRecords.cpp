#include "content/patients/PatientRecords.h"

#include <vector>

#include "people/looks/Wardrobe.h"

namespace PatientTables {
using namespace Wardrobe;
using enum Patient::Type;
using enum Pose;
using Thing = FigureLook::Thing;

enum Traits : uint8_t { Man = 1, Wheelchair = 2, Stretcher = 4, Pregnant = 8, Moves = 16, HoldsOn = 32 };

constexpr Thing kWaiting[] = {Thing::Phone, Thing::Magazine, Thing::None},
                kForBaby[] = {Thing::Teddy, Thing::Magazine, Thing::Flowers},
                kChild[] = {Thing::Teddy, Thing::Flowers, Thing::None},
                kShopper[] = {Thing::ShoppingBag, Thing::Phone, Thing::Flowers},
                kBusy[] = {Thing::Phone, Thing::Magazine, Thing::ShoppingBag};

struct Row {
    Patient::Type type;
    int traits;  // whoever isn't a man is a woman
    Pose sickPose;
    std::span<const Thing> tools;
    FigureLook look;  // `body`: what the treatment changes, `wish`: into what
};

// clang-format off: a row a person
constexpr Row kMedical[] = {
    {Normal, Man, HoldBelly, kWaiting, {.hair = Parted, .topColor = kBlue, .extras = Thermometer}},
    {Normal, 0, HoldBelly, kShopper,
     {.hair = Bob, .hairColor = kChestnut, .top = Dress, .topColor = kCoral, .legs = Skirt,
      .extras = Thermometer}},
    {Normal, Man, HoldBelly, {}, {.skin = kBrown, .hair = Short, .hat = Bandage, .topColor = kYellow}},
    {Normal, 0, Stand, {},
     {.hair = Long, .hairColor = kChestnut, .topColor = kLilac, .legs = Skirt, .legsColor = kViolet,
      .extras = ArmCast}},
    {Normal, Man, Limp, {},
     {.hair = Curly, .hairColor = kDark, .topColor = kMint, .extras = LegCast | Crutch}},
    {Pregnat, Pregnant, HoldBelly, kForBaby,
     {.hair = Ponytail, .hairColor = kChestnut, .top = Dress, .topColor = kPink, .legs = Bare,
      .body = {.belly = 1}, .wish = {.belly = 1}}},
    {Surgery, Man, HoldBelly, {},
     {.hair = Short, .hat = SurgeonCap, .hatColor = kMint, .top = Gown, .topColor = kGownBlue, .legs = Bare}},
    {Surgery, 0, HoldBelly, {},
     {.hair = Bun, .hairColor = kBlond, .hat = SurgeonCap, .hatColor = kPink, .top = Gown,
      .topColor = kGownBlue, .legs = Bare}},
    {PrimaryCare, Man | Moves, Stand, kWaiting,
     {.skin = kTan, .hair = Spiky, .hairColor = kBlond, .topColor = kGreen, .legs = Shorts,
      .extras = Plaster | ArmCast}},
    {PrimaryCare, Moves, Stand, kChild,
     {.hair = Pigtails, .hairColor = kBlond, .top = Overalls, .topColor = kNavy, .trim = kPink,
      .extras = Plaster}},
    {PhysicalTherapy, Man | Wheelchair | Moves | HoldsOn, Limp, {},
     {.skin = kBrown, .hair = Short, .topColor = kOrange, .legs = Shorts, .legsColor = kInk,
      .extras = LegCast | Crutch}},
    {PhysicalTherapy, Moves | HoldsOn, Limp, {},
     {.hair = Ponytail, .hairColor = kDark, .topColor = kMagenta, .legs = Shorts, .legsColor = kInk,
      .extras = LegCast | Crutch}},
    {Maternity, Pregnant | Moves, HoldBelly, kForBaby,
     {.hair = Long, .hairColor = kPlum, .top = Gown, .topColor = kPink, .legs = Bare, .body = {.belly = 1}}},
    {Psychiatry, Man | Moves, Sad, kChild,
     {.hair = Afro, .hairColor = kPlum, .top = Robe, .topColor = kLilac, .trim = kYellow,
      .legsColor = kLilac, .extras = Tears}},
    {Pandemic, Man | Stretcher | Moves, Cough, {},
     {.hair = Short, .hairColor = kBlack, .topColor = kGreen, .extras = Mask, .body = {.rash = 1}}},
    {Pandemic, Stretcher | Moves, Cough, {},
     {.hair = Bob, .hairColor = kDark, .topColor = kYellow, .legs = Skirt, .extras = Mask,
      .body = {.rash = 1}}},
    {ThematicSurgery, Man | Wheelchair, HoldBelly, {},
     {.hair = Bald, .hat = Bandage, .top = Gown, .topColor = kMint, .legs = Bare, .extras = ArmCast}},
    {ThematicSurgery, Wheelchair, HoldBelly, {},
     {.skin = kBrown, .hair = Bun, .hairColor = kBlack, .hat = Bandage, .top = Gown, .topColor = kMint,
      .legs = Bare}},
    {IntensiveCare, Man | Wheelchair, Cough, {},
     {.hair = Balding, .top = Gown, .topColor = kGownBlue, .trim = kCoral, .legs = Bare, .extras = Mask,
      .body = {.grey = 1}, .wish = {.grey = 1}}},
    {IntensiveCare, Wheelchair, Cough, {},
     {.hair = Bun, .top = Gown, .topColor = kGownBlue, .trim = kCoral, .legs = Bare, .extras = Mask,
      .body = {.grey = 1}, .wish = {.grey = 1}}},
    {AmbulancePatient, Man, Stand, {},
     {.hair = Spiky, .hat = Bandage, .topColor = kRed, .extras = ArmCast | LegCast}},
    {AmbulancePatient, 0, Stand, {},
     {.skin = kTan, .hair = Long, .hairColor = kBlack, .hat = Bandage, .topColor = kOrange,
      .extras = ArmCast}},
};
constexpr Row kBeauty[] = {
    {Breast, Moves, Stand, kShopper,
     {.hair = Long, .hairColor = kBlond, .top = Dress, .topColor = kMagenta, .trim = kGold, .legs = Bare,
      .shoes = kRed, .extras = Lashes | Handbag, .body = {.bust = 0.15f}, .wish = {.bust = 1}}},
    {HairImplementation, Man | Moves, Stand, kBusy,
     {.hair = Parted, .top = Suit, .topColor = kNavy, .trim = kYellow, .legsColor = kNavy, .shoes = kInk,
      .extras = Moustache, .body = {.bald = 1}}},
    {BigButt, Moves, Stand, kShopper,
     {.skin = kBrown, .hair = Ponytail, .hairColor = kBlack, .topColor = kYellow, .legsColor = kViolet,
      .body = {.behind = 0.15f}, .wish = {.behind = 1}}},
    {AntiAging, Man, Limp, {},
     {.hair = Balding, .hairColor = kChestnut, .top = Suit, .topColor = kWood, .trim = kRed,
      .legsColor = kWood, .shoes = kInk, .extras = Cane | Moustache, .body = {.grey = 1, .wrinkles = 1},
      .height = 0.94f, .gait = Gait::Frail}},
    {AntiAging, 0, Limp, {},
     {.hair = Bun, .hairColor = kChestnut, .top = Dress, .topColor = kLilac, .trim = kWhite, .legs = Bare,
      .shoes = kPlum, .extras = Cane | Glasses, .body = {.grey = 1, .wrinkles = 1}, .height = 0.92f,
      .gait = Gait::Frail}},
    {GenderTransform, Man | Moves, Stand, kShopper,
     {.hair = Parted, .hairColor = kBlond, .topColor = kPink, .legsColor = kMagenta, .extras = Lashes}},
    {GenderTransform, Moves, Stand, kBusy,
     {.hair = Short, .hairColor = kBlond, .top = Suit, .topColor = kTeal, .trim = kPink, .legsColor = kTeal}},
    {Tanning, Man | Moves, Stand, kWaiting,
     {.skin = kLight, .hair = Parted, .hairColor = kBlond, .topColor = kOrange, .legs = Shorts,
      .legsColor = kBlue, .extras = Sunglasses, .wish = {.tan = 1}}},
    {Tanning, Moves, Stand, kShopper,
     {.skin = kLight, .hair = Ponytail, .hairColor = kPlum, .topColor = kCoral, .legs = Shorts,
      .legsColor = kYellow, .extras = Sunglasses, .wish = {.tan = 1}}},
    {HairRemoval, Man | Moves, Stand, kBusy,
     {.hair = Curly, .topColor = kMint, .legs = Shorts, .legsColor = kInk, .extras = Moustache,
      .body = {.fluff = 1}}},
    {HairRemoval, Moves, Stand, kShopper,
     {.hair = Afro, .hairColor = kChestnut, .topColor = kPink, .legs = Shorts, .legsColor = kInk,
      .body = {.fluff = 1}}},
    {Massage, Man | Moves, Stand, kWaiting,
     {.hair = Short, .top = Robe, .topColor = kWhite, .trim = kMint, .legs = Bare}},
    {Massage, Moves, Stand, kWaiting,
     {.hat = Towel, .hatColor = kPink, .top = Robe, .topColor = kWhite, .trim = kPink, .legs = Bare,
      .extras = Lashes}},
    {Lips, Moves, Stand, kShopper,
     {.hair = Long, .hairColor = kPlum, .top = Dress, .topColor = kRed, .legs = Bare, .shoes = kRed,
      .extras = Lashes, .body = {.lips = 0.1f}, .wish = {.lips = 1}}},
    {Dental, Man | Moves, Sad, kWaiting, {.hair = Bald, .topColor = kBlue, .extras = ToothPack}},
    {Dental, Moves, Sad, kWaiting,
     {.skin = kTan, .hair = Bob, .hairColor = kDark, .topColor = kYellow, .legs = Skirt, .extras = ToothPack}},
    {Dermatology, Man | Moves, Stand, kWaiting,
     {.hair = Spiky, .hairColor = kChestnut, .topColor = kGreen, .body = {.rash = 1}}},
    {Dermatology, Moves, Stand, kShopper,
     {.hair = Bun, .hairColor = kChestnut, .top = Dress, .topColor = kMint, .legs = Bare,
      .body = {.rash = 1}}},
    {Botox, Man | Moves, Stand, kBusy,
     {.hair = Parted, .top = Suit, .topColor = kInk, .trim = kCoral, .legsColor = kInk,
      .body = {.grey = 1, .wrinkles = 1}, .wish = {.grey = 1}}},
    {Botox, Moves, Stand, kBusy,
     {.hair = Bob, .top = Dress, .topColor = kViolet, .trim = kGold, .legs = Bare,
      .extras = Necklace | Handbag, .body = {.grey = 1, .wrinkles = 1}, .wish = {.grey = 1}}},
};
// clang-format on

std::vector<Patient::PatientType> Read(std::span<const Row> rows) {
    constexpr float kOnFoot = 2.5f, kOnWheels = 3;  // metres a second
    std::vector<Patient::PatientType> records;
    for (const Row& row : rows) {
        auto has = [&](Traits trait) { return (row.traits & trait) != 0; };
        records.push_back({.type = row.type,
                           .gender = has(Man),
                           .isWheelChair = has(Wheelchair),
                           .isScretcher = has(Stretcher),
                           .isPregnat = has(Pregnant),
                           .HealtyAnimation = has(Moves),
                           .IK = has(HoldsOn),
                           .sickSpeed = has(Wheelchair) ? kOnWheels : kOnFoot,
                           .sickPose = row.sickPose,
                           .look = row.look,
                           .patientTools = row.tools});
    }
    return records;
}
}  // namespace PatientTables

std::span<const Patient::PatientType> PatientRecords(int hospital) {
    static const std::vector<Patient::PatientType> medical = PatientTables::Read(PatientTables::kMedical),
                                                   beauty = PatientTables::Read(PatientTables::kBeauty);
    return hospital == kBeautyHospital ? beauty : medical;
}
