#include "people/HeldThing.h"

void HeldThing::OnAfterFrame() {
    if (!figure || Object().LocalScale().x <= 0) return;
    Object().SetPosition(Vector3(figure->Places().rightHand[3]));
    Object().SetRotation(figure->Object().Rotation());
}
