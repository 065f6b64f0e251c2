#include "app/Bot.h"

#include "app/Walker.h"
#include "engine/Clock.h"
#include "engine/Navigation.h"
#include "engine/Random.h"
#include "engine/World.h"
#include "mechanics/PlayerBase.h"

void Bot::OnFrame() {
    double now = Clock::Get().GameSeconds();
    if (!hasPlace || now >= until) hasPlace = ChoosePlace();
    if (hasPlace && Walker::StepTowards(place)) hasPlace = false;
}

// Until there is work: a stroll to somewhere near.
bool Bot::ChoosePlace() {
    auto* player = World::Get().FindFirst<PlayerBase>();
    if (!player) return false;
    constexpr float kStroll = 8;
    Vector3 wish = player->Object().Position() +
                   Vector3(Random::Range(-kStroll, kStroll), 0, Random::Range(-kStroll, kStroll));
    auto floor = Navigation::Get().NearestFloor(wish, kStroll);
    if (!floor) return false;
    place = *floor;
    until = Clock::Get().GameSeconds() + 15;
    return true;
}
