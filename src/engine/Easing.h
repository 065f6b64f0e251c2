// How a movement gathers and loses speed.
#pragma once
#include <cstdint>
#include <initializer_list>
#include <vector>

enum class Ease : uint8_t {
    Linear,
    // clang-format off
    InSine,   OutSine,   InOutSine,
    InQuad,   OutQuad,   InOutQuad,
    InCubic,  OutCubic,  InOutCubic,
    InQuart,  OutQuart,  InOutQuart,
    InExpo,   OutExpo,   InOutExpo,
    InCirc,   OutCirc,   InOutCirc,
    InBack,   OutBack,   InOutBack,  // swing past the start, the end or both by the overshoot
    InBounce, OutBounce, InOutBounce,
    // clang-format on
};

inline constexpr float kOvershoot = 1.70158f;  // a tenth of the way too far

// The share of the way that is done when so much of the time is over; 0 gives 0 and 1 gives 1, exactly.
float Eased(Ease ease, float ratio, float overshoot = kOvershoot);

// A curve that a designer drew: smooth through its points, level before the first and after the last.
class Curve {
public:
    struct Point {
        float time, value;
        float slopeIn = kSmooth, slopeOut = kSmooth;
    };
    static constexpr float kSmooth = 1e30f;  // no own slope: as steep as the neighbours suggest

    Curve(std::initializer_list<Point> points) : Curve(std::vector<Point>(points)) {}
    explicit Curve(std::vector<Point> points);
    float At(float time) const;
    float Length() const { return points.empty() ? 0 : points.back().time; }

private:
    std::vector<Point> points;
};

// An easing with its settings, or a curve in its place. The curve must live as long as what follows it.
struct Easing {
    Ease ease = Ease::OutQuad;
    float overshoot = kOvershoot;
    const Curve* curve = nullptr;

    float operator()(float ratio) const { return curve ? curve->At(ratio) : Eased(ease, ratio, overshoot); }
};
