#include "engine/interface/UiTweens.h"

Tween FadeTo(UiRect& rect, float alpha, double seconds) {
    return TweenField(rect, rect.alpha, alpha, seconds);
}

Tween ColorTo(Image& image, Color color, double seconds) {
    return TweenField(image, image.color, color, seconds);
}

Tween ColorTo(Label& label, Color color, double seconds) {
    return TweenField(label, label.style.color, color, seconds);
}

Tween FillTo(Image& image, float share, double seconds) {
    return TweenField(image, image.fillAmount, share, seconds);
}
