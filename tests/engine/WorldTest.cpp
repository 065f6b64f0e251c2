#include "Stage.h"
#include "engine/Tween.h"

namespace {
std::string diary;

struct Witness : Component {
    explicit Witness(std::string name = "w") : name(std::move(name)) {}
    std::string name;
    int worth = 0;

    void Note(const char* what) { diary += name + what + " "; }
    void OnCreated() override { Note("+"); }
    void OnShown() override { Note("shown"); }
    void OnHidden() override { Note("hidden"); }
    void OnStarted() override { Note("started"); }
    void OnDestroyed() override { Note("-"); }
};

struct Ticker : Witness {
    using Witness::Witness;
    void OnPhysicsStep() override { Note("step"); }
    void OnFrame() override { Note("frame"); }
    void OnAfterFrame() override { Note("after"); }
    Routine NoteNextFrame() {
        co_await NextFrame();
        Note("routine");
    }
};

struct First : Witness {
    static constexpr int kOrder = -10;
    using Witness::Witness;
};
}  // namespace

TEST_CASE("a hidden thing is created when it is first shown, before anybody hears of it") {
    Stage stage;
    diary.clear();
    SceneObject& room = stage.Put("Room");
    room.Hide();
    SceneObject& bed = stage.Put("Bed", &room);
    bed.Add<Witness>("bed");
    SceneObject& lamp = stage.Put("Lamp", &room);
    lamp.Add<Witness>("lamp").SetOn(false);
    stage.Put("Manager", &room).Add<First>("manager");
    CHECK(diary == "");

    room.Show();
    CHECK(diary == "manager+ bed+ lamp+ managershown bedshown ");
    diary.clear();
    stage.Frame();
    CHECK(diary == "managerstarted bedstarted ");
    diary.clear();
    room.Hide();
    room.Show();
    stage.Frame();
    CHECK(diary == "bedhidden managerhidden managershown bedshown ");
}

TEST_CASE("a frame runs in its order") {
    Stage stage;
    SceneObject& thing = stage.Put("Thing");
    auto& ticker = thing.Add<Ticker>("");
    stage.Frame();
    diary.clear();
    ticker.CallLater(0, [] { diary += "call "; });
    ticker.CallLaterReal(0, [] { diary += "outside "; });
    Countdown(ticker, 0).Then([] { diary += "tween "; });
    ticker.Run(ticker.NoteNextFrame());
    stage.Wait(1.0 / 60);
    CHECK(diary == "outside step frame tween routine call after ");
}

TEST_CASE("time in the background doesn't count, whoever measured the first frame after it") {
    Stage stage;
    const Clock& clock = Clock::Get();
    World::Get().Pause(true);
    World::Get().Frame(20);
    CHECK(clock.RealSeconds() == 0);
    World::Get().Pause(false);
    World::Get().Frame(40);
    CHECK(clock.RealSeconds() <= 0.1);
    World::Get().Frame(2);  // a slow one
    CHECK(clock.RealSeconds() > 2);
}

TEST_CASE("what leaves a room as it is hidden takes nobody's turn") {
    struct Runaway : Component {
        void OnHidden() override { Object().SetParent(nullptr); }
    };
    Stage stage;
    SceneObject& room = stage.Put("Room");
    SceneObject& note = stage.Put("Note", &room);
    note.Add<Runaway>();
    SceneObject& bed = stage.Put("Bed", &room);
    room.Hide();
    CHECK(note.IsShown());
    CHECK_FALSE(bed.IsShown());
}

TEST_CASE("what was removed reads as none, but keeps its plain fields") {
    Stage stage;
    SceneObject& pad = stage.Put("Pad");
    auto& witness = pad.Add<Witness>("pad");
    witness.worth = 7;
    Ref<Witness> kept = witness;
    Ref<SceneObject> object = pad;
    witness.Remove();
    CHECK(kept);
    stage.Frame();
    CHECK_FALSE(kept);
    CHECK(kept.Remains()->worth == 7);
    CHECK(pad.Get<Witness>() == nullptr);
    CHECK(object);
    pad.Destroy();
    stage.Frame();
    CHECK_FALSE(object);
    CHECK(World::Get().Find("Pad") == nullptr);

    World::Get().Restart();  // the memory is free now, and a stranger may get the same place
    stage.Put("Other").Add<Witness>();
    CHECK(kept.Remains() == nullptr);
}

TEST_CASE("a thing that changes hands keeps its place in the world") {
    Stage stage;
    SceneObject& shelf = stage.Put("Shelf");
    shelf.SetPosition({5, 1, 2});
    shelf.SetEuler({0, 90, 0});
    shelf.SetLocalScale(2);
    SceneObject& tube = stage.Put("Tube");
    tube.SetPosition({1, 2, 3});
    tube.SetParent(&shelf);
    CHECK(SamePlace(tube.Position(), {1, 2, 3}));
    CHECK(tube.Scale().x == doctest::Approx(1));
    tube.SetParent(nullptr, false);
    CHECK(SamePlace(tube.Position(), tube.LocalPosition()));
}

TEST_CASE("a copy points at its own parts") {
    struct Lid : Component {};
    struct Box : Component {
        OwnRef<Lid> lid, foreign;
        std::vector<OwnRef<Lid>> spares;
        int worth = 0;
    };
    Stage stage;
    SceneObject& box = stage.Put("Box");
    auto& original = box.Add<Box>();
    original.worth = 3;
    original.lid = stage.Put("Lid", &box).Add<Lid>();
    original.spares = {original.lid, original.lid};
    original.foreign = stage.Put("Other").Add<Lid>();
    Box& copy = *box.Clone().Get<Box>();
    CHECK(copy.worth == 3);
    CHECK(copy.lid->Object().Parent() == &copy.Object());
    CHECK(copy.spares == std::vector<OwnRef<Lid>>{copy.lid, copy.lid});
    CHECK(copy.foreign == original.foreign);
}

TEST_CASE("calls go on while their host is hidden and end with it") {
    struct Host : Component {
        int calls = 0;
    };
    Stage stage;
    SceneObject& object = stage.Put("Host");
    auto& host = object.Add<Host>();
    host.CallEvery(0.5, 0.5, [&host] { host.calls++; });
    CallId once = host.CallLater(0.1, [&host] { host.calls += 100; });
    host.CancelCall(once);
    object.Hide();
    stage.Wait(1.6);
    CHECK(host.calls == 3);
    object.Destroy();
    stage.Wait(1);
    CHECK(host.calls == 3);
}

TEST_CASE("a loaded scene takes the place of the old one, survivors stay") {
    Stage stage;
    World& world = World::Get();
    world.AddRecipe({7, "Ward", [] { SceneObject::Make("Bed").Add<Witness>("bed"); }});
    world.KeepAcrossScenes(stage.Put("Radio"));
    stage.Put("Old");
    diary.clear();
    auto loading = world.Load("Ward");
    CHECK(diary == "");
    stage.Wait(0.2);
    CHECK(loading->progress == 1);
    CHECK(world.ActiveScene().index == 7);
    CHECK(diary == "bed+ bedshown bedstarted ");
    CHECK(world.Find("Radio"));
    CHECK_FALSE(world.Find("Old"));
}
