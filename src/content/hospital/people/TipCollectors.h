// The collector of tips: his figure, his place in the hall, his offer and the badge with his time.
#pragma once
#include "content/interface/HudView.h"

class TipCollector;
class TipManagerBase;

// Still without a body, below an object of the pool. The mark where he is hired stays behind when he works.
void EquipTipCollector(TipCollector& collector);
// `firstService`: the row of the table of times that tells how long he works at first.
void AddTipCollector(TipManagerBase& tips, const char* firstService, const HudView& hud, Vector3 place);
