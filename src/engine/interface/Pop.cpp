#include "engine/interface/Pop.h"

#include "engine/Clock.h"
#include "engine/Easing.h"
#include "engine/interface/Layout.h"

namespace {
constexpr float kGrowSeconds = 0.28f, kShrinkSeconds = 0.12f;
}  // namespace

void Pop::OnShown() {
    since = Clock::Get().RealSeconds();
    isClosing = false;
}

void Pop::OnHidden() { Rect().pop = Rect().alpha = 1; }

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

void FitScreen::Arrange() {
    SceneObject* card = Object().Child(0);
    UiRect* inner = card ? card->Get<UiRect>() : nullptr;
    if (!inner) return;
    if (Layout* layout = card->Get<Layout>()) layout->Arrange();  // its size depends on what it holds
    Vector2 share = Rect().Size() / (inner->Size() + margin * 2.0f);
    float scale = std::min({1.0f, share.x, share.y});
    if (Object().LocalScale().x != scale) Object().SetLocalScale(Vector3(scale));
}
