#include "../engine/Stage.h"
#include "rooms/props/EasyScale.h"
#include "rooms/props/buttRobotAnimationScript.h"

TEST_CASE("a pat makes small things swing a little and large ones no further than they can") {
    struct {
        float size, peak;
    } cases[] = {{0, 0.4f}, {0.5f, 0.7f}, {0.8f, 1}, {1, 0.7f}};
    for (auto& c : cases) CHECK(buttRobotAnimationScript::Peak(c.size) == doctest::Approx(c.peak));
}

TEST_CASE_FIXTURE(Stage, "a call for help pulses until it is hidden") {
    SceneObject& lamp = Put("Lamp");
    lamp.Add<EasyScale>().ScalePercentage = 20;
    Wait(0.5);
    CHECK(lamp.LocalScale().x > 1.15f);
    Wait(0.5);
    CHECK(lamp.LocalScale().x < 1.05f);
    lamp.Hide();
    float still = lamp.LocalScale().x;
    Wait(0.4);
    CHECK(lamp.LocalScale().x == still);
}
