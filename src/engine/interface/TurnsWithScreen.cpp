#include "engine/interface/TurnsWithScreen.h"

#include "engine/interface/Screen.h"

void TurnsWithScreen::Set(const Spot& whenUpright, const Spot& whenLying, float lyingWidth) {
    upright = whenUpright, lying = whenLying, narrowest = lyingWidth;
    shown = -1;
    Arrange();
}

void TurnsWithScreen::Arrange() {
    int wanted = Screen::IsPortrait() || Screen::Size().x < narrowest ? 0 : 1;
    if (shown == wanted) return;
    shown = wanted;
    const Spot& spot = wanted == 0 ? upright : lying;
    Rect().Anchor(spot.anchor).size = spot.size;
    Rect().SetPlace(spot.place);
    if (Layout* layout = Object().Get<Layout>()) {
        layout->kind = spot.kind;
        layout->Arrange();
    }
}
