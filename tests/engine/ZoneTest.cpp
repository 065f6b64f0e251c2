#include "Stage.h"
#include "engine/Physics.h"

namespace {
std::string diary;

struct Listener : Component {
    void Note(const char* what, Collider& other) { diary += Object().Name() + what + other.Name() + " "; }
    void OnZoneEnter(Collider& other) override { Note("+", other); }
    void OnZoneStay(Collider& other) override { Note("=", other); }
    void OnZoneLeave(Collider& other) override { Note("-", other); }
};

struct Floor : Stage {
    Floor() { diary.clear(); }
    static SceneObject& Pad(std::string name, Vector3 position, SceneObject* parent = nullptr) {
        SceneObject& pad = SceneObject::Make(std::move(name), parent, position);
        Collider::AddBox(pad, {1, 1, 1});
        pad.Add<Listener>();
        return pad;
    }
    static SceneObject& Walker(std::string name, Vector3 position, int layer = Layer::Player) {
        SceneObject& walker = SceneObject::Make(std::move(name), nullptr, position);
        walker.SetLayer(layer);
        Collider::AddCapsule(walker, 0.25f, 1.8f).isBody = true;
        walker.Add<Listener>();
        return walker;
    }
    // Everything heard during one physics step.
    static std::string Step() {
        diary.clear();
        World::Get().Frame(Clock::Get().PhysicsStepSeconds());
        return diary;
    }
};
}  // namespace

TEST_CASE("both hear who enters, stays and leaves: leaves come first and stays last") {
    Floor floor;
    floor.Pad("A", {0, 0, 0});
    floor.Pad("B", {1, 0, 0});
    floor.Pad("C", {2, 0, 0});
    SceneObject& player = floor.Walker("P", {0.5f, 0, 0});
    CHECK(floor.Step() == "A+P P+A B+P P+B ");
    CHECK(floor.Step() == "A=P P=A B=P P=B ");
    player.SetPosition({1.5f, 0, 0});
    CHECK(floor.Step() == "A-P P-A C+P P+C B=P P=B ");
    player.SetPosition({9, 0, 0});
    floor.Step();
    CHECK(floor.Step() == "");
}

TEST_CASE("a pad that a step shows at the player's feet rings in that step") {
    struct Opener : Component {
        Ref<SceneObject> pad;
        void OnPhysicsStep() override { pad->Show(); }
    };
    Floor floor;
    SceneObject& pad = floor.Put("Pad");
    pad.Hide();
    Collider::AddBox(pad, {1, 1, 1});
    pad.Add<Listener>();
    floor.Walker("P", {0, 0, 0});
    floor.Put("Opener").Add<Opener>().pad = pad;
    CHECK(floor.Step() == "Pad+P P+Pad ");
    CHECK(floor.Step() == "Pad=P P=Pad ");
}

TEST_CASE("where nobody listens on the zone itself, the nearest listening ancestor does") {
    Floor floor;
    SceneObject& room = floor.Pad("Room", {50, 0, 0});
    SceneObject& pad = floor.Pad("Pad", {-50, 0, 0}, &room);
    SceneObject& point = floor.Put("PaymentPoint", &pad);
    Collider::AddBox(point, {1, 1, 1});
    SceneObject& player = floor.Walker("P", {0, 0, 0});
    pad.Get<Collider>()->SetOn(false);
    CHECK(floor.Step() == "Pad+P P+PaymentPoint ");
    // A listener that is switched off is deaf, but no ancestor hears in its place.
    pad.Get<Listener>()->SetOn(false);
    CHECK(floor.Step() == "P=PaymentPoint ");
    player.SetLayer(Layer::MoneyInFlight);
    CHECK(floor.Step() == "");
}

TEST_CASE("what is hidden, removed or switched off leaves silently and rings again when it is back") {
    Floor floor;
    SceneObject& room = floor.Put("Room");
    SceneObject& pad = floor.Pad("A", {}, &room);
    SceneObject& player = floor.Walker("P", {});
    struct {
        const char* story;
        void (*off)(SceneObject& pad, SceneObject& player);
        void (*on)(SceneObject& pad, SceneObject& player);
    } cases[] = {
        {"the pad is hidden", [](auto& pad, auto&) { pad.Hide(); }, [](auto& pad, auto&) { pad.Show(); }},
        {"its room is hidden", [](auto& pad, auto&) { pad.Parent()->Hide(); },
         [](auto& pad, auto&) { pad.Parent()->Show(); }},
        {"its collider is off", [](auto& pad, auto&) { pad.template Get<Collider>()->SetOn(false); },
         [](auto& pad, auto&) { pad.template Get<Collider>()->SetOn(true); }},
        {"the player is hidden", [](auto&, auto& player) { player.Hide(); },
         [](auto&, auto& player) { player.Show(); }},
        {"the pad's layer changes", [](auto& pad, auto&) { pad.SetLayer(Layer::MoneyInFlight); },
         [](auto& pad, auto&) { pad.SetLayer(Layer::Default); }},
    };
    floor.Step();
    for (auto& c : cases) {
        CAPTURE(c.story);
        CHECK(floor.Step() == "A=P P=A ");
        c.off(pad, player);
        CHECK(floor.Step() == "");
        c.on(pad, player);
        CHECK(floor.Step() == "A+P P+A ");
        c.off(pad, player);  // both between two steps, on the spot
        c.on(pad, player);
        CHECK(floor.Step() == "A+P P+A ");
    }
    pad.Destroy();
    floor.Step();
    CHECK(floor.Step() == "");
}

