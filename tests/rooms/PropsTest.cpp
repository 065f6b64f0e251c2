#include "../engine/Stage.h"
#include "rooms/props/EasyScale.h"
#include "rooms/props/buttRobotAnimationScript.h"

TEST_CASE("a pat makes small things swing a little and large ones no further than they can") {
    struct {
        float size, peak;
    } cases[] = {{0, 0.4f}, {0.5f, 0.7f}, {0.8f, 1}, {1, 0.7f}};
    for (auto& c : cases) CHECK(buttRobotAnimationScript::Peak(c.size) == doctest::Approx(c.peak));
}

TEST_CASE_FIXTURE(Stage, "a call for help pulses each time it is shown") {
    SceneObject& lamp = Put("Lamp");
    lamp.Hide();
    lamp.Add<EasyScale>().ScalePercentage = 20;
    lamp.Show();
    Wait(0.5);
    CHECK(lamp.LocalScale().x > 1.15f);
    Wait(0.5);
    CHECK(lamp.LocalScale().x < 1.05f);
    Wait(0.25);
    lamp.Hide();
    Wait(0.4);
    CHECK(lamp.LocalScale().x == 1);
    lamp.Show();
    Wait(0.5);
    CHECK(lamp.LocalScale().x > 1.15f);
}
