#include "porting/PanelAdverts.h"

#include "engine/Log.h"
#include "porting/GameTest.h"
#include "porting/panels/AdvertPlaces.h"
#include "sdk/ADManager.h"

namespace Kx {

namespace {
constexpr const char *kHutui = "mini_video", *kLoadMsg = "load_msg";

template <class Place>
void OpenBanner(bool isHigh) {
    if (GameTest::skipLoadmsg) return;
    Place* place = World::Get().FindFirst<Place>();
    if (!place) return;
    place->OpenLoadMsgRect();
    PanelAdverts::isLoadMsgOpened = true;
    PanelAdverts::isShowingH = isHigh;
}
}  // namespace

// ---- For other games

void PanelAdverts::ShowHutui() {
    if (!GameTest::OpenHutui) return;
    Log::Info("=========> ShowHutui deepWillRestore:{}", int(hutuiDeepWillRestore));
    if (hutuiDeepWillRestore > 0) return;
    if (AdHutui* place = World::Get().FindFirst<AdHutui>())
        place->OpenHutuiRect();
    else
        HideHutui(false);
}

void PanelAdverts::OpenHutuiRect(UiRect& trans) {
    Log::Info("OpenHutuiRect");
    isHutuiOpened = true;
    Qz::ADManager::OpenYsAdWhenReady(trans, kHutui);
}

void PanelAdverts::HideHutui(bool willRestore) {
    if (!GameTest::OpenHutui) return;
    Log::Info("=========> HideHutui willRestore:{} deepWillRestore:{}", willRestore,
              int(hutuiDeepWillRestore));
    hutuiDeepWillRestore = willRestore ? hutuiDeepWillRestore + 1 : 0;
    CloseHutui();
}

void PanelAdverts::CloseHutui() {
    if (!GameTest::OpenHutui) return;
    isHutuiOpened = false;
    Log::Info("=========> AD CloseHutui");
    Qz::ADManager::CloseAd(kHutui);
}

// ---- The banner

void PanelAdverts::ShowLoadMsgL() { OpenBanner<AdLoadMsgL>(false); }
void PanelAdverts::ShowLoadMsgH() { OpenBanner<AdLoadMsgH>(true); }

void PanelAdverts::OpenLoadMsgRect(UiRect& trans) {
    Log::Info("打开loadmsg====》");
    Qz::ADManager::OpenYsAdWhenReady(trans, kLoadMsg);
}

void PanelAdverts::CloseLoadMsg() {
    if (GameTest::skipLoadmsg || !isLoadMsgOpened) return;
    Log::Info("=========> 关闭 LoadMsg");
    Qz::ADManager::CloseAd(kLoadMsg);
    isLoadMsgOpened = false;
}

}  // namespace Kx
