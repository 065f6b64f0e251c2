/*
 * Shows how full a ring is through two angles on its material, written at once or approached by a
 * tween. Each tween is keyed by the sprite's shared material, which is how a later kill finds it.
 */
#include "services/ExtensionMethods.h"

#include <algorithm>
#include <cmath>

namespace {
// A fill of 0.25 gives 360 - 90 = 270. Clamping keeps the angle within 0 to 360.
float HiddenAngle(float fillAmount) { return 360 - 360 * std::clamp(fillAmount, 0.0f, 1.0f); }

Tween MoveArc(FillSprite& sprite, const char* arc, float fillAmount, float duration) {
    Ref<Material> material = sprite.GetSharedMaterial().get();
    auto move = [material, arc, from = 0.0f, to = HiddenAngle(fillAmount)](const TweenMoment& now) mutable {
        if (!material) return;
        // Read at the tween's first moment, not when it is made, so the arc moves on from what the
        // material holds by then.
        if (now.isFirst) from = material->Value(arc);
        material->SetValue(arc, Between(from, to, now.share));
    };
    return Tweens::Get().Start(sprite, duration, move).KeyedBy(material.Get());
}
}  // namespace

void ExtensionMethods::SetFillAmount(FillSprite& sprite, float fillAmount) {
    sprite.OwnMaterial().SetValue("_Arc2", HiddenAngle(fillAmount));
}

void ExtensionMethods::SetFillAmountInverse(FillSprite& sprite, float fillAmount) {
    sprite.OwnMaterial().SetValue("_Arc1", HiddenAngle(fillAmount));
}

Tween ExtensionMethods::DOFillAmount(FillSprite& sprite, float fillAmount, float duration) {
    return MoveArc(sprite, "_Arc2", fillAmount, duration);
}

Tween ExtensionMethods::DOFillAmountInverse(FillSprite& sprite, float fillAmount, float duration) {
    return MoveArc(sprite, "_Arc1", fillAmount, duration);
}

void ExtensionMethods::DOKillFillAmount(FillSprite& sprite) {
    // Both arcs use this key, so tweens of either one are ended.
    KillTweens(static_cast<const void*>(sprite.GetSharedMaterial().get()));
}

int ExtensionMethods::MyRoundToInt(float value) {
    // 2.5 leaves 0.5 and becomes 3. A negative value leaves a negative rest and goes down: -1.2
    // becomes -2.
    return int(std::fmod(value, 1.0f) > 0.4f ? std::ceil(value) : std::floor(value));
}
