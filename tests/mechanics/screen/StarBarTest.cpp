#include "engine/interface/Label.h"
#include "mechanics/Shop.h"

TEST_CASE("the bar is full when the level is reached, and not half a star before") {
    struct {
        float stars, needed;
        const char* text;
    } cases[] = {{103.5f, 104, "103/104"}, {103, 104, "103/104"}, {0.5f, 22, "1/22"}, {104, 104, "104/104"}};
    for (auto& c : cases) {
        CAPTURE(c.stars);
        Shop shop;
        Label& label = Stage::Put("Progress").Add<Label>();
        Hospital().Hud().starProgressionTM = label;
        ProgressBase& progress = Hospital().Progress();
        progress.maxLevel = 10, progress.currentStar = c.stars, progress.targetStar = c.needed;
        Hospital().Hud().ShowStars();
        CHECK(label.text == c.text);
    }
}
