// How much money counts as a good reward: it grows with the hospital.
#pragma once
#include <algorithm>

#include "core/database/DatabaseController.h"
#include "engine/Store.h"
#include "mechanics/RunningHospital.h"

class ComponentManager : public Component, public Single<ComponentManager> {
public:
    void OnCreated() override { BecomeInstance(); }

    // The highest price that the player has met, in steps of 50.
    static int GetMoneyBagValue() {
        constexpr int kStep = 50;
        int highest = Store().GetInt(Hospital().Key("highMoney"));
        highest += highest % kStep > kStep / 2 ? kStep - highest % kStep : -(highest % kStep);
        float factor = Quillon::Extensions::Database::DatabaseController::GetFloat("Multipliers", "moneybag",
                                                                                   "multiplier");
        return int((factor > 0 ? factor : 1) * float(std::max(highest, kStep)));
    }
};
