#include "engine/Stage.h"
#include "engine/drawing/CameraBrain.h"
#include "engine/interface/Button.h"
#include "engine/interface/Canvas.h"
#include "engine/interface/Screen.h"
#include "mechanics/progress/EdgePointer.h"
#include "services/InterstitialsAndBannerController.h"

namespace {
struct Street {
    Stage stage;
    SceneObject& player = Stage::Put("Player");
    CameraBrain& camera = MakeCamera();

    CameraBrain& MakeCamera() const {
        SceneObject& behind = Stage::Put("Follow camera");
        behind.SetEuler({54.764f, 0, 0});
        behind.Add<VirtualCamera>().follow = player;
        return Stage::Put("Main camera").Add<CameraBrain>();
    }
    static SceneObject& AddArrow(Vector3 place, bool invitesOnly = false) {
        SceneObject& arrow = Stage::Put("Arrow");
        arrow.SetPosition(place);
        SceneObject& pointer = SceneObject::Make("Pointer", &arrow);
        pointer.Add<EdgePointer>(invitesOnly);
        return pointer;
    }
    bool IsDrawn(const SceneObject& pointer) const {
        Vector2 place = camera.ToView(pointer.Position());
        return pointer.LocalScale().x > 0 && place.x > 0 && place.x < 1 && place.y > 0 && place.y < 1;
    }
};
}  // namespace

TEST_CASE_FIXTURE(Street, "a lesson's arrow stays on the screen, and one is enough") {
    SceneObject &near = AddArrow({1, 2, 1}), &far = AddArrow({0, 2, 60}), &farther = AddArrow({0, 2, 70});
    Stage::Wait(2);
    CHECK(glm::distance(near.Position(), Vector3(1, 2, 1)) < 0.01f);
    CHECK_FALSE(IsDrawn(far));

    near.Parent()->Hide();  // done, so the next one takes over
    Stage::Wait(2);
    CHECK(IsDrawn(far));
    CHECK_FALSE(IsDrawn(farther));

    player.SetPosition({0, 0, 68});
    Stage::Wait(2);
    CHECK(glm::distance(farther.Position(), Vector3(0, 2, 70)) < 0.01f);
    CHECK_FALSE(IsDrawn(far));
}

TEST_CASE_FIXTURE(Street, "the latest lesson goes first, and what can wait comes last") {
    SceneObject& doctor = AddArrow({2, 2, 1}, true);
    Stage::Wait(1);
    CHECK(IsDrawn(doctor));
    SceneObject& batteries = AddArrow({0, 2, 40});
    Stage::Wait(1);
    SceneObject& syringes = AddArrow({0, 2, -40});
    Stage::Wait(1);
    CHECK(IsDrawn(syringes));
    CHECK_FALSE(IsDrawn(batteries));
    CHECK_FALSE(IsDrawn(doctor));

    syringes.Parent()->Hide();
    Stage::Wait(1);
    CHECK(IsDrawn(batteries));
    batteries.Parent()->Hide();
    Stage::Wait(1);
    CHECK(IsDrawn(doctor));
}

TEST_CASE_FIXTURE(Street, "an invitation leads from afar for a while, and when the player asks for the way") {
    SceneObject& gate = AddArrow({0, 4, 60}, true);
    Stage::Wait(5);
    CHECK(IsDrawn(gate));
    Stage::Wait(20);
    CHECK_FALSE(IsDrawn(gate));
    EdgePointer::InviteAnew();
    Stage::Wait(5);
    CHECK(IsDrawn(gate));
    Stage::Wait(20);
    player.SetPosition({0, 0, 58});
    Stage::Wait(2);
    CHECK(IsDrawn(gate));
}

TEST_CASE_FIXTURE(Street, "no invitation leads away from an emergency, but a lesson goes on") {
    constexpr auto kWave = EInterstitialShowStatus::BlockedByEmergencyWave;
    SceneObject& ride = AddArrow({0, 4, 60}, true);
    InterstitialsAndBannerController::AddBlockage(kWave);
    Stage::Wait(1);
    CHECK_FALSE(IsDrawn(ride));
    SceneObject& kit = AddArrow({0, 4, 60});
    Stage::Wait(1);
    CHECK(IsDrawn(kit));
    kit.Parent()->Hide();
    InterstitialsAndBannerController::RemoveBlockage(kWave, EInterstitialLocation::NoInterstitialCall);
    Stage::Wait(1);
    CHECK(IsDrawn(ride));
}

TEST_CASE_FIXTURE(Street, "an arrow comes down to the floor where the purse would cover it") {
    constexpr float kPurse = 0.16f;  // of the screen, from above
    constexpr Vector3 kMiddle{0, 0.65f, 0}, kPlace{1, 1.5f, 6};
    Stage::Wait(1);
    REQUIRE(camera.ToView(kPlace + kMiddle).y < kPurse);
    SceneObject& pointer = AddArrow(kPlace);
    Stage::Wait(2);
    CHECK(camera.ToView(pointer.Position() + kMiddle).y > kPurse);
    CHECK(glm::distance(Flat(pointer.Position()), Flat(kPlace)) < 0.01f);
}

TEST_CASE_FIXTURE(Street, "at the edge the arrow keeps clear of buttons") {
    SceneObject& pointer = AddArrow({-60, 2, 0});
    Stage::Wait(2);
    float free = camera.ToView(pointer.Position()).x;
    SceneObject& canvas = MakeCanvas("Buttons", 0);
    SceneObject& gift = MakeRect("Gift", &canvas, {100, 900}, {70, 0}, {0, 0.5f});
    gift.Add<Button>();
    Stage::Wait(2);
    float clear = camera.ToView(pointer.Position()).x;
    CHECK(clear > free);
    CHECK(clear * Screen::Size().x > 120 + 75);
}

TEST_CASE_FIXTURE(Street, "an arrow that a board would hide leads there from beside it") {
    SceneObject& pointer = AddArrow({0, 0.4f, 4});
    Stage::Wait(2);
    Vector2 place = camera.ToView(pointer.Position());
    SceneObject& board = MakeRect("Board", &MakeCanvas("HUD", 0), {380, 152}, {}, {place.x, 1 - place.y});
    board.Get<UiRect>()->hidesFloor = true;
    Stage::Wait(2);
    CHECK(IsDrawn(pointer));
    CHECK((camera.ToView(pointer.Position()).y - place.y) * Screen::Size().y > 76);
}

TEST_CASE_FIXTURE(Street, "at the edge the arrow keeps clear of prices on the floor") {
    SceneObject& pointer = AddArrow({-60, 2, 0});
    Stage::Wait(2);
    Vector2 free = camera.ToView(pointer.Position());
    SceneObject& price = MakeWorldCanvas("Price", nullptr, Vector3(pointer.Position()));
    price.Get<Canvas>()->isOnFloor = true;
    price.Get<UiRect>()->size = {128, 124};
    Canvas::camera = camera.Pose();
    Stage::Wait(2);
    Vector2 clear = camera.ToView(pointer.Position());
    CHECK(clear.x > free.x);
    CHECK((clear.x - free.x) * Screen::Size().x > 64 * price.Get<Canvas>()->ScreenScale());
}
