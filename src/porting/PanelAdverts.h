// Adverts that the phone lays over a rectangle of the interface: one for other games, and a banner for which
// a panel may offer a high and a low place. Panels mark these places; without a marked place none opens.
#pragma once
#include "engine/Event.h"

class UiRect;

namespace Kx {

class PanelAdverts {
public:
    // ---- For other games
    static void ShowHutui();
    // Hides that are to be restored add up, and until a final one nothing shows again.
    static void HideHutui(bool willRestore);
    static void CloseHutui();
    static void OpenHutuiRect(UiRect& trans);
    static inline PerRun<bool> isHutuiOpened;
    static inline PerRun<int> hutuiDeepWillRestore;

    // ---- The banner
    static void ShowLoadMsgL();
    static void ShowLoadMsgH();
    static void ShowLoadMsg(bool isHigh) { isHigh ? ShowLoadMsgH() : ShowLoadMsgL(); }
    static void CloseLoadMsg();
    static void OpenLoadMsgRect(UiRect& trans);
    static inline PerRun<bool> isLoadMsgOpened;
    static inline PerRun<bool> isShowingH;  // in the high place
};

}  // namespace Kx
