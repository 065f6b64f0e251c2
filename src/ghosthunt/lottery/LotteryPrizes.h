// Pays what the lottery gives. A prize is the player's in the frame in which it is decided, whatever happens
// to the game afterwards. Its picture comes later, when the light of the wheel has got there.
#pragma once
#include "engine/SceneObject.h"
#include "ghosthunt/lottery/RewardFeatures.h"

namespace LotteryPrizes {

// `source` says for the statistics where it was won.
void Book(const RewardFeatures& prize, std::string_view source);

// Of what is counted and was booked before: it flies to its counter ...
void Show(const RewardFeatures& prize, SceneObject& from);
// ... or stands there at once.
void ShowAtOnce(const RewardFeatures& prize);

// ---- Rides and tip collectors wait until there is room for them on the screen, if need be in the next game.
int SecondsDue(RewardType visit);
void ChangeSecondsDue(RewardType visit, int seconds);
bool IsVisitDue();

// ---- The lottery's two characters can be had once.
bool IsTaken(const RewardFeatures& character);

}  // namespace LotteryPrizes
