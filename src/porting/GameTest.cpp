#include "porting/GameTest.h"

#include <algorithm>

#include "engine/DeveloperMode.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "porting/GameConfigs.h"
#include "porting/PublisherConfig.h"
#include "porting/Task.h"
#include "sdk/CoreManager.h"

namespace Kx {

void GameTest::Apply(const ChannelConfig& config) {
    const struct {
        bool isOn;
        PerRun<bool>& toggle;
    } switches[] = {
        {config.oppoHutui, OpenHutui},
        {config.moregame, MoreGame},
        {config.skipBanner, skipBanner},
        {config.skipLoadmsg, skipLoadmsg},
        {config.skipAd, isSkipVideoAd},
        {config.skipPlaqueAd, isSkipPlaqueAd},
        {config.tool && DeveloperMode::isOn, isEnabled},
        {config.duihuanmaClose, duihuanmaClose},
        {config.uselocalTime, uselocaltime},
    };
    for (auto& [isOn, toggle] : switches)
        if (isOn) toggle = true;
}

void GameTest::CheckTestProjectId(std::string_view pid) {
    const std::vector<std::string>& ids = PublisherConfig::Get().testProjectIds;
    if (DeveloperMode::isOn && std::find(ids.begin(), ids.end(), pid) != ids.end()) isEnabled = true;
    Log::Info("@@@@@@@@@@@@ ProjectId:{} GameTest.isEnabled:{}", pid, bool(isEnabled));
}

bool GameTest::IsVideoIconShow() {
    if (!GetSucc) {
        GetOppoVideoStatus();
        Log::Info("获取激励视频开关000002=====>{}", bool(OppoVideoIconShow));
    }
    return OppoVideoIconShow;
}

namespace {
Routine AskAgain() {
    co_await Seconds(3);
    GameTest::GetOppoVideoStatus();
}
}  // namespace

// The switch comes from a server, so the first answers may be empty. Without one the icons stay.
void GameTest::GetOppoVideoStatus() {
    constexpr int RequestTimes = 5;
    GetSucc = true;
    CurRequsetTimes = CurRequsetTimes + 1;
    std::string answer = Qz::CoreManager::GetCustomSwitch("vlogo");
    if (answer == "0" || answer == "1") {
        OppoVideoIconShow = answer == "1";
        Log::Info("====获取成功，===>{}", answer);
    } else if (CurRequsetTimes <= RequestTimes) {
        Task::Start(AskAgain());
    }
}

void GameTest::MySetActive(SceneObject* obj, bool vis) {
    if (!obj) return Log::Error("====空空空");
    if (obj->IsShown() != vis) obj->SetActive(vis);
}

}  // namespace Kx
