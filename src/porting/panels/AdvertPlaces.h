// Rectangles of a panel that the phone may cover with an advert.
#pragma once
#include "engine/interface/UiRect.h"
#include "engine/interface/Widget.h"
#include "porting/AD.h"

namespace Kx {

// For other games.
class AdHutui final : public Widget {
public:
    void OpenHutuiRect() { AD::OpenHutuiRect(Rect()); }
    void HideHutui() {}
};

// For the banner: high above the panel, or low below it.
class AdLoadMsg : public Widget {
public:
    Ref<UiRect> rectTrans;

    void OpenLoadMsgRect() {
        rectTrans = Rect();
        AD::OpenLoadMsgRect(Rect());
    }
};
class AdLoadMsgH final : public AdLoadMsg {};
class AdLoadMsgL final : public AdLoadMsg {};

}  // namespace Kx
