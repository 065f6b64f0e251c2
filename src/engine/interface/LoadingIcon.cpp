#include "engine/interface/LoadingIcon.h"

namespace {
class WordsBesideIcon final : public Widget {
public:
    explicit WordsBesideIcon(const Kit::ButtonParts& button) : button(button) {}

    void Arrange() override {
        constexpr float kGap = 10;
        const UiRect& icon = button.icon.Rect();
        bool hasPicture = IsSeen(button.icon.Object()) || (circle && IsSeen(*circle));
        UiRect& words = button.label.Rect();
        Vector2 place(hasPicture ? (icon.size.x + kGap) / 2 : 0, words.Place().y);
        if (words.Place() != place) words.SetPlace(place);
        if (circle) circle->Get<UiRect>()->SetPlace(button.icon.Rect().Place());
    }

    Ref<SceneObject> circle;

private:
    // Stores that don't want to see the icon take its size away.
    static bool IsSeen(const SceneObject& object) {
        return object.IsActiveSelf() && object.LocalScale().x > 0;
    }

    Kit::ButtonParts button;
};
}  // namespace

Ring& AddLoadingCircle(const Kit::ButtonParts& button) {
    Ring& circle = Kit::AddWaitingCircle(button.Object(), "Waiting", button.icon.Rect().size.x * 0.9f,
                                         button.icon.Rect().Place());
    circle.Object().Hide();
    CenterWithoutIcon(button);
    button.Object().Get<WordsBesideIcon>()->circle = circle.Object();
    return circle;
}

void CenterWithoutIcon(const Kit::ButtonParts& button) {
    if (!button.Object().Get<WordsBesideIcon>()) button.Object().Add<WordsBesideIcon>(button);
}
