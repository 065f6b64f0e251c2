// Overlap zones: who stands where. There are no forces.
#pragma once
#include <string>
#include <vector>

#include "engine/Component.h"
#include "engine/FloorIndex.h"
#include "engine/SceneObject.h"
#include "engine/UprightShape.h"

// The meaning of the layer numbers. Handlers test the layer of who comes, the engine doesn't.
namespace Layer {
enum : int {
    Default = 0,
    Player = 3,  // the player's body: pads, desk, stations, doors, drop points
    Interface = 5,
    Destination = 6,     // the flag at the end of a walk
    Money = 7,           // can be picked up
    Reset = 8,           // puts the player back
    Pickup = 9,          // the player's reach for money
    MoneyInFlight = 16,  // touches nothing
    DoorOpener = 18,
    Disinfection = 22,
    SwingDoor = 23,
    CabinIndicator = 24,
    Work = 25,        // the player's reach for surgery points and room objects
    FloorStage = 26,  // named by its number
    Count = 32,
};
}

// The form of a zone, in local values: it turns and grows with its object. It may change at any time; what
// stands still follows within a few steps.
struct ZoneForm {
    enum class Form : uint8_t { Box, Sphere, Capsule };  // a capsule stands upright

    Form form = Form::Box;
    bool isSolid = false;          // a wall for movers and walkers instead of a zone
    bool isBody = false;           // moves about: of every pair one must, so pads never test each other
    bool letsWalkersPass = false;  // a wall for movers alone
    Vector3 center{0}, size{1};    // size: of a box
    float radius = 0.5f, height = 2;
};

// A zone that reports who enters, stays and leaves, or with `isSolid` a wall. Both objects of a pair hear it;
// where nothing on the collider's object listens, the nearest listening ancestor does.
//
// A zone that is hidden or switched off tells nobody: the pair is forgotten. Shown again over somebody, it
// rings anew, even on the same spot and between two steps.
class Collider final : public Component, public ZoneForm {
public:
    Collider() = default;
    Collider(const Collider& other) : Component(other), ZoneForm(other) {}  // a zone once it is shown

    int Layer() const { return Object().Layer(); }
    const std::string& Name() const { return Object().Name(); }
    const std::string& Tag() const { return Object().Tag(); }
    UprightShape Shape() const;  // where it is now, in the world

    static Collider& AddBox(SceneObject& object, Vector3 size, Vector3 center = {0, 0.5f, 0});
    static Collider& AddSphere(SceneObject& object, float radius, Vector3 center = {0, 0.5f, 0});
    // Stands on its object's foot.
    static Collider& AddCapsule(SceneObject& object, float radius, float height);

    void OnShown() override;
    void OnHidden() override;

private:
    friend class Physics;
    int place = -1;  // in the table of what is shown
};

// Zones, walls and picking. Of two walkers nobody hears: one of two bodies must be the player's.
class Physics {
public:
    static Physics& Get();

    // The first thing along the ray that hears taps, itself or through an ancestor; none if there is none.
    Collider* FindTappable(Vector3 origin, Vector3 direction) const;
    bool Tap(Vector3 origin, Vector3 direction);  // and tells it

    // Where a standing circle ends up when walls push it out. Feet and head say which walls matter.
    Vector3 PushOutOfWalls(Vector3 position, float radius, float feet, float head);
    bool IsInWall(Vector3 position, float radius, float feet, float head);  // one would push it
    // The highest solid top under a point that is no higher than `highest`; the ground lies at 0.
    float FloorBelow(Vector3 position, float highest);

    // For the debug view: all that is shown, with its name and form.
    struct ShownZone {
        const Collider* collider;
        UprightShape shape;
    };
    std::vector<ShownZone> ShownZones() const;

    // ---- For the engine
    void Step();      // all leaves first, then enters, then stays
    void AdmitNew();  // so that walls and ways count what was shown since the last step
    void LayerChanged(SceneObject& object);  // counts as off and on again
    void ZoneMoved(SceneObject& object);
    void Forget();  // everything, for a fresh world

private:
    friend class Collider;
    struct Touch {
        int place;
        uint32_t serial;
    };
    enum class Role : uint8_t { Unknown, Idle, Pad, Body, Wall };  // idle: on a layer that meets nobody
    struct Zone {
        Collider* collider = nullptr;  // none: the place is free
        uint32_t serial = 0;           // grows with every activation: an old pair never fits a new one
        uint32_t moves = 0;
        uint32_t seen = 0, touched = 0;  // marks of the search that met it last
        int layer = 0;
        Role role = Role::Unknown;
        bool hasMoved = false;
        ZoneForm form;
        UprightShape shape;
        std::vector<Touch> touching;  // of a body: since its last step
    };
    struct Meeting {
        Touch zone, body;
    };

    bool PushOnce(Vector3& position, float radius, float feet, float head);  // by each wall; none: false
    void Join(Collider& collider);
    void Leave(Collider& collider);
    void Settle(int place);
    void Unsettle(int place);
    void FollowChanges();
    void FollowBody(int place);
    void FollowForms();
    void Resettle(int place);
    void Meet(int place);
    void Compare(Zone& body, Touch self);
    void Tell(const std::vector<Meeting>& meetings, void (Component::*call)(Collider&));
    static void TellOne(Collider& collider, void (Component::*call)(Collider&), Collider& other);
    static SceneObject* FindListener(SceneObject& object, uint16_t call);
    bool IsSame(Touch touch) const { return zones[size_t(touch.place)].serial == touch.serial; }

    std::vector<Zone> zones;
    std::vector<int> unused, bodies, joining;
    std::vector<Ref<SceneObject>> moved;  // zones and walls, since the last step
    FloorIndex pads, walls;
    std::vector<int> found;
    std::vector<Meeting> leaves, enters, stays;
    uint32_t lastSerial = 0, search = 0;
    size_t turn = 0;  // whose forms are looked at in this step
    uint32_t changes = 0, changesSeen = 0;  // of what stands: while nothing changes, who rests is not asked
};
