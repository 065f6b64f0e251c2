#include "Stage.h"
#include "app/Bot.h"
#include "content/hospital/Services.h"
#include "content/hospital/people/People.h"
#include "engine/Input.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "services/database/DatabaseController.h"

namespace {
struct Work final : Component, CallsPlayer {
    std::optional<PlayerCall> call;
    std::optional<PlayerCall> CallPlayer() const override { return call; }
};

struct Hall : Stage {
    Hall() {
        Quillon::Extensions::Database::DatabaseController::Open();
        World::Get().OpenNow({1, "Hospital", [] { AddPlayer({0, 0, 0}, AddServices(0).joystick); }});
        Frame();
    }
    static Work& Add(PlayerCall call) {
        Work& work = Put("Work").Add<Work>();
        work.call = call;
        return work;
    }
    static bool IsPlayerAt(Vector3 place) {
        return glm::distance(Flat(Hospital().Player().Object().Position()), place) < 0.5f;
    }
};
constexpr Vector3 kEast{5, 0, 0}, kWest{-3, 0, 0}, kNorth{0, 0, 4};
}  // namespace

TEST_CASE("the bot goes where it is needed most") {
    struct {
        const char* story;
        std::vector<PlayerCall> calls;
        Vector3 goesTo;
    } cases[] = {
        {"urgent before near",
         {{.place = kWest, .urgency = Urgency::Cleaning}, {.place = kEast, .urgency = Urgency::Money}},
         kEast},
        {"the nearer of two",
         {{.place = kEast, .urgency = Urgency::Cleaning}, {.place = kWest, .urgency = Urgency::Cleaning}},
         kWest},
        {"the cheaper of two",
         {{.place = kEast, .urgency = Urgency::Purchase, .price = 10},
          {.place = kWest, .urgency = Urgency::Purchase, .price = 20}},
         kEast},
        {"supplies are fetched first",
         {{.place = kEast, .urgency = Urgency::Supplies, .lacks = "Battery"},
          {.place = kWest, .urgency = Urgency::OnDemand, .gives = "Syringe"},
          {.place = kNorth, .urgency = Urgency::OnDemand, .gives = "Battery"}},
         kNorth},
        {"what no store has is left alone",
         {{.place = kEast, .urgency = Urgency::Supplies, .lacks = "Battery"},
          {.place = kWest, .urgency = Urgency::Reception}},
         kWest},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Hall hall;
        for (const PlayerCall& call : c.calls) Hall::Add(call);
        Stage::Put("Bot").Add<Bot>();
        Stage::Wait(6);
        CHECK(Hall::IsPlayerAt(c.goesTo));
    }
}

TEST_CASE("the bot waits while the player is held, and then finishes what it began") {
    Hall hall;
    Hall::Add({.place = kEast, .urgency = Urgency::Cleaning});
    Stage::Put("Bot").Add<Bot>();
    Stage::Wait(0.6);
    Hall::Add({.place = kWest, .urgency = Urgency::Money});
    Hospital().Player().moveBlocked = true;
    Stage::Wait(30);  // longer than its patience
    CHECK(Input::Steering() == Vector2(0));
    Hospital().Player().moveBlocked = false;
    Stage::Wait(6);
    CHECK(Hall::IsPlayerAt(kEast));
}

TEST_CASE("the bot strolls, but not into a shop") {
    Hall hall;
    Hall::Add({.place = kNorth, .urgency = Urgency::KeepAway});
    Stage::Put("Bot").Add<Bot>();
    bool hasMoved = false, wasInShop = false;
    for (int second = 0; second < 120; second++) {
        Stage::Wait(1);
        hasMoved |= !Hall::IsPlayerAt({0, 0, 0});
        wasInShop |= Hall::IsPlayerAt(kNorth) && Input::Steering() == Vector2(0);
    }
    CHECK(hasMoved);
    CHECK_FALSE(wasInShop);
}
