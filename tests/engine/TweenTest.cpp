#include "Stage.h"
#include "engine/Tween.h"

namespace {
struct Teller : Component {
    std::string story;
    Color lamp{0, 0, 0};

    void Tell(std::string_view word) { story += std::string(word) + " "; }
    Routine WaitFor(Tween what) {
        co_await what;
        Tell(what.IsAlive() ? "too early" : "went on");
    }
};

const Vector3 kStart{1, 2, 3}, kPlace{0.1f, 0.7f, -3.3f};
}  // namespace

TEST_CASE("a movement ends exactly where it should, whatever the way") {
    struct {
        const char* story;
        Tween (*start)(SceneObject&);
    } cases[] = {
        {"slides", [](SceneObject& o) { return MoveTo(o, kPlace, 0.3); }},
        {"slides with a swing", [](SceneObject& o) { return MoveTo(o, kPlace, 0.3).With(Ease::OutBack); }},
        {"one axis each",
         [](SceneObject& o) {
             MoveTo(o, Axis::X, kPlace.x, 0.2), MoveTo(o, Axis::Y, kPlace.y, 0.3);
             return MoveTo(o, Axis::Z, kPlace.z, 0.4);
         }},
        {"hops", [](SceneObject& o) { return JumpTo(o, kPlace, 2, 3, 0.5); }},
        {"after a delay", [](SceneObject& o) { return MoveTo(o, kPlace, 0.1).After(0.2); }},
        {"at once after a delay", [](SceneObject& o) { return MoveTo(o, kPlace, 0).After(0.2); }},
        {"there, back and there",
         [](SceneObject& o) { return MoveTo(o, kPlace, 0.1).Loops(3, LoopKind::BackAndForth); }},
        {"while hidden", [](SceneObject& o) { return o.Hide(), MoveTo(o, kPlace, 0.3); }},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        SceneObject& note = stage.Put("note");
        note.SetPosition(kStart);
        Tween tween = c.start(note);
        stage.Wait(0.05);
        CHECK(tween.IsAlive());
        CHECK(note.Position() != kPlace);
        stage.Wait(0.6);
        CHECK_FALSE(tween.IsAlive());
        CHECK(note.Position() == kPlace);
    }
}

TEST_CASE("what comes back, comes back exactly") {
    struct {
        const char* story;
        Tween (*start)(SceneObject&);
    } cases[] = {
        {"punch", [](SceneObject& o) { return PunchScale(o, Vector3(0.3f), 0.4, 6, 0.5f); }},
        {"trembling", [](SceneObject& o) { return ShakePosition(o, 0.4, {.strength = {1, 1, 1}}); }},
        {"rocking", [](SceneObject& o) { return ShakeRotation(o, 0.4, {.strength = {0, 0, 20}}); }},
        {"pop", [](SceneObject& o) { return PopIn(o, 0.4); }},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        SceneObject& bubble = stage.Put("bubble");
        bubble.SetPosition(kStart), bubble.SetLocalScale(1.2f);
        Matrix4 before = bubble.WorldMatrix();
        c.start(bubble);
        stage.Wait(0.15);
        CHECK(bubble.WorldMatrix() != before);
        c.start(bubble);  // tapped again while it still moves
        stage.Wait(0.5);
        CHECK(bubble.WorldMatrix() == before);
    }
}

TEST_CASE("a turn goes the whole angle, or the shorter way") {
    Stage stage;
    SceneObject& wheel = stage.Put("wheel");
    LocalTurnBy(wheel, {0, 720, 0}, 2).With(Ease::Linear);
    stage.Wait(0.25);
    CHECK(wheel.Forward().x == doctest::Approx(1).epsilon(0.001));
    stage.Wait(0.5);
    CHECK(wheel.Forward().x == doctest::Approx(-1).epsilon(0.001));
    KillTweens(wheel);

    wheel.SetEuler({0, 350, 0});
    RotateTo(wheel, FromEuler({0, 10, 0}), 1).With(Ease::Linear);
    stage.Wait(0.5);
    CHECK(wheel.Forward().z == doctest::Approx(1).epsilon(0.001));
}

