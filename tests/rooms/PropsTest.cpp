#include "../engine/Stage.h"
#include "engine/Window.h"
#include "rooms/props/EasyScale.h"
#include "rooms/props/MaskObject.h"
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

TEST_CASE_FIXTURE(Stage, "fog shows through a tent that masks it, and not through others") {
    constexpr int kSize = 64;
    std::string problem;
    auto window = Window::Open({.width = kSize, .height = kSize, .offScreen = true}, problem);
    if (!window) {
        MESSAGE("nothing can be drawn here: " << problem);
        return;
    }
    SceneRenderer renderer(DrawingQuality::Quick());
    CameraView above;
    above.position = {0, 20, 0}, above.rotation = FromEuler({90, 0, 0});

    SceneObject& fog = Put("Fog");
    fog.Add<ModelView>(Model().Ball({0, 0.5f, 0}, Vector3(2), Color::Hex(0xFF0000, 0.8f)));
    auto redness = [&](bool isMasked) {
        SceneObject& tent = Put("Tent");
        tent.Add<ModelView>(Model().Box({0, 3, 0}, {4, 0.1f, 4}, Color::Hex(0xFFFFFF, 0.2f)));
        if (isMasked) tent.Add<MaskObject>();
        Frame();
        renderer.Begin(above, kSize, kSize);
        for (SceneObject* object : {&tent, &fog}) object->Get<ModelView>()->Draw(renderer);
        renderer.Finish();
        tent.Destroy();
        std::vector<uint8_t> pixels = window->ReadPixels();
        const uint8_t* middle = &pixels[(kSize / 2 * kSize + kSize / 2) * 4];
        return middle[0] - middle[2];
    };
    CHECK(redness(false) < 20);
    CHECK(redness(true) > 80);
    CHECK(renderer.LastFrame().drawCalls == 4);  // no more than without
}
