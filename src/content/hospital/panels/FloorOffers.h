// Offers in the hall, for a video or gems: bags of money, the tip collector.
#pragma once
#include <span>

#include "content/hospital/HospitalBuilder.h"
#include "content/interface/HudView.h"

class MoneyBagManagerBase;

// For the pool.
SceneObject& MakeMoneyBag(const char* kind);
SceneObject& MakeTipCollector();

// A bag may lie at these spots, and in front of the free slots of all departments.
struct BagSpot {
    int stage;
    Vector3 place;
};
void AddMoneyBags(HospitalBuilder& builder, MoneyBagManagerBase& bags, std::initializer_list<BagSpot> spots);
void AddMoneyBags(HospitalBuilder& builder);  // of the hospitals for people
void AddTipCollector(const HudView& hud, Vector3 place);
