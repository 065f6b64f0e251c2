#include "engine/Animator.h"
#include "mechanics/Shop.h"
#include "services/database/DatabaseController.h"
#include "vet/economy/PlayerMovementVet.h"

TEST_CASE("the pets' doctor walks faster with every level, and wings are no slower on a ride") {
    struct {
        const char* story;
        int level;
        bool rides, hasWings;
        float speed;
    } cases[] = {
        {"at the start", 0, false, false, 3.8f},
        {"in the last level, which has no speed of its own", 10, false, false, 4.25f},
        {"on a ride", 2, true, false, 5.32f},
        {"on a ride, with wings", 2, true, true, 3.9f},  // which wings make faster than the ride itself
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Shop shop;
        Quillon::Extensions::Database::DatabaseController::Open();
        Hospital().Progress().currentLevel = c.level;
        auto& player = Stage::Put("Vet").Add<PlayerMovementVet>();
        player.IAP_WingAnimator = Stage::Put("Wings").Add<Animator>();
        player.IAP_WingAnimator->Object().SetActive(c.hasWings);
        Stage::Frame();
        if (c.rides) player.BoosterSpeed();
        CHECK(player.speed == doctest::Approx(c.speed));
        player.NormalSpeed();
        CHECK_FALSE(player.booster);
    }
}
