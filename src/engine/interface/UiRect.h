// A rectangle of the interface. It hangs on its parent's by anchors, so one layout fits every window.
//
// The object's local position is the way from the parent's pivot to its own, y up as in the world; so tweens
// and flights between widgets need nothing of their own. Until the rectangle is first fitted, it counts from
// the anchor, and moves along whenever the anchor does.
#pragma once
#include "engine/Component.h"

class UiRect final : public Component {
public:
    // Shares of the parent's size; (0, 0) is its lower left corner. Apart, they stretch the rectangle.
    Vector2 anchorLow{0.5f}, anchorHigh{0.5f};
    Vector2 pivot{0.5f};    // the point of the rectangle that is placed, and that it turns and grows around
    Vector2 size{100};      // added to what lies between the anchors
    float alpha = 1;        // of the object and all below it
    float grey = 0;         // 1: no colour left
    bool isFree = false;    // a layout leaves it where it is
    bool isRaised = false;  // drawn over its siblings, wherever it stands among them
    float pop = 1;          // grows or shrinks the picture only, for short effects

    UiRect& Anchor(Vector2 both) { return Anchor(both, both); }
    UiRect& Anchor(Vector2 low, Vector2 high);
    UiRect& Pivot(Vector2 newPivot) { return pivot = newPivot, *this; }
    UiRect& Fill(Vector2 margin = {0, 0});  // covers the parent but for a margin

    Vector2 Size() const;
    Vector2 Center() const { return (Vector2(0.5f) - pivot) * Size(); }  // from the pivot
    // The pivot's way from the anchor.
    Vector2 Place();
    void SetPlace(Vector2 place);

    // Where it shows, in units of Screen (y down).
    Vector2 ScreenCenter() const;
    Vector2 ScreenSize() const;

    // Follows its anchor. The interface calls it before it draws or looks for what was tapped.
    void Fit();
    void OnShown() override { Fit(); }

private:
    UiRect* Above() const;
    Vector2 AnchorPoint() const;

    Vector2 anchorPoint{0};
    int parentId = 0;
    bool isFitted = false;
};

// Makes an object with a rectangle: `place` counts from the anchor, y up.
class SceneObject;
SceneObject& MakeRect(const char* name, SceneObject* parent, Vector2 size, Vector2 place = {0, 0},
                      Vector2 anchor = {0.5f, 0.5f});