TEST_CASE("what a tween tells, and when") {
    struct {
        const char* name;
        void (*run)(Teller&, Stage&);
        const char* story;
    } cases[] = {
        {"the last value, the update, the end",
         [](Teller& t, Stage& stage) {
             TweenValue(t, 0, 7, 0.01, [&t](int value) {
                 t.Tell(std::to_string(value));
             }).OnUpdate([&t] {
                   t.Tell("update");
               }).Then([&t] { t.Tell("end"); });
             stage.Frame();
         },
         "7 update end "},
        {"no time to take: set within the call, told at the next step",
         [](Teller& t, Stage& stage) {
             TweenValue(t, 0, 7, 0, [&t](int value) { t.Tell(std::to_string(value)); }).Then([&t] {
                 t.Tell("end");
             });
             t.Tell("called");
             stage.Frame(), stage.Frame();
         },
         "7 called end "},
        {"a field, from what it is at its turn",
         [](Teller& t, Stage& stage) {
             TweenField(t, t.lamp, {1, 0, 0}, 1).With(Ease::Linear).After(0.5);
             t.lamp = {0, 1, 0};
             stage.Wait(1);
             t.Tell(t.lamp.r > 0.4f && t.lamp.g > 0.4f ? "between" : "elsewhere");
             stage.Wait(1);
             t.Tell(t.lamp == Color{1, 0, 0} ? "there" : "elsewhere");
         },
         "between there "},
        {"each round",
         [](Teller& t, Stage& stage) {
             Countdown(t, 0.1).Loops(3).OnLoop([&t] { t.Tell("round"); }).Then([&t] { t.Tell("end"); });
             stage.Wait(1);
         },
         "round round round end "},
        {"killed: nothing, and a routine that waits goes on",
         [](Teller& t, Stage& stage) {
             Tween tween = Countdown(t, 0.1).Then([&t] { t.Tell("end"); });
             t.Run(t.WaitFor(tween));
             tween.Kill();
             stage.Wait(1);
         },
         "went on "},
        {"a routine goes on in the frame of the end",
         [](Teller& t, Stage& stage) {
             t.Run(t.WaitFor(Countdown(t, 0.01).Then([&t] { t.Tell("end"); })));
             stage.Frame();
         },
         "end went on "},
        {"target removed: nothing",
         [](Teller& t, Stage& stage) {
             SceneObject& patient = stage.Put("patient");
             ScaleTo(patient, 2, 0.1).Then([&t] { t.Tell("end"); });
             patient.Destroy();
             stage.Wait(1);
         },
         ""},
        {"until hidden",
         [](Teller& t, Stage& stage) {
             Countdown(t, 0.1).UntilHidden().Then([&t] { t.Tell("with"); });
             Countdown(t, 0.1).Then([&t] { t.Tell("without"); });
             t.Object().Hide();
             stage.Wait(1);
         },
         "without "},
        {"hidden and shown again in between",
         [](Teller& t, Stage& stage) {
             Countdown(t, 0.1).UntilHidden().Then([&t] { t.Tell("before"); });
             t.Object().Hide(), t.Object().Show();
             Countdown(t, 0.1).UntilHidden().Then([&t] { t.Tell("after"); });
             stage.Wait(1);
         },
         "after "},
        {"paused time doesn't count",
         [](Teller& t, Stage& stage) {
             Tween tween = Countdown(t, 0.5).Paused().Then([&t] { t.Tell("end"); });
             stage.Wait(1);
             tween.Play();
             stage.Wait(0.4);
             t.Tell("nearly");
             stage.Wait(0.2);
         },
         "nearly end "},
        {"killed by key, from within its own update",
         [](Teller& t, Stage& stage) {
             static const int material = 0;
             Countdown(t, 0.1).KeyedBy(&material).OnUpdate([&t] {
                 t.Tell("update");
                 KillTweens(&material);
             });
             stage.Wait(1);
         },
         "update "},
        {"a callback that starts the same again at once doesn't hold up the frame",
         [](Teller& t, Stage& stage) {
             Countdown(t, 0).Then([&t] {
                 t.Tell("first");
                 Countdown(t, 0).Then([&t] { t.Tell("second"); });
             });
             stage.Frame();
             t.Tell("frame");
             stage.Frame();
         },
         "first frame second "},
    };
    for (auto& c : cases) {
        CAPTURE(c.name);
        Stage stage;
        Teller& teller = stage.Put("teller").Add<Teller>();
        c.run(teller, stage);
        CHECK(teller.story == c.story);
        KillTweens(teller);
        stage.Frame();
        CHECK(Tweens::Get().Count() == 0);
    }
}

