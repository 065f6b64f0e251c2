// Colours that clothes, skin and hair are made of.
#pragma once
#include "people/FigureLook.h"

namespace People {
inline constexpr Color kFair = 0xFFD9BD_rgb, kLight = 0xFFE3CF_rgb, kTan = 0xF6C29A_rgb,
                       kBrown = 0xC98D62_rgb, kDeep = 0x94603F_rgb;
inline constexpr Color kBlack = 0x2E3350_rgb, kDark = 0x4A3A35_rgb, kChestnut = 0x7A5236_rgb,
                       kGinger = 0xD98F4E_rgb, kBlond = 0xF6CF6E_rgb, kPlum = 0x8B5A8C_rgb,
                       kGrey = 0xD5D9E3_rgb;
inline constexpr Color kWhite = 0xF7FAFF_rgb, kCream = 0xFFF0D6_rgb, kMint = 0x7FDCC4_rgb,
                       kTeal = 0x3DB8B0_rgb, kBlue = 0x6DB5FF_rgb, kNavy = 0x4A6FB5_rgb,
                       kCoral = 0xFF8D7E_rgb, kYellow = 0xFFD36B_rgb, kLilac = 0xBBA8FF_rgb,
                       kPink = 0xFFB3C7_rgb, kGreen = 0x77C96B_rgb, kRed = 0xEC5B62_rgb,
                       kOrange = 0xFF9E4A_rgb, kInk = 0x3A4262_rgb, kSlate = 0x56648C_rgb,
                       kGold = 0xFFC93C_rgb, kWood = 0xC98F5A_rgb, kGownBlue = 0xBFE3F5_rgb,
                       kViolet = 0x8C6FE0_rgb, kMagenta = 0xF06BA8_rgb;
inline constexpr Color kEyes = 0x2E2A44_rgb, kSteel = 0xC9D6E6_rgb, kRubber = 0x4B5876_rgb,
                       kLinen = 0xFFFDF6_rgb;
}  // namespace People
