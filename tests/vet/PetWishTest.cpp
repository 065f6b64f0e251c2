#include "../engine/Stage.h"
#include "vet/floor/patients/SideMissionManagerVet.h"

TEST_CASE("owners wish for every kind of thing that there is in turn, the newest first") {
    using enum SideMissionManagerVet::MissionType;
    struct {
        int kinds;
        std::vector<int> wishes;
    } cases[] = {
        {1, {GlassHeader, GlassHeader}},
        {2, {Ball, GlassHeader, Ball}},
        {3, {Vitamin, Ball, GlassHeader, Vitamin}},
        {4, {Spray, Vitamin, Ball, GlassHeader, Spray}},
    };
    for (const auto& c : cases) {
        CAPTURE(c.kinds);
        Stage stage;
        auto& missions = Stage::Put("Wishes").Add<SideMissionManagerVet>();
        for (int kind = 0; kind < SideMissionManagerVet::kMissions; kind++) {
            missions.unlocks.push_back(Stage::Put("Kind"));
            missions.unlocks.back()->SetActive(kind < c.kinds);
        }
        std::vector<int> wishes;
        while (wishes.size() < c.wishes.size()) wishes.push_back(missions.SelectMission());
        CHECK(wishes == c.wishes);
    }
}