TEST_CASE("a sequence plays its parts in turn") {
    Stage stage;
    SceneObject& lid = stage.Put("lid");
    Teller& t = lid.Add<Teller>();
    int rounds = 0;
    Tween sequence = Sequence(lid)
                         .Append(MoveTo(lid, Axis::Y, 1, 0.2).Then([&t] { t.Tell("up"); }))
                         .Join(ScaleTo(lid, 2, 0.1).Then([&t] { t.Tell("big"); }))
                         .Wait(0.1)
                         .Call([&t] { t.Tell("top"); })
                         .Append(MoveTo(lid, Axis::Y, 0, 0))
                         .Append(MoveTo(lid, Axis::X, 5, 0.2).After(0.1))
                         .Loops(2)
                         .OnLoop([&] { rounds++; })
                         .Then([&t] { t.Tell("end"); });
    CHECK(lid.Position() == Vector3(0));
    stage.Wait(0.25);
    CHECK(t.story == "big up ");
    CHECK(lid.Position().y == 1);
    stage.Wait(0.1);
    CHECK(t.story == "big up top ");
    CHECK(lid.Position() == Vector3(0));
    stage.Wait(0.3);
    CHECK(rounds == 1);
    stage.Wait(0.6);
    CHECK(t.story == "big up top big up top end ");
    CHECK(lid.Position() == Vector3(5, 0, 0));
    CHECK_FALSE(sequence.IsAlive());

    Sequence(lid).Append(MoveTo(lid, Axis::Y, 1, 0.2)).Append(MoveTo(lid, Axis::Y, 9, 0.2));
    stage.Wait(0.1);
    KillTweens(lid);
    stage.Wait(1);
    CHECK(lid.Position().y < 1);
    CHECK(Tweens::Get().Count() == 0);
}

TEST_CASE("a bubble pops in and out, and keeps its size") {
    Stage stage;
    SceneObject& bubble = stage.Put("bubble");
    bubble.SetLocalScale(1.5f);
    PopOut(bubble, 0.2);
    stage.Wait(0.1);
    CHECK(bubble.IsShown());
    PopIn(bubble, 0.2);  // wanted again before it was gone
    CHECK(bubble.TimesHidden() == 0);
    CHECK(bubble.LocalScale() == Vector3(0));
    stage.Wait(0.3);
    CHECK(bubble.IsShown());
    CHECK(bubble.LocalScale() == Vector3(1.5f));
    PopOut(bubble, 0.2);
    stage.Wait(0.3);
    CHECK_FALSE(bubble.IsShown());
    CHECK(bubble.LocalScale() == Vector3(1.5f));
}

TEST_CASE("easings set off and arrive") {
    for (int ease = 0; ease <= int(Ease::InOutBounce); ease++) {
        CAPTURE(ease);
        CHECK(Eased(Ease(ease), 0) == 0);
        CHECK(Eased(Ease(ease), 1) == 1);
        // No jumps, not even where two pieces meet.
        for (float t = 0; t < 0.9995f; t += 0.0005f)
            CHECK(std::abs(Eased(Ease(ease), t + 0.0005f) - Eased(Ease(ease), t)) < 0.035f);
    }
    CHECK(Eased(Ease::OutQuad, 0.5f) == doctest::Approx(0.75));
    CHECK(Eased(Ease::InOutSine, 0.5f) == doctest::Approx(0.5));
    CHECK(Eased(Ease::OutBack, 0.6f) > 1);
    CHECK(Eased(Ease::OutBack, 0.6f, 3) > Eased(Ease::OutBack, 0.6f));
    CHECK(Eased(Ease::OutBounce, 1 / 2.75f) == doctest::Approx(1).epsilon(0.001));

    Curve curve{{0, 0, 0, 0}, {0.5f, 2}, {1, 1, 0, 0}};
    CHECK(curve.At(-1) == 0);
    CHECK(curve.At(0.5f) == doctest::Approx(2));
    CHECK(curve.At(2) == 1);
}
