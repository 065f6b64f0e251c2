#include "porting/AD.h"

#include "engine/Log.h"
#include "porting/GameTest.h"
#include "sdk/ToolManager.h"

namespace Kx {

struct AD::VideoCalls {
    Callback onPlayed, onFailed, onNotReady, onCompleted;
};

namespace {
void Call(const AD::Callback& callback) {
    if (callback) callback();
}
}  // namespace

bool AD::IsVideoReady(std::string_view adName, const SceneObject* requester, bool isForUI) {
    if (adName.empty()) {
        Log::ErrorTrace("=======s广告位，为空 {}", requester ? requester->Name() : "");
        return false;
    }
    bool isReady = Qz::ADManager::IsAdReady(adName) || GameTest::isSkipVideoAd;
    if (isReady && isForUI) eventVideReady(adName);
    return isReady;
}

void AD::OpenVideo(std::string adName, Callback onPlayed, Callback onFailed, Callback onNotReady,
                   Callback onCompleted) {
    if (adName.empty()) return Log::ErrorTrace("广告名，为空");
    if (!IsVideoReady(adName, nullptr, true)) return Qz::ToolManager::ShowToast("广告未准备好");
    if (isVideoShowing) return;
    isVideoShowing = true;
    StartVideo(std::move(adName),
               {std::move(onPlayed), std::move(onFailed), std::move(onNotReady), std::move(onCompleted)});
}

void AD::StartVideo(std::string adName, VideoCalls calls) {
    videoAdParam = {};
    videoAdResult = Qz::ADResult::NotReady;
    ecpm = 0;
    isVideoAdCompleted = false;
    Task::Start(WaitForVideo(adName, std::move(calls)));
    if (GameTest::isSkipVideoAd) {
        Qz::ADParam param;
        param.adName = adName, param.adResult = 0, param.ecpm = 1;
        param.isPlayAgain = GameTest::debugPlayAgain ? 0 : 1;
        return onOpenVideoCallback(adName, Qz::ADResult::Success, &param);
    }
    Qz::ADManager::OpenAd(adName, [adName](Qz::ADResult result, const Qz::ADParam* param) {
        onOpenVideoCallback(adName, result, param);
    });
}

void AD::onOpenVideoCallback(std::string_view adName, Qz::ADResult result, const Qz::ADParam* param) {
    Log::Info("=========> AD Video [{}] open result = {}", adName, int(result));
    videoAdParam = param ? *param : Qz::ADParam();
    videoAdResult = result;
    isVideoAdCompleted = true;
    isVideoShowing = false;
    if (*mytask) (*mytask)->Stop();
    waitTenSecond = true;
    mytask = Task::Start(CoolDown());
}

Routine AD::CoolDown() {
    co_await Seconds(10);
    waitTenSecond = false;
}

// The callers hear of it here, never from inside their own request.
Routine AD::WaitForVideo(std::string adName, VideoCalls calls) {
    while (!isVideoAdCompleted) co_await FrameEnd();
    const Qz::ADParam param = videoAdParam;
    switch (Qz::ADResult(videoAdResult)) {
        case Qz::ADResult::NotReady:
            Call(calls.onNotReady);
            break;
        case Qz::ADResult::Failed:
            Call(calls.onFailed);
            eventVideoFailed(adName);
            break;
        case Qz::ADResult::Success:
            ecpm = param.GetEcpm();
            Call(calls.onPlayed);
            eventVideoPlayed(adName);
            break;
    }
    Call(calls.onCompleted);
}

void AD::OpenPlaque(std::string adName, PlayedCallback onPlayed, Callback onFailed, Callback onNotReady,
                    Callback onCompleted) {
    if (showingPlaque) return Log::Info("LT---上一个插屏还没播放完成呢");
    if (!isVideoAdCompleted) return Log::Info("LT---视频广告正在播放中");
    auto finish = [=](Qz::ADResult result, const Qz::ADParam* param) {
        Log::Info("=========> AD Plaque [{}] open result = {}", adName, int(result));
        if (result == Qz::ADResult::NotReady) Call(onNotReady);
        if (result == Qz::ADResult::Failed) Call(onFailed);
        if (result == Qz::ADResult::Success && onPlayed) onPlayed(param && param->GetIsPlayAgain());
        Call(onCompleted);
        showingPlaque = false;
    };
    if (adName.empty()) return finish(Qz::ADResult::Failed, nullptr);
    if (GameTest::isSkipPlaqueAd) return finish(Qz::ADResult::Success, nullptr);
    showingPlaque = true;
    Qz::ADManager::OpenAd(adName, finish);
}

}  // namespace Kx
