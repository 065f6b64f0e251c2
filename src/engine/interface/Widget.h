// Something of the interface that shows or can be touched. It fills the rectangle of its object.
#pragma once
#include "engine/SceneObject.h"
#include "engine/interface/Painter.h"
#include "engine/interface/UiRect.h"

class Widget : public Component {
public:
    UiRect& Rect() const { return Object().Need<UiRect>(); }

    // Around (0, 0), y down; `size` is the rectangle's.
    virtual void Draw(Painter& painter, Vector2 size) {}
    virtual bool ClipsChildren() const { return false; }
    // Before it is drawn or touched: puts its children in their places.
    virtual void Arrange() {}

    // ---- Touch. The topmost widget that catches a touch passes it to the nearest one, from itself upwards,
    // that takes it.
    virtual bool CatchesTouch() const { return false; }
    virtual bool TakesTouch() const { return false; }
    // The world behind it can still be tapped.
    virtual bool LetsTapsThrough() const { return false; }
    // It moves with the finger itself, so no list around it may scroll instead.
    virtual bool HoldsDrag() const { return false; }
    virtual void OnTouchDown(Vector2 screen) {}
    virtual void OnTouchMove(Vector2 screen) {}
    virtual void OnTouchUp(Vector2 screen, bool isInside) {}
};
