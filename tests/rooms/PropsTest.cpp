#include "../engine/SmallPicture.h"
#include "../engine/Stage.h"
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
    SmallPicture picture;

    SceneObject& fog = Put("Fog");
    fog.Add<ModelView>(Model().Ball({0, 0.5f, 0}, Vector3(2), Color::Hex(0xFF0000, 0.8f)));
    auto redness = [&](bool isMasked) {
        SceneObject& tent = Put("Tent");
        tent.Add<ModelView>(Model().Box({0, 3, 0}, {4, 0.1f, 4}, Color::Hex(0xFFFFFF, 0.2f)));
        if (isMasked) tent.Add<MaskObject>();
        Frame();
        SceneRenderer& renderer = picture.Begin();
        for (SceneObject* object : {&tent, &fog}) object->Get<ModelView>()->Draw(renderer);
        picture.Finish();
        tent.Destroy();
        CHECK(renderer.LastFrame().drawCalls == 4);
        SmallPicture::Pixel middle = picture.At(SmallPicture::kMiddle, SmallPicture::kMiddle);
        return middle.red - middle.blue;
    };
    CHECK(redness(false) < 20);
    CHECK(redness(true) > 80);
}
