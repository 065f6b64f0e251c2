// A window onto content that is larger than itself. A flick keeps it rolling; at the ends it springs back.
// Where the content stands is all there is to know: a tween may move it just as well, best while the view is
// off.
#pragma once
#include "engine/Event.h"
#include "engine/interface/Widget.h"

class ScrollView final : public Widget {
public:
    Event<float> onScroll;      // the new offset; by the player's hand or a flick
    bool isHorizontal = false;  // else it scrolls up and down

    // The rectangle that moves. Give it its size, or a Layout that does.
    OwnRef<UiRect> content;

    // How far it is scrolled, in units: 0 shows the beginning.
    float Offset() const;
    void SetOffset(float units);
    float MostOffset() const;
    // Brings a child of the content into the middle, if it can.
    void Reveal(UiRect& child);

    void Drag(Vector2 step);
    void Release() { isDragged = false; }
    bool Catch();  // stops it under a thumb; false when it didn't roll
    void Turn(float wheelSteps) { speed -= wheelSteps * 900; }
    bool Wants(Vector2 way, float from) const;

    void Draw(Painter& painter, Vector2 size) override;
    bool ClipsChildren() const override { return true; }
    bool CatchesTouch() const override { return true; }
    void OnHidden() override { speed = 0, isDragged = false, fastPictures = 0; }

private:
    void MoveTo(float offset);
    void Roll(float seconds);

    float speed = 0;    // units a second
    float dragged = 0;  // since the last frame
    bool isDragged = false;
    float shownOffset = 0;
    int fastPictures = 0;  // in a row, in which it moved by itself
};
// With its content, which hangs on the upper left corner.
ScrollView& MakeScrollView(const char* name, SceneObject* parent, Vector2 size, bool isHorizontal = false);
