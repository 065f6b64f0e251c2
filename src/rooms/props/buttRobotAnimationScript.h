// The robot that kneads. Each pat makes what it pats swing.
#pragma once
#include "floor/Patient.h"

class buttRobotAnimationScript : public Component {
public:
    Ref<Patient> lastPatient;

    void leftBootyWaveAnim() { Pat(); }
    void rightBootyWaveAnim() { Pat(); }

    // How far something of this size swings; 1 is as large as it gets.
    static float Peak(float size) {
        if (size == 0) return 0.4f;
        return size == 1 ? 0.7f : std::min(size * 1.4f, 1.0f);
    }

private:
    void Pat() {
        if (!lastPatient) return;
        float size = lastPatient->Look().body.behind;
        auto swell = [who = lastPatient](float value) {
            if (who) who->Look().body.behind = value;
        };
        constexpr double kSeconds = 0.15;
        Sequence(*this)
            .Append(TweenValue(*this, size, Peak(size), kSeconds, swell).With(Ease::OutBack))
            .Append(TweenValue(*this, Peak(size), size, kSeconds, swell).With(Ease::OutBack));
    }
};
