#include "content/hospital/areas/SurgeryScreen.h"

#include "content/furniture/Palette.h"
#include "engine/drawing/ModelView.h"

namespace {
constexpr int kCubes = 9;
constexpr float kHundredth = 0.01f;  // the drape grows to some two hundred times its model

Model Cloth(float width) {
    Model cloth;
    cloth.Box({0, 0.42f * kHundredth, 0}, Vector3(width, 0.34f, 0.04f) * kHundredth, kNavy,
              0.015f * kHundredth);
    cloth.Box({0, 0.59f * kHundredth, 0}, Vector3(width + 0.02f, 0.03f, 0.06f) * kHundredth, kWhite,
              0.01f * kHundredth);
    return cloth;
}

Model Mosaic() {
    Model squares;
    const Color colors[] = {kTeal, kWhite, kPeach, kMint};
    for (int i = 0; i < 16; i++) {
        float x = 0.16f * (float(i % 4) - 1.5f), y = 0.16f * (float(i / 4) - 1.5f);
        squares.Box({x, y, 0}, {0.15f, 0.15f, 0.03f}, colors[(i * 7 + i / 4) % 4], 0.01f);
    }
    return squares;
}
}  // namespace

void AddSurgeryScreen(SceneObject& set, Vector3 table, SurgeryPoint& point) {
    SceneObject& drape = SceneObject::Make("Drape", &set, table + Vector3(0, 0.12f, 0.28f));
    auto& view = drape.Add<ModelView>(Cloth(0.55f));
    view.AddBlendShape(Cloth(0.12f));  // folded
    view.SetBlendShape(0, 100);
    drape.SetLocalScale(0);
    point.SurgeryDrape = drape;

    SceneObject& blur = SceneObject::Make("Blur", &set, table + Vector3(0, 0.98f, -0.1f));
    blur.Add<ModelView>(Mosaic()).tint.a = 0.85f;
    blur.SetLocalEuler({90, 0, 0});
    blur.Hide();
    point.blurSprite = blur;

    SceneObject& cubes = SceneObject::Make("Cubes", &set, table + Vector3(0.22f, -0.75f, -0.3f));
    const Color colors[] = {kCoral, kWhite, kMint};
    for (int i = 0; i < kCubes; i++) {
        Model cube;
        cube.Box({0, 0, 0}, Vector3(0.13f), colors[i % 3], 0.02f);
        SceneObject::Make("Cube", &cubes, {0, 1.82f, 0}).Add<ModelView>(std::move(cube));
    }
    cubes.Hide();
    point.cubeParent = cubes;
}
