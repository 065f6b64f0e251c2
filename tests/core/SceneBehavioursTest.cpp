#include "Stage.h"
#include "core/behaviours/ButtonBackgroundManager.h"
#include "core/behaviours/CheckObjectForDisable.h"
#include "core/behaviours/ColliderEnableAfterTime.h"
#include "core/behaviours/DoRotateAndInfiltration.h"
#include "core/behaviours/DoorHitCollider.h"
#include "core/behaviours/ExitState.h"
#include "core/behaviours/FollowTransform.h"
#include "core/behaviours/OpenWhenCollide.h"
#include "core/behaviours/PositionLock.h"
#include "core/behaviours/ScaleAfterTime.h"
#include "core/behaviours/ScaleUpTween.h"
#include "core/behaviours/SetLocalSimulationSpace.h"
#include "core/behaviours/SidePanelScaler.h"
#include "core/behaviours/UIButtonHolder.h"
#include "sdk/ScriptedPhone.h"

namespace {
SceneObject& PutZone(const char* name, int layer, Vector3 place) {
    SceneObject& object = SceneObject::Make(name, nullptr, place);
    object.SetLayer(layer);
    Collider::AddSphere(object, 0.5f).isBody = true;
    return object;
}
}  // namespace

TEST_CASE_FIXTURE(Stage, "only the player opens what opens for the player") {
    SceneObject &lamp = Put("Lamp"), &sign = Put("Sign");
    lamp.Hide();
    SceneObject& zone = Put("Zone");
    Collider::AddSphere(zone, 1);
    auto& opener = zone.Add<OpenWhenCollide>();
    opener.opens = {lamp}, opener.closes = {sign};

    PutZone("Patient", Layer::Disinfection, {0, 0, 0});
    Wait(0.1);
    CHECK_FALSE(lamp.IsShown());
    SceneObject& player = PutZone("Player", Layer::Player, {0, 0, 0});
    Wait(0.1);
    CHECK(lamp.IsShown());
    CHECK_FALSE(sign.IsShown());
    player.SetPosition({9, 0, 0});
    Wait(0.1);
    CHECK_FALSE(lamp.IsShown());
    CHECK(sign.IsShown());
}

TEST_CASE_FIXTURE(Stage, "a swing door gives way once a push, and shakes the hand once a second") {
    ScriptedPhone phone;
    Put("Vibration").Add<MervikVibration>();
    SceneObject& door = Put("Door");
    auto& hit = door.Add<DoorHitCollider>();
    hit.animator = door.Add<Animator>();
    SceneObject& cart = PutZone("Cart", Layer::SwingDoor, {9, 0, 0});
    Collider& body = *cart.Get<Collider>();
    int pushes = 0;
    for (double pause : {0.1, 0.4, 0.7}) {
        hit.OnZoneEnter(body);
        pushes += hit.animator->Flag("push");
        hit.animator->SetFlag("push", false);
        Wait(pause);
    }
    CHECK(pushes == 2);  // at 0 and 0.5 s
    CHECK(bool(phone.calls == std::vector<ScriptedPhone::Call>{{"shockPhoneTime", {int64_t(60)}}}));
    CHECK(hit.animator->LayerWeight(1) == 0);
}

TEST_CASE_FIXTURE(Stage, "buttons share the background that fits their number") {
    auto& manager = Put("Manager").Add<ButtonBackgroundManager>();
    Image* images[5];
    for (Image*& image : images) image = &Put("Image").Add<Image>();
    manager.Button1Bg = images[0], manager.Button2Bg = images[1], manager.Button3Bg = images[2];
    manager.DoubleButtonBg = images[3], manager.TripleButtonBg = images[4];
    struct {
        bool shown[3];
        int lit;  // none: -1
    } cases[] = {{{1, 1, 1}, 4}, {{1, 0, 1}, 3}, {{0, 1, 0}, 1}, {{0, 0, 0}, -1}};
    for (auto& c : cases) {
        for (int i = 0; i < 3; i++) images[i]->Object().SetActive(c.shown[i]);
        Frame();
        for (int i = 0; i < 5; i++) CHECK(images[i]->IsOn() == (i == c.lit));
    }
}

