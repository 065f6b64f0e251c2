#include "../SmallPicture.h"
#include "../Stage.h"
#include "engine/drawing/CameraBrain.h"
#include "engine/drawing/FillSprite.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "engine/interface/Screen.h"

namespace {

Model Curtain(float width) {
    Model curtain;
    curtain.material = "cloth";
    curtain.Box({0, 1, 0}, {width, 2, 0.1f}, Color::Hex(0x336699));
    return curtain;
}

}  // namespace

TEST_CASE("painting one bed leaves the beds that share its material alone") {
    Stage stage;
    auto& first = stage.Put("First").Add<ModelView>(Curtain(1));
    auto& second = stage.Put("Second").Add<ModelView>(Curtain(1));
    const Color red = Color::Hex(0xFF0000), green = Color::Hex(0x00FF00);
    CHECK(first.ColorOf("cloth") == Color::Hex(0x336699));

    auto shared = std::make_shared<Material>(red);
    first.SetSharedMaterial("cloth", shared);
    second.SetSharedMaterial("cloth", shared);
    first.SetColor("cloth", green);
    CHECK(second.ColorOf("cloth") == red);

    auto& copy = *first.Object().Clone().Get<ModelView>();
    copy.SetColor("cloth", red);
    CHECK(first.ColorOf("cloth") == green);
}

TEST_CASE("a copy is drawn where it stands, though it moved as often as the first") {
    SmallPicture picture;
    Stage stage;
    Model syringe;
    syringe.Box({}, {3, 1, 3}, Color::Hex(0xFF2020));
    SceneObject& first = stage.Put("Syringe");
    auto& view = first.Add<ModelView>(syringe);
    for (float x : {-5, -4, -3, -2}) first.SetPosition({x, 0, 0}), first.Moves();
    view.Draw(picture.Begin());
    picture.Finish();

    SceneObject& copy = first.Clone();
    REQUIRE(copy.Moves() < first.Moves());
    for (int i = 0; i < 99 && copy.Moves() < first.Moves(); i++) copy.SetPosition({2, 0, 0});
    REQUIRE(copy.Moves() == first.Moves());
    copy.Get<ModelView>()->Draw(picture.Begin());
    picture.Finish();
    constexpr int kMiddle = SmallPicture::kMiddle, kAside = SmallPicture::kSize / 4;
    CHECK(picture.At(kMiddle + kAside, kMiddle).green < 100);
    CHECK(picture.At(kMiddle - kAside, kMiddle).green > 150);
}

TEST_CASE("each copy of a ring fills by itself") {
    Stage stage;
    auto& ring = stage.Put("Ring").Add<FillSprite>();
    ring.OwnMaterial().SetValue("_Arc2", 90);
    ring.Object().Clone().Get<FillSprite>()->OwnMaterial().SetValue("_Arc2", 0);
    CHECK(ring.GetSharedMaterial()->Value("_Arc2") == 90);
}

TEST_CASE("a map shows as much at its sides on a squarer screen") {
    Stage stage;
    auto& map = stage.Put("Map").Add<VirtualCamera>();
    map.orthographicSize = 10, map.leastAspect = 1.5f;
    const Vector2 before = Screen::pixels;
    for (auto [width, height, size] :
         {std::tuple{1600, 900, 10.0f}, {900, 600, 10.0f}, {1000, 1000, 15.0f}}) {
        CAPTURE(width);
        Screen::pixels = {width, height};
        CHECK(map.View().orthographicSize == doctest::Approx(size));
    }
    Screen::pixels = before;
}

TEST_CASE("the main camera glides to the camera switched on last") {
    Stage stage;
    SceneObject& player = stage.Put("Player");
    player.SetPosition({3, 0, 4});
    SceneObject& behind = stage.Put("Follow camera");
    behind.SetEuler({54.764f, 0, 0});
    behind.Add<VirtualCamera>().follow = player;
    SceneObject& tour = stage.Put("Tour camera");
    tour.SetPosition({20, 11, 0});
    tour.SetEuler({54.764f, 90, 0});
    auto& tourCamera = tour.Add<VirtualCamera>();
    tourCamera.SetOn(false);
    auto& brain = stage.Put("Main camera").Add<CameraBrain>();

    stage.Frame();
    CHECK(SamePlace(brain.Pose().position, {3, 11, 4 - 7.77f}));
    CHECK(brain.Heading().z == doctest::Approx(1));

    SUBCASE("over the blend time") {
        behind.Get<VirtualCamera>()->SetOn(false);
        tourCamera.SetOn(true);
        stage.Wait(brain.blendSeconds / 2);
        CHECK(brain.IsBlending());
        CHECK(brain.Pose().position.x == doctest::Approx(11.5f).epsilon(0.05));
        stage.Wait(brain.blendSeconds / 2 + 0.1);
        CHECK(SamePlace(brain.Pose().position, {20, 11, 0}));
        CHECK(brain.Heading().x == doctest::Approx(1));
    }
    SUBCASE("and shows the north further up") {
        CHECK(brain.ToView({5, 0, 4}).x > brain.ToView({3, 0, 4}).x);
        CHECK(brain.ToView({3, 0, 6}).y < brain.ToView({3, 0, 4}).y);
    }
}

TEST_CASE("an effect plays until its last piece has landed") {
    Stage stage;
    auto& burst = stage.Put("Burst").Add<Particles>("confetti");
    auto& loop = stage.Put("Loop").Add<Particles>("sparkle", true);
    CHECK_FALSE(burst.IsPlaying());
    burst.Play();
    stage.Wait(1);
    CHECK(burst.IsPlaying());
    stage.Wait(5);
    CHECK_FALSE(burst.IsPlaying());
    CHECK(loop.IsPlaying());
    loop.Stop();
    CHECK(loop.IsPlaying());  // the last pieces are still in the air
    stage.Wait(5);
    CHECK_FALSE(loop.IsPlaying());
}
