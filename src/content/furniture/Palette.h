// The hospital's colours. Walls are white and floors pale, so a room's one accent colour tells it apart.
#pragma once
#include "engine/Math.h"

inline constexpr Color kWhite = Color::Hex(0xF7FAFF), kCream = Color::Hex(0xFFF4E3),
                       kWall = Color::Hex(0xFDFEFF);
inline constexpr Color kSteel = Color::Hex(0xC9D6E6), kDark = Color::Hex(0x4B5876),
                       kRubber = Color::Hex(0x3C4560);
inline constexpr Color kMint = Color::Hex(0x7FDCC4), kTeal = Color::Hex(0x3DB8B0),
                       kBlue = Color::Hex(0x6DB5FF);
inline constexpr Color kNavy = Color::Hex(0x4A6FB5), kCoral = Color::Hex(0xFF8D7E),
                       kRed = Color::Hex(0xF0605F);
inline constexpr Color kYellow = Color::Hex(0xFFD36B), kOrange = Color::Hex(0xFFAE5E),
                       kLilac = Color::Hex(0xBBA8FF);
inline constexpr Color kViolet = Color::Hex(0x8E78E8), kPink = Color::Hex(0xFFB3C7),
                       kRose = Color::Hex(0xFF7FA6);
inline constexpr Color kGreen = Color::Hex(0x77C96B), kLeaf = Color::Hex(0x63BE6A),
                       kLeafLight = Color::Hex(0x86D77A);
inline constexpr Color kWood = Color::Hex(0xEDBE8F), kWalnut = Color::Hex(0xB9825A),
                       kBark = Color::Hex(0x9A6B4A);
inline constexpr Color kGold = Color::Hex(0xFFCB52), kGoldDeep = Color::Hex(0xF0A52E),
                       kMoney = Color::Hex(0x6FCF7C);
inline constexpr Color kScreen = Color::Hex(0x8FE0FF), kGlass = Color::Hex(0xBDF0FF),
                       kWater = Color::Hex(0x7CCBF7);
inline constexpr Color kSkin = Color::Hex(0xFFD9BD), kPeach = Color::Hex(0xFFB59A),
                       kGrime = Color::Hex(0xA9925E);
inline constexpr Color kHallFloor = Color::Hex(0xEAE3CE), kAsphalt = Color::Hex(0x8A93A8),
                       kPavement = Color::Hex(0xDDE1EA);
inline constexpr Color kTyre = Color::Hex(0x39415A), kCarWindow = Color::Hex(0x9ADCF7),
                       kMud = Color::Hex(0xA77B52);
inline constexpr Color kLawn = Color::Hex(0xA9D99B), kMarble = Color::Hex(0xFBF7F2);

// The paints of one room. Richer rooms have gold for steel and marble for paint.
struct Scheme {
    Color accent;  // covers, wall caps, panels: the one colour that a player remembers
    Color floor;
    Color body = kWhite;  // machines and cupboards
    Color trim = kSteel;  // legs, handles, frames
    Color wood = kWood;

    Color Deep() const { return Mix(accent, kDark, 0.28f); }
    Color Soft() const { return Mix(accent, kWhite, 0.6f); }
};
