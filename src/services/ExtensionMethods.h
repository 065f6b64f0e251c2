#pragma once
#include "engine/Tween.h"
#include "engine/drawing/FillSprite.h"

// How far a ring is filled, 0 to 1, and a way to round that is kind to the player.
class ExtensionMethods {
public:
    // At once, on the sprite's own material.
    static void SetFillAmount(FillSprite& sprite, float fillAmount);
    static void SetFillAmountInverse(FillSprite& sprite, float fillAmount);

    // Over time, on the material that the sprite has now: sprites that share it fill together.
    static Tween DOFillAmount(FillSprite& sprite, float fillAmount, float duration);
    static Tween DOFillAmountInverse(FillSprite& sprite, float fillAmount, float duration);
    static void DOKillFillAmount(FillSprite& sprite);

    // Up when more than 0.4 is left over, else down.
    static int MyRoundToInt(float value);
};
