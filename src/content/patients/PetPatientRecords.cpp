#include "content/patients/PetPatientRecords.h"

#include <array>

#include "people/looks/Wardrobe.h"

namespace PetOwners {
using namespace Wardrobe;
using Illness = PetLook::Illness;

struct Row {
    bool hasDog;
    Illness illness;
    FigureLook look;  // men and women by turns
};
// clang-format off: a row a person
constexpr Row kRows[] = {
    // ---- Normal
    {true, Illness::IceBag, {.hair = Parted, .topColor = kOrange, .trim = kInk, .extras = Backpack}},
    {false, Illness::Cone,
     {.hair = Bob, .hairColor = kPlum, .topColor = kMint, .legs = Skirt, .legsColor = kTeal}},
    {false, Illness::IceBag,
     {.hair = Short, .hairColor = kBlack, .top = Overalls, .topColor = kNavy, .trim = kYellow}},
    {true, Illness::Cone,
     {.hair = Ponytail, .hairColor = kGinger, .top = Vest, .topColor = kViolet, .trim = kWhite}},
    // ---- Surgery
    {true, Illness::Cast,
     {.hair = Curly, .hairColor = kDark, .topColor = kTeal, .legs = Shorts, .legsColor = kNavy, .extras = Glasses}},
    {false, Illness::Cast,
     {.hair = Bun, .hairColor = kChestnut, .top = Dress, .topColor = kCoral, .legs = Bare}},
    {false, Illness::Cast,
     {.hair = Spiky, .hairColor = kBlond, .top = Vest, .topColor = kGreen, .trim = kWhite, .legsColor = kInk}},
    {true, Illness::Cast,
     {.hair = Long, .hairColor = kBlond, .topColor = kBlue, .legsColor = kNavy, .extras = Glasses}},
    // ---- They expect little ones
    {false, Illness::None,
     {.hair = Short, .hairColor = kGinger, .topColor = kYellow, .legsColor = kTeal, .extras = Beard}},
    {true, Illness::None,
     {.hair = Pigtails, .hairColor = kDark, .top = Overalls, .topColor = kPink, .trim = kWhite}},
    {true, Illness::None,
     {.hair = Balding, .hairColor = kDark, .top = Vest, .topColor = kCoral, .trim = kWhite, .extras = Moustache}},
    {false, Illness::None,
     {.hair = Afro, .hairColor = kBlack, .top = Dress, .topColor = kGold, .legs = Bare}},
};
// clang-format on
static_assert(std::size(kRows) % PatientVet::kRecordsOfAKind == 0, "as many owners of each kind");
}  // namespace PetOwners

std::span<const PatientVet::PatientType> PetPatientRecords() {
    static const auto records = [] {
        using PetOwners::kRows;
        std::array<PatientVet::PatientType, std::size(kRows)> all;
        for (size_t i = 0; i < all.size(); i++)
            all[i] = {.Type = int(i) / PatientVet::kRecordsOfAKind,
                      .gender = i % 2 == 0,
                      .animalTypeDog = kRows[i].hasDog,
                      .illness = kRows[i].illness,
                      .look = kRows[i].look};
        return all;
    }();
    return records;
}
