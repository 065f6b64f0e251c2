#include "engine/drawing/Drawable.h"

namespace {

std::vector<Drawable*>& Shown() {
    static auto& shown = *new std::vector<Drawable*>;  // outlives the world, which leaves it at its end
    return shown;
}

}  // namespace

std::span<Drawable* const> Drawable::AllShown() { return Shown(); }

void Drawable::OnShown() {
    place = Shown().size();
    Shown().push_back(this);
}

void Drawable::OnHidden() {
    auto& shown = Shown();
    shown[place] = shown.back();
    shown[place]->place = place;
    shown.pop_back();
}
