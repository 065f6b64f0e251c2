#include "Stage.h"
#include "content/furniture/Building.h"
#include "content/hospital/Services.h"
#include "content/hospital/ground/StageColors.h"
#include "core/ProgressManager.h"
#include "engine/drawing/ModelView.h"
#include "mechanics/progress/RunningHospital.h"

TEST_CASE("the beauty hospital changes its colours with its level, the medical one never") {
    for (int hospital : {kMedicalHospital, kBeautyHospital}) {
        CAPTURE(hospital);
        Stage stage;
        AddServices(hospital);
        Hospital().SetIndex(hospital);
        SceneObject& building = Stage::Put("Building");
        auto& floor = building.Add<ModelView>(FloorPiece({5, 5}, kHallFloor));
        auto& wall = Stage::Put("Wall", &building).Add<ModelView>(Wall({0, 0, 0}, {5, 0, 0}, {}));
        AddStageColors({&building}, kBeautyTheme);
        Stage::Wait(0.1);
        auto colors = [&](int stage) {
            ProgressManager::Instance()->DisplayStageColors(stage);
            return std::pair(floor.ColorOf(kFloorPaint), wall.ColorOf(kWallTrim));
        };
        auto first = colors(0), last = colors(10);
        bool changes = hospital == kBeautyHospital;
        CHECK((first.first == last.first) != changes);
        CHECK((first.second == last.second) != changes);
        ProgressManager::Instance()->cheatIndex = 10;
        colors(0);
        CHECK(bool(colors(-1) == last));
    }
}
