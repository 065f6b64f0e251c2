// The store's side of the phone: its own exit dialog and the page with more games.
#pragma once
#include "sdk/MonoSingleton.h"
#include "sdk/SdkOperation.h"

namespace Qz {

class PayManager final : public Extend::MonoSingleton<PayManager> {
public:
    static constexpr const char* kName = "PayManager";

    static constexpr SdkOperation<bool()> IsSupportExit{"isSupportExit", true};
    static constexpr SdkOperation<void()> OpenExitGame{"openExitGame"};
    static constexpr SdkOperation<bool()> IsMoreGameBtn{"isMoreGameBtn"};
    static constexpr SdkOperation<void()> OpenMoreGame{"openMoreGame"};

    static void ShowExitPanel();  // the store's own dialog, else the game's
};

}  // namespace Qz
