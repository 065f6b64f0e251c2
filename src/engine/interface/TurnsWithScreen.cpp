#include "engine/interface/TurnsWithScreen.h"

#include "engine/interface/Screen.h"

void TurnsWithScreen::Set(const Spot& upright, const Spot& lying, const std::optional<Spot>& squarish) {
    spots = {upright, lying, squarish.value_or(Spot{})}, hasThird = squarish.has_value();
    shown = -1;
    Arrange();
}

void TurnsWithScreen::Arrange() {
    int wanted = hasThird && Screen::IsSquarish() ? 2 : Screen::IsPortrait() ? 0 : 1;
    if (shown == wanted) return;
    shown = wanted;
    const Spot& spot = spots[size_t(wanted)];
    Rect().Anchor(spot.anchor).size = spot.size;
    Rect().SetPlace(spot.place);
    if (Layout* layout = Object().Get<Layout>()) {
        layout->kind = spot.kind;
        layout->Arrange();
    }
}
