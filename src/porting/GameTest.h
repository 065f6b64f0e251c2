// Switches for testers and for stores that want something left out. The channel configuration turns them on;
// nothing turns them off again. Test tools are for developers only.
#pragma once
#include <string_view>

#include "engine/Event.h"

class SceneObject;

namespace Kx {

struct ChannelConfig;

class GameTest {
public:
    static inline PerRun<bool> isEnabled;  // test tools
    static inline PerRun<bool> isSkipVideoAd, isSkipPlaqueAd, skipBanner, skipLoadmsg;
    static inline PerRun<bool> debugPlayAgain;  // a skipped video may be offered again
    static inline PerRun<bool> useAdDebug;      // AdDebug answers for the phone
    static inline PerRun<bool> duihuanmaClose, uselocaltime;
    static inline PerRun<bool> isOppoChanel, isXiaomiChanel;
    static inline PerRun<bool> OpenHutui{true};
    static inline PerRun<bool> MoreGame;

    static void Apply(const ChannelConfig& config);
    static void CheckTestProjectId(std::string_view pid);

    // Whether video icons are to be seen. The phone may need some time to know.
    static bool IsVideoIconShow();
    static void GetOppoVideoStatus();

    static void MySetActive(SceneObject* obj, bool vis);

private:
    static inline PerRun<bool> GetSucc;
    static inline PerRun<bool> OppoVideoIconShow{true};
    static inline PerRun<int> CurRequsetTimes;
};

}  // namespace Kx
