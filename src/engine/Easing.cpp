#include "engine/Easing.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace {
constexpr float kPi = std::numbers::pi_v<float>;

enum class Family { Sine, Quad, Cubic, Quart, Expo, Circ, Back, Bounce };

float BounceIn(float ratio) {
    // Four arcs, each lower and shorter than the one before, seen from the end.
    float left = 1 - ratio;
    for (auto [until, middle, low] :
         {std::array{1 / 2.75f, 0.f, 0.f}, std::array{2 / 2.75f, 1.5f / 2.75f, 0.75f},
          std::array{2.5f / 2.75f, 2.25f / 2.75f, 0.9375f}}) {
        if (left < until) return 1 - (7.5625f * (left - middle) * (left - middle) + low);
    }
    float x = left - 2.625f / 2.75f;
    return 1 - (7.5625f * x * x + 0.984375f);
}

// How each family sets off; coming to rest is the same, run backwards.
float SetOff(Family family, float t, float overshoot) {
    switch (family) {
        case Family::Sine:
            return 1 - std::cos(t * kPi / 2);
        case Family::Quad:
            return t * t;
        case Family::Cubic:
            return t * t * t;
        case Family::Quart:
            return t * t * t * t;
        case Family::Expo:
            return std::exp2(10 * (t - 1));
        case Family::Circ:
            return 1 - std::sqrt(std::max(0.f, 1 - t * t));
        case Family::Back:
            return t * t * ((overshoot + 1) * t - overshoot);
        case Family::Bounce:
            return BounceIn(t);
    }
    return t;
}
}  // namespace

float Eased(Ease ease, float ratio, float overshoot) {
    if (ratio <= 0) return 0;
    if (ratio >= 1) return 1;
    if (ease == Ease::Linear) return ratio;
    int number = int(ease) - 1;
    Family family = Family(number / 3);
    switch (number % 3) {
        case 0:
            return SetOff(family, ratio, overshoot);
        case 1:
            return 1 - SetOff(family, 1 - ratio, overshoot);
        default:
            overshoot *= 1.525f;  // each half covers half the way, and should swing as far
            return ratio < 0.5f ? SetOff(family, ratio * 2, overshoot) / 2
                                : 1 - SetOff(family, 2 - ratio * 2, overshoot) / 2;
    }
}

Curve::Curve(std::vector<Point> drawn) : points(std::move(drawn)) {
    auto steepness = [this](size_t from, size_t to) {
        float time = points[to].time - points[from].time;
        return time > 0 ? (points[to].value - points[from].value) / time : 0;
    };
    for (size_t i = 0; i < points.size(); i++) {
        float smooth = steepness(i ? i - 1 : 0, std::min(i + 1, points.size() - 1));
        if (points[i].slopeIn == kSmooth) points[i].slopeIn = smooth;
        if (points[i].slopeOut == kSmooth) points[i].slopeOut = smooth;
    }
}

float Curve::At(float time) const {
    if (points.empty()) return 0;
    if (time <= points.front().time) return points.front().value;
    if (time >= points.back().time) return points.back().value;
    size_t next = 1;
    while (points[next].time <= time) next++;
    const Point &a = points[next - 1], &b = points[next];
    float length = b.time - a.time, t = (time - a.time) / length;
    float t2 = t * t, t3 = t2 * t;
    return (2 * t3 - 3 * t2 + 1) * a.value + (t3 - 2 * t2 + t) * length * a.slopeOut +
           (3 * t2 - 2 * t3) * b.value + (t3 - t2) * length * b.slopeIn;
}
