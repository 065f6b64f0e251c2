#include "content/interface/MovementHint.h"

#include "content/interface/HudView.h"
#include "engine/Clock.h"
#include "engine/interface/Icons.h"

namespace {
class MovementHint final : public Widget {
public:
    explicit MovementHint(Joystick& joystick) : joystick(joystick) {}

    void OnShown() override { joystick->hasArrows = false; }  // one drawing of how to move is enough
    void OnHidden() override {
        if (joystick) joystick->hasArrows = true;
    }

    void Draw(Painter& painter, Vector2) override {
        constexpr int kDots = 140;
        constexpr double kRound = 2.6;  // seconds
        painter.Push({.at = joystick->RestingPlace() - Rect().ScreenCenter()});
        for (auto [width, color] : {std::pair{26.0f, Color::Hex(0x2F6BE6)}, {16.0f, Color::Hex(0xFFFFFF)}})
            for (int dot = 0; dot < kDots; dot++) painter.Disc(OnEight(float(dot) / kDots), width, color);
        Vector2 finger = OnEight(float(std::fmod(Clock::Get().RealSeconds(), kRound) / kRound));
        painter.Disc(finger, 34, {0xFFD84A, 0xF5A623, 4, 0xFFFFFF});
        DrawIcon(painter, "hand", finger + kFingertip, 120);
        painter.Pop();
    }

private:
    static constexpr Vector2 kFingertip{8, 58};  // from the icon's middle

    // Around the middle, from 0 to 1.
    static Vector2 OnEight(float share) {
        constexpr float kHalfWidth = 118;  // from the screen's edge to the joystick
        float turn = share * glm::two_pi<float>(), side = std::cos(turn), up = std::sin(turn);
        return Vector2(side, side * up * 1.1f) * (kHalfWidth / (1 + up * up));
    }

    Ref<Joystick> joystick;
};
}  // namespace

SceneObject& AddMovementHint(const HudView& hud) {
    SceneObject& hint = MakeRect("Movement hint", &hud.canvas, {10, 10});
    hint.Add<MovementHint>(hud.joystick);
    hint.Hide();
    return hint;
}
