#include "Stage.h"
#include "services/ExtensionMethods.h"

TEST_CASE("rounding goes up from 0.4 on") {
    struct {
        float value;
        int whole;
    } cases[] = {{5, 5},     {4.5f, 5},   {10.4f, 10}, {3.4f, 4}, {2.41f, 3},
                 {2.39f, 2}, {-1.3f, -2}, {2.4f, 3},   {1.4f, 1}};
    for (auto& c : cases) {
        CAPTURE(c.value);
        CHECK(ExtensionMethods::MyRoundToInt(c.value) == c.whole);
    }
}

TEST_CASE("a ring fills at once or over time") {
    Stage stage;
    auto& ring = Stage::Put("Ring").Add<FillSprite>();
    auto& twin = Stage::Put("Twin").Add<FillSprite>();
    twin.SetSharedMaterial(ring.GetSharedMaterial());

    ExtensionMethods::DOFillAmount(ring, 1, 0.5f);
    Stage::Wait(0.6);
    CHECK(twin.GetSharedMaterial()->Value("_Arc2") == 0);  // they fill together

    struct {
        float fill, angle;
    } cases[] = {{1.5f, 0}, {-0.2f, 360}, {0.25f, 270}};
    for (auto& c : cases) {
        ExtensionMethods::SetFillAmount(ring, c.fill);
        CHECK(ring.GetSharedMaterial()->Value("_Arc2") == c.angle);
    }
    CHECK(twin.GetSharedMaterial()->Value("_Arc2") == 0);  // until one has a material of its own

    ExtensionMethods::SetFillAmountInverse(ring, 0.25f);
    CHECK(ring.GetSharedMaterial()->Value("_Arc1") == 270);
    Tween filling = ExtensionMethods::DOFillAmountInverse(ring, 1, 1);
    Stage::Wait(0.1);
    ExtensionMethods::DOKillFillAmount(ring);
    CHECK_FALSE(filling.IsAlive());
    CHECK(ring.GetSharedMaterial()->Value("_Arc1") > 0);
}
