#include "economy/StarAnimation.h"

#include "engine/Random.h"
#include "engine/Tween.h"

static double Pace() { return Random::decoration.Range(1.0f, 1.5f); }

void StarAnimation::OnShown() {
    Object().SetLocalScale(0);
    Come();
}
void StarAnimation::OnHidden() { KillTweens(Object()); }

void StarAnimation::Come() {
    ScaleTo(Object(), 1, Pace()).With(Ease::InOutBounce).Then([this] { Go(); });
}
void StarAnimation::Go() {
    ScaleTo(Object(), 0, Pace()).With(Ease::Linear).Then([this] { Come(); });
}
