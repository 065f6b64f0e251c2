#include "mechanics/guests/Detour.h"

#include "engine/Navigation.h"
#include "engine/SceneObject.h"

void Detour::OnShown() {
    closed = UprightShape::Round(Object().Position() + kUp, radius);
    Navigation::Get().Block(closed);
}

void Detour::OnHidden() { Navigation::Get().Unblock(closed); }
