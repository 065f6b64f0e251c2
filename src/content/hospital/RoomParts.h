// Measures that all rooms share, and small behaviours of the things in them.
#pragma once
#include <vector>

#include "engine/Animator.h"
#include "engine/SceneObject.h"

inline constexpr float kDoorWidth = 1.7f;
inline constexpr float kFacingSouth = 180;  // towards the camera; who lies down so has the head in the north

// Rooms are planned with their door in the east. With a door in the west all stands the other way round.
inline Vector3 InRoom(Vector3 planned, bool isMirrored) {
    return {isMirrored ? -planned.x : planned.x, planned.y, planned.z};
}

// What stood here before is hidden while this is shown: the bare walls of a room that wasn't bought yet, or
// the furniture of a lower level.
class TakesPlaceOf final : public Component {
public:
    explicit TakesPlaceOf(std::vector<Ref<SceneObject>> others) : others(std::move(others)) {}
    std::vector<Ref<SceneObject>> others;

    void OnShown() override { ShowOthers(false); }
    void OnHidden() override { ShowOthers(true); }

private:
    void ShowOthers(bool shown) {
        for (Ref<SceneObject> other : others)
            if (other) other->SetActive(shown);
    }
};

// A leaf that swings on its hinges when the door's animator says "opened".
class DoorHinge final : public Component {
public:
    DoorHinge(Animator& animator, float openDegrees) : animator(animator), openDegrees(openDegrees) {}

    static const char* Controller();
    void OnCreated() override;

private:
    Ref<Animator> animator;
    float openDegrees;
};

// A leaf that glides aside instead.
class DoorSlide final : public Component {
public:
    DoorSlide(Animator& animator, Vector3 way) : animator(animator), way(way) {}

    void OnCreated() override;

private:
    Ref<Animator> animator;
    Vector3 way;
};

// Trembles and hums while its animator says "operation".
class RunningMachine final : public Component {
public:
    static const char* Controller();
    void OnCreated() override;
    void OnFrame() override;

private:
    Ref<Animator> animator;
    Vector3 place{0};
};

// Draws itself to when its animator says "close". The model's second shape is the open one.
class BedCurtain final : public Component {
public:
    static const char* Controller();
    void OnCreated() override;
};
