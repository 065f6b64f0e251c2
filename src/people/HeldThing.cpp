#include "people/HeldThing.h"

void HeldThing::OnShown() {
    Drawable::OnShown();
    Follow();
}

void HeldThing::Follow() {
    if (!figure || Object().LocalScale().x <= 0) return;
    FigurePlaces places = figure->Places();
    const Matrix4& at = isWorn ? places.head : isLeft ? places.leftHand : places.rightHand;
    Object().SetPosition(at * Vector4(place, 1));
    Object().SetRotation(isWorn ? LookAlong(at[2], at[1]) : figure->Object().Rotation());
}
