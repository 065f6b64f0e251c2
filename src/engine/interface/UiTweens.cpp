#include "engine/interface/UiTweens.h"

namespace {
// Starts from the value that holds when its turn comes.
template <class Owner, class Value, class Read, class Write>
Tween Change(Owner& owner, Value goal, double seconds, Read read, Write write) {
    return Tweens::Get().Start(owner, seconds,
                               [&owner, from = Value{}, goal, read, write](const TweenMoment& now) mutable {
                                   if (now.isFirst) from = read(owner);
                                   write(owner, Between(from, goal, now.share));
                               });
}
}  // namespace

Tween FadeTo(UiRect& rect, float alpha, double seconds) {
    return Change(
        rect, alpha, seconds, [](UiRect& of) { return of.alpha; },
        [](UiRect& of, float now) { of.alpha = now; });
}

Tween ColorTo(Image& image, Color color, double seconds) {
    return Change(
        image, color, seconds, [](Image& of) { return of.color; },
        [](Image& of, Color now) { of.color = now; });
}

Tween ColorTo(Label& label, Color color, double seconds) {
    return Change(
        label, color, seconds, [](Label& of) { return of.style.color; },
        [](Label& of, Color now) { of.style.color = now; });
}

Tween FillTo(Image& image, float share, double seconds) {
    return Change(
        image, share, seconds, [](Image& of) { return of.fillAmount; },
        [](Image& of, float now) { of.fillAmount = now; });
}
