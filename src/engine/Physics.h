// Overlap zones: who stands where. There are no forces.
#pragma once
#include <vector>

#include "engine/Component.h"
#include "engine/SceneObject.h"

// What a layer number means. Handlers test the layer of who comes, the engine doesn't.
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

// A zone that reports who enters, stays and leaves, or with `isSolid` a wall for movers. Both objects of a
// pair hear it; where nothing on the collider's object listens, the nearest listening ancestor does.
class Collider final : public Component {
public:
    enum class Form { Box, Sphere, Capsule };  // a capsule stands upright

    Form form = Form::Box;
    Vector3 center{0}, size{1};  // a box; local values, scaled with the object
    float radius = 0.5f, height = 2;
    bool isSolid = false;
    bool isBody = false;  // moves about: of every pair one must, so pads never test each other

    int Layer() const { return Object().Layer(); }
    const std::string& Name() const { return Object().Name(); }
    const std::string& Tag() const { return Object().Tag(); }

    static Collider& AddBox(SceneObject& object, Vector3 size, Vector3 center = {0, 0.5f, 0});
    static Collider& AddSphere(SceneObject& object, float radius, Vector3 center = {0, 0.5f, 0});

    void OnShown() override;
    void OnHidden() override;
};

class Physics {
public:
    static Physics& Get();
    // One step: all leaves first, then enters, then stays.
    void Step();
    void LayerChanged(SceneObject& object);  // counts as off and on again
    void Forget();                           // everything, for a fresh world
};
