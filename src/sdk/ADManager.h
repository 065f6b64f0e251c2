// Adverts at named places. Opening one silences the game until its result has come; then everybody who waits
// for that place is called, once. A phone that never reports a result counts as a failure after a while, or
// the game would stay silent and wait for ever.
#pragma once
#include <map>
#include <optional>

#include "sdk/MonoSingleton.h"
#include "sdk/PendingAnswers.h"
#include "sdk/SdkMessage.h"
#include "sdk/SdkOperation.h"

class UiRect;

namespace Qz {

enum class ADResult { NotReady = -1, Success = 0, Failed = 1 };
enum class CoolSplash { Show, Error, Close, Loading, OpenSuccess, OpenFail };

// The phone's report on an advert that was shown.
struct ADParam {
    std::string palatformName, msg, adName, adPos, adType, adSourceType;
    int adResult = 1;
    int ecpm = 0;
    int isPlayAgain = 1;
    std::string tradeId, sid, openType;

    const std::string& GetPositionName() const { return adName; }
    ADResult GetResult() const;
    int GetEcpm() const { return ecpm; }
    const std::string& GetOpenType() const { return openType; }
    bool GetIsPlayAgain() const { return isPlayAgain == 0; }

    static std::optional<ADParam> Parse(std::string_view payload);  // blank: a record of defaults
};

class ADManager final : public Extend::MonoSingleton<ADManager> {
public:
    static constexpr const char* kName = "ADManager";
    using ADCallback = std::function<void(ADResult, const ADParam*)>;  // no record when it wasn't ready
    using AdStartCallback = std::function<void(bool playEnable, std::string_view adName)>;
    using CoolSplashDelegate = std::function<void(CoolSplash, std::string_view info)>;

    static void OpenAd(std::string_view adName, ADCallback callBackFun = {}, AdStartCallback adStartFun = {});
    static void CloseAd(std::string_view adName);
    static bool IsAdReady(std::string_view adName);

    // ---- Adverts inside a rectangle of the interface, or one of the screen in pixels
    static void OpenNativeAd(UiRect& rect, std::string_view adName = "yuans");
    static void OpenYsAd(UiRect& rect, std::string_view adName = "yuans");
    static void OpenYsAdWhenReady(UiRect& rect, std::string_view positionName);
    // ... or in units of a canvas that is as large as the screen, from its upper left corner
    struct CanvasRect {
        float width, height, x, y, winSizeW, winSizeH;
    };
    static void OpenAd(std::string_view adName, const CanvasRect& rect);
    static void OpenYsAd(std::string_view adName, const CanvasRect& rect);
    static void OpenYsAdWhenReady(std::string_view positionName, const CanvasRect& rect);
    static void OpenAd(std::string_view adName, int pxWidth, int pxHeight, int pxX, int pxY);
    static void OpenYsAd(std::string_view adName, int pxWidth, int pxHeight, int pxX, int pxY);
    static std::string GetRectJson(UiRect& rect);
    static void ShowMsgAD(std::string_view adName, UiRect& showRect, const std::vector<UiRect*>& clickRect,
                          ADCallback callBackFun1 = {}, ADCallback callBackFun2 = {});
    static constexpr SdkOperation<void(Text adName)> CloseMSGAD{"closeMSGAD"};

    // ---- Passed on as they are
    static constexpr SdkOperation<bool(Text adName, int level)> IsAdBeOpenInLevel{"isAdBeOpenInLevel", true};
    static constexpr SdkOperation<std::string(Text adName, Text param)> GetAdPositionParam{
        "getAdPositionParam"};
    static constexpr SdkOperation<bool(Text adType)> IsAdTypeExist{"isAdTypeExist", true};
    static constexpr SdkOperation<int()> GetVideoLimitOpenNum{"getVideoLimitOpenNum"};
    static constexpr SdkOperation<void(Text pos)> OpenAutoPos{"openAutoPos"};
    static constexpr SdkOperation<void(Text pos)> CloseAutoPos{"closeAutoPos"};
    static int GetBannerHeight() { return SdkOperation<int(Text)>{"getBannerHeight"}("banner"); }
    static void SetWakeAdFlag(bool isHide) { SdkOperation<void(int)>{"setHideAdFlag"}(isHide); }
    static constexpr SdkOperation<bool()> GetWakeAdFlag{"getHideAdFlag"};
    static constexpr SdkOperation<void(bool isShow)> SetIsShowPcAd{kNotSent};
    static std::string GetNativeData(std::string_view adName);  // nothing while there is no advert

    // ---- Listeners that stay
    static void RegisterAdClickedCallFun(std::function<void(std::string_view)> action);
    static void UnRegisterAdClickedCallFun() { RegisterAdClickedCallFun({}); }
    static void SetCoolSplashCallBack(CoolSplashDelegate func);

    static std::span<const SdkMessage> Messages();
    // Asks for all that the phone still owes: the player is back in the game and wants to hear it.
    void OnFocusGained() override;

private:
    using Waiting = PendingAnswers<ADResult, const ADParam*>;
    static void VideoCallBack(std::string_view payload);
    static void MsgCallBack(std::string_view payload);
    static void AdStart(std::string_view payload);
    static void AdClicked(std::string_view payload);
    static void CoolSplashCallBack(std::string_view payload);
    static void WhenReady(std::string_view positionName, std::function<void()> open);
    Routine OpenOnceReady(std::string positionName, std::function<void()> open);

    Routine GiveUpLater(std::string adName);
    void Answer(std::string_view adName, ADResult result, const ADParam* param);

    Waiting callFunDt, msgCallFunDt;
    std::map<std::string, RunningRoutine, std::less<>> patience;  // each gives up on one place of callFunDt
    PendingAnswers<bool, std::string_view> callOnShowFunDt;
    PendingAnswer<std::string_view> adClickFun;
    PendingAnswer<CoolSplash, std::string_view> coolSplashCallBack;
    std::map<std::string, RunningRoutine, std::less<>> ysEnumDics;  // adverts that open once they are ready
};

}  // namespace Qz