TEST_CASE("a copy that is still hidden takes nothing from its original") {
    Floor floor;
    SceneObject& pad = floor.Pad("A", {});
    floor.Walker("P", {});
    floor.Step();
    SceneObject& shelf = floor.Put("Shelf");
    shelf.Hide();
    pad.Clone(&shelf).SetLayer(Layer::Money);
    CHECK(floor.Step() == "A=P P=A ");
}

TEST_CASE("a body that becomes a wall holds nobody up") {
    Floor floor;
    SceneObject& cart = floor.Walker("Cart", {9, 0, 0}, Layer::DoorOpener);
    SceneObject& player = floor.Walker("P", {9, 0, 9});
    floor.Pad("A", {});
    floor.Step();
    cart.Get<Collider>()->isSolid = true;
    player.SetPosition({});
    CHECK(floor.Step() == "A+P P+A ");
}

TEST_CASE("a note that lands at the player's feet is picked up") {
    Floor floor;
    SceneObject& note = floor.Put("20");
    Collider::AddBox(note, {0.6f, 0.1f, 0.3f}, {});
    note.SetLayer(Layer::MoneyInFlight);
    floor.Walker("Pickup", {}, Layer::Pickup);
    CHECK(floor.Step() == "");
    note.SetLayer(Layer::Money);
    CHECK(floor.Step() == "Pickup+20 ");
}

TEST_CASE("who hears of a meeting may end it for the others") {
    struct Closing : Component {
        void OnZoneEnter(Collider&) override { Object().Hide(); }
    };
    Floor floor;
    SceneObject& pad = floor.Put("A");
    Collider::AddBox(pad, {1, 1, 1});
    pad.Add<Closing>();
    floor.Walker("P", {});
    CHECK(floor.Step() == "");
    CHECK(floor.Step() == "");
}

TEST_CASE("zones turn and grow with their object and change in play") {
    struct {
        const char* story;
        void (*change)(SceneObject& pad);
        Vector3 player;
        bool isInside;
    } cases[] = {
        {"beside a long box", [](auto&) {}, {0, 0, 1.4f}, false},
        {"it turns towards the player", [](auto& pad) { pad.SetEuler({0, 90, 0}); }, {0, 0, 1.4f}, true},
        {"the corner of a turned box is empty",
         [](auto& pad) { pad.SetEuler({0, 45, 0}); },
         {1.2f, 0, 1.2f},
         false},
        {"it points away from the left", [](auto& pad) { pad.SetEuler({0, 45, 0}); }, {0.9f, 0, -0.9f}, true},
        {"grown", [](auto& pad) { pad.SetLocalScale(5); }, {0, 0, 1.4f}, true},
        {"resized", [](auto& pad) { pad.template Get<Collider>()->size.z = 3; }, {0, 0, 1.4f}, true},
        {"now a ball",
         [](auto& pad) { pad.template Get<Collider>()->form = Collider::Form::Sphere; },
         {0, 0, 0.7f},
         true},
        {"the player is above it", [](auto&) {}, {0, 1.5f, 0}, false},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Floor floor;
        SceneObject& pad = floor.Pad("A", {});
        pad.Get<Collider>()->size = {3, 1, 0.6f};
        SceneObject& player = floor.Walker("P", {20, 0, 0});
        floor.Step();
        c.change(pad);
        player.SetPosition(c.player);
        std::string heard;
        for (int step = 0; step < 4; step++) heard += floor.Step();  // new forms have their turn
        CHECK((heard != "") == c.isInside);
    }
}

TEST_CASE("a tap goes to the nearest thing that hears taps") {
    struct Bell : Component {
        void OnTap() override { diary += Object().Name(); }
    };
    Floor floor;
    floor.Pad("Deaf", {0, 0, -3});
    SceneObject& desk = floor.Put("Desk");
    desk.Add<Bell>();
    Collider::AddSphere(floor.Put("Button", &desk), 0.5f);
    SceneObject& shelf = floor.Put("Shelf");
    shelf.SetPosition({0, 0, 3});
    shelf.Add<Bell>();
    Collider::AddBox(shelf, {1, 1, 1});
    struct {
        Vector3 from, towards;
        const char* hears;
    } cases[] = {
        {{0, 0.5f, -9}, {0, 0, 1}, "Desk"}, {{0, 0.5f, 9}, {0, 0, -1}, "Shelf"},
        {{0, 9, 3}, {0, -1, 0}, "Shelf"},   {{0, 9, -9}, {0, -1, 1}, "Desk"},
        {{2, 0.5f, -9}, {0, 0, 1}, ""},
    };
    for (auto& c : cases) {
        diary.clear();
        CHECK(Physics::Get().Tap(c.from, c.towards) == (*c.hears != 0));
        CHECK(diary == c.hears);
    }
}
