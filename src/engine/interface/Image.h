// A panel or an icon. `fillAmount` shows a share of it, for bars and clocks.
#pragma once
#include <string>

#include "engine/interface/Widget.h"

class Image : public Widget {
public:
    enum class Fill { Whole, Horizontal };

    std::string icon;  // by name, see Icons; none: a panel
    Color color;       // multiplies all that it shows
    Paint paint{Color{}};
    float radius = 0;  // of a panel's corners
    Fill fill = Fill::Whole;
    float fillAmount = 1;
    bool catchesTouch = false;

    // ---- What makes a panel look like a thing
    float shadow = 0;  // softness
    float lip = 0;     // its thickness, seen from above
    Color lipColor{};
    float gloss = 0;  // 0 to 1
    float tail = 0;   // points down from its lower edge, at what it speaks of

    void Draw(Painter& painter, Vector2 size) override;
    bool CatchesTouch() const override { return catchesTouch; }

private:
    void DrawPanel(Painter& painter, Vector2 size) const;
};
