// Which canvas lies over which: a higher one covers the lower ones, and is touched first.
#pragma once

namespace CanvasOrder {
inline constexpr int kHud = 0, kCompassIntroduction = 35;
inline constexpr int kCelebration = 40;  // a new level, and the choice of a room's new look
inline constexpr int kFloorOffer = 44, kGemExchange = 45;
inline constexpr int kShop = 52, kPurchase = 54;  // also for those who come from another panel
inline constexpr int kFlyingPrizes = 60;          // seen over every panel that hands them out
inline constexpr int kSettings = 62;              // stop the game, and prizes in their flight
inline constexpr int kStory = 80, kLoading = 100;
// The phone's own messages cover the game, whatever it shows.
inline constexpr int kTip = 900, kExitQuestion = 950, kPhone = 1000;
}  // namespace CanvasOrder
