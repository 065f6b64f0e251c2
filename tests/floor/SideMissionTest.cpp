#include "content/hospital/Services.h"
#include "engine/Stage.h"
#include "floor/SideMissionManager.h"
#include "mechanics/ProgressBase.h"

TEST_CASE("what patients wish for follows the hospital's level") {
    using enum SideMissionManager::MissionType;
    using Wishes = std::vector<SideMissionManager::MissionType>;
    struct {
        int hospital, level;
        bool hasFive, hasTen;
        Wishes wishes;
    } cases[] = {
        {0, 2, false, false, {Electric, Electric}},
        {0, 4, false, false, {Food, Electric, Food}},
        {0, 5, true, false, {Pill, Food, Electric, Pill}},
        {1, 1, false, false, {Cream, Cream}},
        {1, 4, false, false, {Perfume, Cream}},
        {1, 6, true, false, {Pill, Perfume, Cream, Pill}},
        {1, 9, true, true, {Mirror, Pill, Perfume, Cream, Mirror}},
        {1, 12, true, false, {Mirror, Perfume, Cream}},
    };
    for (const auto& c : cases) {
        CAPTURE(c.hospital);
        CAPTURE(c.level);
        Stage stage;
        AddServices(c.hospital);
        Hospital().SetIndex(c.hospital);
        auto& missions = Stage::Put("Missions").Add<SideMissionManager>();
        if (c.hasFive) missions.Star5Enables = Stage::Put("Five");
        if (c.hasTen) missions.Star10Enables = Stage::Put("Ten");
        Hospital().Progress().currentLevel = c.level;
        Wishes wishes;
        while (wishes.size() < c.wishes.size()) wishes.push_back(missions.SelectMission());
        CHECK(wishes == c.wishes);
        Hospital().SetIndex(0);
    }
}
