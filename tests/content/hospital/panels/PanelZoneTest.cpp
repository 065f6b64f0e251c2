#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/panels/PanelZone.h"
#include "engine/Mover.h"
#include "engine/Physics.h"
#include "engine/Stage.h"

TEST_CASE_FIXTURE(Stage, "who leans at the wall where a booth opens comes out before it") {
    constexpr float kHallWall = 1.5f, kBack = 0.65f;
    WallIn(Put("Booth"));
    HospitalBuilder::AddWall(Put("Hall"), {-3, 0, kHallWall}, {3, 0, kHallWall});
    const Mover player;
    for (float x : {-0.5f, 0.0f, 0.5f})
        for (float gap : {0.0f, 0.1f}) {  // as near as they get, and a little away
            CAPTURE(x);
            CAPTURE(gap);
            Vector3 place{x, 0, kHallWall - kWallThickness / 2 - player.radius - gap};
            for (int step = 0; step < 10; step++)
                place = Physics::Get().PushOutOfWalls(place, player.radius, player.stepHeight, player.height);
            CHECK(place.z < kBack);
        }
}