TEST_CASE_FIXTURE(Stage, "the side sheet is as high as its buttons") {
    auto& scaler = Put("Scaler").Add<SidePanelScaler>();
    SceneObject& buttons = Put("Buttons");
    scaler.childControlPanel = buttons;
    scaler.backgroundRect = Put("Sheet").Add<UiRect>();
    for (int i = 0; i < 6; i++) Put("Button", &buttons);
    buttons.Child(0)->SetLocalScale(0);
    Frame();
    CHECK(scaler.backgroundRect->size.y == 1040);
    buttons.Child(0)->SetLocalScale(1);  // too many: it stays
    Frame();
    CHECK(scaler.backgroundRect->size.y == 1040);
    for (int i = 0; i < 4; i++) buttons.Child(i)->Hide();
    Frame();
    CHECK(scaler.backgroundRect->size.y == 396);
}

TEST_CASE_FIXTURE(Stage, "weights decide what a clip leads to, shortly before its end") {
    AnimatorController::Add({"Visitor", {{"idle", 1}, {"yawn", 1}, {"wave", 1}}});
    SceneObject& visitor = Put("Visitor");
    auto& animator = visitor.Add<Animator>();
    animator.SetController("Visitor");
    auto& exit = visitor.Add<ExitState>();
    exit.state = "idle", exit.m_StateNames = {"idle", "yawn", "wave"}, exit.animationWeight = {0, 0, 5};
    Wait(0.85);
    CHECK(animator.Clip() == "idle");
    Wait(0.1);
    CHECK(animator.Clip() == "wave");
    CHECK(exit.fadeAnim);
    Wait(1.1);
    CHECK_FALSE(exit.fadeAnim);
}

TEST_CASE_FIXTURE(Stage, "followers go with whom they follow, and growing happens once") {
    SceneObject &leader = Put("Leader"), &marker = Put("Marker");
    marker.Add<FollowTransform>().followPoint = leader;
    marker.Add<ScaleUpTween>();
    CHECK(marker.LocalScale().x == 0);
    Wait(0.5);
    CHECK(marker.Position().y == 2);
    marker.Hide(), marker.Show();
    CHECK(marker.LocalScale().x == 1);
    Ref<SceneObject> gone = marker;
    leader.Destroy();
    Wait(0.1);
    CHECK_FALSE(gone);
}

TEST_CASE_FIXTURE(Stage, "a floating prize turns, and lies as before when it is hidden") {
    SceneObject& prize = Put("Prize");
    prize.SetPosition({1, 2, 3});
    prize.Add<DoRotateAndInfiltration>();
    Wait(1);  // half of the way up and down, a whole round
    CHECK(prize.Position().y == doctest::Approx(3).epsilon(0.02));
    Wait(0.25);
    CHECK(std::abs(prize.Forward().x) == doctest::Approx(1).epsilon(0.02));
    prize.Hide();
    CHECK(prize.Position() == Vector3(1, 2, 3));
    CHECK(prize.Forward().z == doctest::Approx(1));
}

TEST_CASE_FIXTURE(Stage, "a frame shows only around something, and a stand-in only for somebody") {
    SceneObject &frame = Put("Frame"), &button = Put("Button", &frame), &standIn = Put("Stand-in");
    Image& image = frame.Add<Image>();
    frame.Add<Quillon::Utility::UIButtonHolder>();
    standIn.Add<CheckObjectForDisable>().objectForCheck = button;
    for (bool isThere : {false, true}) {
        standIn.Hide();
        button.SetActive(isThere);
        standIn.Show();
        Frame();
        CHECK(image.IsOn() == isThere);
        CHECK(standIn.IsShown() == !isThere);
    }
}

TEST_CASE_FIXTURE(Stage, "what was thrown down can be picked up once it lies") {
    SceneObject &thing = Put("Thing"), &zone = Put("Zone", &thing);
    zone.Hide();
    thing.Add<ColliderEnableAfterTime>().colliderList = {zone};
    thing.Add<ScaleAfterTime>();
    Frame();
    CHECK(thing.LocalScale().x == 0);
    Wait(0.9);
    CHECK(thing.LocalScale().x == 1);
    CHECK_FALSE(zone.IsShown());
    Wait(0.2);
    CHECK(zone.IsShown());
}

TEST_CASE_FIXTURE(Stage, "an effect before the camera goes with it") {
    SceneObject &tripod = Put("Tripod"), &snow = Put("Snow"), &flake = Put("Flake");
    tripod.Add<VirtualCamera>();
    Put("Camera").Add<CameraBrain>();
    snow.SetPosition({0, 0, 5});
    snow.Add<SetLocalSimulationSpace>();
    snow.Add<PositionLock>().lockObject = flake;
    tripod.SetPosition({3, 0, 0});
    Wait(0.1);
    CHECK(snow.Position() == Vector3(3, 0, 5));
    CHECK(flake.Position() == Vector3(3, 0, 5));
}
