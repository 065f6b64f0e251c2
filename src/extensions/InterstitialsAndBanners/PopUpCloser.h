// A touch beside a pop-up closes it. The player stands still as long as it is open.
#pragma once
#include "engine/SceneObject.h"

class UiRect;

namespace Quillon::Extensions::InterstitialsAndBanners {

class PopUpCloser final : public Component {
public:
    Ref<SceneObject> _popupPanel;
    Ref<UiRect> _popupRect;  // its card

    void OnFrame() override;
    void OnHidden() override;

private:
    bool IsBeside(Vector2 touch) const;

    bool isClosing = false;
};

}  // namespace Quillon::Extensions::InterstitialsAndBanners
