// Where a tree of widgets is shown: over the picture, or in the world above a place.
#pragma once
#include "engine/Event.h"
#include "engine/drawing/CameraView.h"
#include "engine/interface/Widget.h"

// Where a point of the world is in the picture; none when it lies behind the camera.
struct ScreenPoint {
    Vector2 place{0};
    float unitsPerMetre = 0;
    bool IsSeen() const { return unitsPerMetre > 0; }
};
ScreenPoint ToScreen(const CameraView& camera, Vector3 world);

class Canvas final : public Widget {
public:
    int order = 0;           // the higher lies in front
    bool isCurtain = false;  // nothing behind it is drawn or touched
    bool isInWorld = false;  // follows its object's place in the scene and shrinks with the distance
    bool isOnFloor = false;  // of the world: people walk below it, but what is higher hides it
    float metresPerUnit = 0.0125f;
    float leastScale = 0.85f;  // far away it stays readable

    // The camera that world canvases are seen by; set before each frame's drawing.
    static inline PerRun<CameraView> camera;

    // The outermost canvas that holds the object.
    static Canvas* Of(const SceneObject& object);

    Vector2 ToScreen(Vector3 world) const;  // a widget's world position, as its SceneObject tells it
    Vector3 FromScreen(Vector2 screen) const;
    float ScreenScale() const;  // 0 when it lies behind the camera
    Vector2 ScreenOrigin() const;

    void Arrange() override;
    void OnCreated() override { Arrange(); }
    void OnShown() override;
    void OnHidden() override;
};

// Keeps widgets clear of notches and round corners. Put everything below it but what dims the scene.
class SafeArea final : public Widget {
public:
    void Arrange() override;
    void OnCreated() override { Arrange(); }
};

// A canvas over the picture, with its safe area: the returned object is the safe area.
SceneObject& MakeCanvas(const char* name, int order, SceneObject* parent = nullptr);
// A canvas of its own above a place in the world.
SceneObject& MakeWorldCanvas(const char* name, SceneObject* parent, Vector3 localPosition);

// The line of sight through a point of the picture.
struct SightRay {
    Vector3 origin, direction;
};
SightRay RayThrough(const CameraView& camera, Vector2 screen);
