#include "engine/interface/Pop.h"

#include "engine/Clock.h"
#include "engine/Easing.h"

namespace {
constexpr float kGrowSeconds = 0.28f, kShrinkSeconds = 0.12f;
}  // namespace

void Pop::OnShown() {
    since = Clock::Get().RealSeconds();
    isClosing = false;
}

void Pop::OnHidden() { Rect().pop = Rect().alpha = 1; }

void Pop::Open(SceneObject& whole) const {
    if (isClosing) whole.Hide();
    whole.Show();
}

void Pop::Close(SceneObject& whole) {
    if (isClosing) return;
    isClosing = true;
    since = Clock::Get().RealSeconds();
    Ref<SceneObject> gone = whole;
    CallLaterReal(kShrinkSeconds, [this, gone] {
        if (isClosing && gone) gone->Hide();
    });
}

void Pop::Arrange() {
    float seconds = float(Clock::Get().RealSeconds() - since);
    float share = std::min(1.0f, seconds / (isClosing ? kShrinkSeconds : kGrowSeconds));
    Rect().pop = isClosing ? 1 - 0.3f * share : 0.55f + 0.45f * Eased(Ease::OutBack, share);
    Rect().alpha = isClosing ? 1 - share : std::min(1.0f, 0.2f + share * 2.5f);
}
