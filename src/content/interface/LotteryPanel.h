// The lottery on the screen: its button among the offers, its window and the pop-ups of the ghost hunt.
#pragma once
#include "content/interface/HudView.h"

class LotteryScreens;

void AddLottery(const HudView& hud, LotteryScreens& screens);
