#include <algorithm>

#include "engine/Store.h"
#include "engine/World.h"
#include "long/WatchedHospital.h"
#include "mechanics/money/PayStation.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/progress/QuestsBase.h"
#include "mechanics/progress/RunningHospital.h"

namespace {

constexpr int kLongest = 120;  // minutes

bool IsAllBought() { return std::ranges::all_of(World::Get().FindAll<PayStation>(true), &PayStation::owned); }

int MinutesToChest(WatchedHospital& hospital) {
    int minutes = 0;
    for (; minutes <= kLongest && !QuestsBase::Instance()->IsMainPrizeCollected(); minutes++)
        hospital.Play(60);
    return minutes;
}

}  // namespace

TEST_CASE("the chest of every day can be opened within two hours") {
    for (std::string scene : {"ThematicHospitalScene", "BeautyHospitalScene", "VeterinaryScene"})
        for (int seed : {1, 2}) {
            CAPTURE(scene);
            CAPTURE(seed);
            WatchedHospital hospital(scene.c_str(), seed);
            Store().SetInt("IAPurchased", 1);  // rides are free, or the bot would take none
            CHECK(MinutesToChest(hospital) <= kLongest);

            hospital.Play(3600);
            QuestsBase::Instance()->NewQuests();
            CHECK(MinutesToChest(hospital) <= kLongest);

            // The staff leave little to do once all is bought.
            Hospital().Wallet().UpdateCurrency(1'000'000);
            for (int minute = 0; minute < kLongest && !IsAllBought(); minute++) hospital.Play(60);
            REQUIRE(IsAllBought());
            QuestsBase::Instance()->NewQuests();
            CHECK(MinutesToChest(hospital) <= kLongest);
        }
}
