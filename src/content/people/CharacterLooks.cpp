#include "content/people/Looks.h"
#include "content/people/Wardrobe.h"

namespace Looks {
namespace {
using namespace Wardrobe;

// clang-format off: a row a person
constexpr FigureLook characters[] = {
    // 0, 1: the young doctors everyone starts with
    {.hair = Parted, .hairColor = kGinger, .top = Coat, .topColor = kWhite, .trim = kTeal, .legsColor = kNavy,
     .shoes = kCoral, .extras = Stethoscope},
    {.hair = Ponytail, .hairColor = kChestnut, .top = Coat, .topColor = kWhite, .trim = kCoral,
     .legsColor = kNavy, .shoes = kCoral, .extras = Stethoscope | Lashes},
    // 2, 3: hero and heroine of the starter pack
    {.hair = Spiky, .hairColor = kBlack, .top = Suit, .topColor = kRed, .trim = kGold, .legsColor = kNavy,
     .shoes = kGold, .extras = Cape | Sunglasses},
    {.hair = Long, .hairColor = kBlond, .hat = Tiara, .hatColor = kRed, .top = Dress, .topColor = kNavy,
     .trim = kGold, .legs = Bare, .shoes = kRed, .extras = Cape | Lashes},
    // 4 to 10: trades
    {.hair = Short, .hat = Chef, .top = Coat, .topColor = kWhite, .trim = kRed, .legsColor = kInk,
     .extras = Moustache, .girth = 1.15f},
    {.hair = Bob, .hairColor = kDark, .hat = Pilot, .hatColor = kNavy, .top = Suit, .topColor = kNavy,
     .trim = kGold, .legs = Skirt, .legsColor = kNavy, .shoes = kInk},
    {.skin = kTan, .hair = Short, .hat = Helmet, .hatColor = kRed, .top = Vest, .topColor = kInk,
     .trim = kInk, .legsColor = kInk, .shoes = kYellow, .extras = Beard},
    {.skin = kBrown, .hair = Short, .hat = Cowboy, .hatColor = kWood, .top = Vest, .topColor = kWood,
     .trim = kRed, .legsColor = kNavy, .shoes = kWood, .extras = Moustache},
    {.hair = Pigtails, .hairColor = kBlond, .hat = Cap, .hatColor = kMagenta, .topColor = kYellow,
     .legs = Shorts, .legsColor = kNavy, .shoes = kMagenta, .extras = Backpack},
    {.skin = kDeep, .hair = Afro, .hairColor = kDark, .hat = Headset, .hatColor = kGold, .topColor = kViolet,
     .legsColor = kInk, .shoes = kGold, .extras = Necklace | Sunglasses},
    {.hair = Curly, .hairColor = kGrey, .hat = Crown, .top = Coat, .topColor = kRed, .trim = kWhite,
     .legsColor = kWhite, .shoes = kGold, .extras = Beard | Cape},
    // 11 to 14: beauty
    {.hair = Long, .hairColor = kMagenta, .hat = Headset, .hatColor = kInk, .top = Dress, .topColor = kInk,
     .trim = kMagenta, .legs = Bare, .shoes = kMagenta, .extras = Lashes},
    {.hair = Short, .hairColor = kDark, .hat = Beret, .hatColor = kRed, .top = Overalls, .topColor = kNavy,
     .trim = kCream, .extras = Moustache | Glasses},
    {.skin = kBrown, .hair = Bun, .hairColor = kBlack, .hat = Tiara, .hatColor = kMagenta, .top = Dress,
     .topColor = kPink, .trim = kGold, .legs = Bare, .shoes = kMagenta, .extras = Lashes | Necklace},
    {.skin = kTan, .hair = Parted, .hairColor = kBlond, .top = Suit, .topColor = kWhite, .trim = kMagenta,
     .legsColor = kWhite, .shoes = kGold, .extras = Sunglasses | Necklace},
    // 15 to 17: friends of animals
    {.hair = Pigtails, .hairColor = kGinger, .hat = Straw, .hatColor = kYellow, .top = Overalls,
     .topColor = kNavy, .trim = kRed, .shoes = kWood},
    {.skin = kTan, .hair = Short, .hat = Cowboy, .hatColor = kGreen, .top = Vest, .topColor = kGreen,
     .trim = kCream, .legs = Shorts, .legsColor = kWood, .shoes = kWood, .extras = Backpack | Beard},
    {.hair = Bob, .hairColor = kWhite, .hat = BunnyEars, .hatColor = kWhite, .top = Dress, .topColor = kWhite,
     .trim = kPink, .legs = Bare, .shoes = kPink, .extras = Lashes},
    // 18, 19: from the healing journey
    {.hair = Curly, .hairColor = kBlond, .hat = Halo, .top = Gown, .topColor = kWhite, .trim = kGold,
     .legs = Bare, .shoes = kGold, .extras = Wings},
    {.hair = Short, .hairColor = kBlack, .hat = TopHat, .hatColor = kInk, .top = Suit, .topColor = kInk,
     .trim = kRed, .legsColor = kInk, .shoes = kWhite, .extras = Cape | Moustache},
    // 20, 21: from the wheel
    {.hair = Afro, .hairColor = kOrange, .hat = Party, .hatColor = kBlue, .top = Overalls,
     .topColor = kYellow, .trim = kRed, .shoes = kRed},
    {.hair = Bald, .hat = Space, .hatColor = kWhite, .top = Robe, .topColor = kWhite, .trim = kOrange,
     .legsColor = kWhite, .shoes = kOrange, .extras = Backpack, .girth = 1.1f},
    // 22: hunts ghosts
    {.hair = Spiky, .hairColor = kPlum, .hat = Goggles, .hatColor = kGreen, .top = Overalls,
     .topColor = kWood, .trim = kCream, .legsColor = kGreen, .shoes = kInk, .extras = Backpack},
};
// clang-format on
static_assert(std::size(characters) == 23);

// clang-format off: a row a person
constexpr FigureLook vips[] = {
    {.hair = Parted, .hairColor = kGrey, .hat = Crown, .top = Suit, .topColor = kViolet, .trim = kGold,
     .legsColor = kViolet, .shoes = kGold, .extras = Cape | Moustache},
    {.hair = Long, .hairColor = kBlond, .hat = Tiara, .hatColor = kMagenta, .top = Dress, .topColor = kGold,
     .trim = kWhite, .legs = Bare, .shoes = kRed, .extras = Sunglasses | Necklace | Handbag},
    {.skin = kTan, .hair = Short, .hat = TopHat, .hatColor = kViolet, .top = Suit, .topColor = kWhite,
     .trim = kViolet, .legsColor = kViolet, .shoes = kGold, .extras = Sunglasses},
};
// clang-format on

// clang-format off: a row a person
constexpr FigureLook visitors[] = {
    {.hair = Short, .topColor = kYellow},
    {.hair = Long, .hairColor = kDark, .top = Dress, .topColor = kCoral, .legs = Bare, .extras = Handbag},
    {.hair = Spiky, .hairColor = kGinger, .topColor = kGreen, .legs = Shorts, .extras = Backpack,
     .height = 0.72f},
    {.hair = Pigtails, .hairColor = kChestnut, .top = Dress, .topColor = kPink, .legs = Bare,
     .height = 0.70f},
    {.hair = Balding, .top = Suit, .topColor = kWood, .legsColor = kSlate, .extras = Cane,
     .body = {.grey = 1}, .wish = {.grey = 1}, .height = 0.95f},
    {.skin = kDeep, .hair = Afro, .topColor = kOrange, .extras = Necklace},
};
// clang-format on
}  // namespace

constinit const Table kCharacters = characters, kVips = vips, kVisitors = visitors;
}  // namespace Looks
