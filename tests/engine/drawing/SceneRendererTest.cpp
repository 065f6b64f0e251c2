#include <doctest/doctest.h>

#include "engine/Window.h"
#include "engine/drawing/SceneRenderer.h"

namespace {

constexpr int kSize = 64;

struct Pixel {
    int red, green, blue;
    bool IsReddish() const { return red > 150 && red > green + 50 && red > blue + 50; }
    bool IsGreenish() const { return green > 150 && green > red + 50 && green > blue + 50; }
};

// A camera above the floor, looking down with north (z) at the top of the picture.
CameraView FromAbove() {
    CameraView view;
    view.position = {0, 20, 0};
    view.rotation = FromEuler({90, 0, 0});
    return view;
}

}  // namespace

TEST_CASE("the picture shows each thing on its side") {
    std::string problem;
    auto window = Window::Open({.width = kSize, .height = kSize, .offScreen = true}, problem);
    if (!window) {
        MESSAGE("nothing can be drawn here: " << problem);
        return;
    }
    SceneRenderer renderer(DrawingQuality::Quick());
    REQUIRE(renderer.IsReady());

    Model model;
    model.Floor({0, -0.1f, 0}, {40, 0.2f, 40}, Color::Hex(0xFFFFFF));
    model.Box({2, 0.5f, 0}, {2, 1, 2}, Color::Hex(0xFF2020));          // east
    model.Cylinder({0, 0.5f, 2}, 1, 1, Color::Hex(0x20FF20));          // north
    model.Ball({-2, 0.5f, 0}, {2, 1, 2}, Color::Hex(0xFF2020, 0.0f));  // west: unseen
    model.Ball({0, -5, -2}, {2, 1, 2}, Color::Hex(0xFF2020));          // below the floor
    BakedModel baked;
    baked.Assign(model, Matrix4(1));

    renderer.Begin(FromAbove(), kSize, kSize);
    CHECK(renderer.Sees({{-1, 0, -1}, {1, 1, 1}}));
    CHECK_FALSE(renderer.Sees({{30, 0, -1}, {32, 1, 1}}));
    renderer.Add(baked);
    renderer.Finish();

    std::vector<uint8_t> pixels = window->ReadPixels();
    auto at = [&](int x, int y) {
        const uint8_t* pixel = &pixels[(y * kSize + x) * 4];
        return Pixel{pixel[0], pixel[1], pixel[2]};
    };
    int middle = kSize / 2, aside = kSize / 4;
    CHECK(at(middle + aside, middle).IsReddish());
    CHECK(at(middle, middle - aside).IsGreenish());
    CHECK_FALSE(at(middle - aside, middle).IsReddish());
    CHECK_FALSE(at(middle, middle + aside).IsReddish());
    CHECK(renderer.LastFrame().drawCalls <= 20);
}
