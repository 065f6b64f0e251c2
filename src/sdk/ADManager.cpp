/*
 * Sends requests for adverts to the phone and brings its reports back to the callers. A caller's
 * callback is stored under the advert's name before the request goes out; the report arrives later
 * through Messages, is parsed and answers those stored under the same name. A result can come from
 * the phone or from the timer in GiveUpLater, and both end in Answer, which also lifts the
 * silence. Adverts in a rectangle are converted to screen pixels first, and may wait in ysEnumDics
 * until they are ready.
 */
#include "sdk/ADManager.h"

#include <algorithm>

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/interface/Screen.h"
#include "engine/interface/UiRect.h"
#include "sdk/CoreManager.h"
#include "sdk/Sound.h"

namespace Qz {

namespace {
constexpr const char* kTag = "ADManger";
constexpr SdkOperation<void(Text)> openAd{"openAd"};
constexpr SdkOperation<void(Text)> closeAd{"closeAd"};

// A rectangle of the interface in pixels of the phone's screen, from its upper left corner.
struct PixelRect {
    int width, height, x, y;
};
// Works from the centre back to the upper left corner. At 2 pixels per unit, a size of 100 x 50
// around (200, 100) gives 200 x 100 pixels at (300, 150). Fractions are cut off.
PixelRect PixelsOf(UiRect& rect) {
    rect.Fit();
    Vector2 perUnit = Vector2(Screen::pixels) / Screen::Size();
    Vector2 size = rect.ScreenSize() * perUnit;
    Vector2 corner = rect.ScreenCenter() * perUnit - size / 2.0f;
    return {int(size.x), int(size.y), int(corner.x), int(corner.y)};
}
PixelRect PixelsOf(const ADManager::CanvasRect& rect) {
    // A canvas without a size would divide by zero; it gives a rectangle of zeros instead.
    if (rect.winSizeW <= 0 || rect.winSizeH <= 0) return {};
    Vector2 perUnit = Vector2(Screen::pixels) / Vector2(rect.winSizeW, rect.winSizeH);
    return {int(rect.width * perUnit.x), int(rect.height * perUnit.y), int(rect.x * perUnit.x),
            int(rect.y * perUnit.y)};
}
}  // namespace

// ---- The record of an advert

ADResult ADParam::GetResult() const {
    // 0 is success and 1 is failure; any other number counts as not ready.
    if (adResult == 0) return ADResult::Success;
    return adResult == 1 ? ADResult::Failed : ADResult::NotReady;
}

// Tells a blank text from a broken one: blank gives the default record, whose adResult of 1 means
// failure, while text that isn't a JSON object gives nothing.
std::optional<ADParam> ADParam::Parse(std::string_view payload) {
    ADParam param;
    if (Trim(payload).empty()) return param;
    std::optional<Json> json = Json::Parse(payload);
    if (!json || !json->IsObject()) return {};
    const std::pair<const char*, std::string ADParam::*> texts[] = {
        {"palatformName", &ADParam::palatformName},
        {"msg", &ADParam::msg},
        {"adName", &ADParam::adName},
        {"adPos", &ADParam::adPos},
        {"adType", &ADParam::adType},
        {"adSourceType", &ADParam::adSourceType},
        {"tradeId", &ADParam::tradeId},
        {"sid", &ADParam::sid},
        {"openType", &ADParam::openType},
    };
    for (auto& [name, field] : texts) param.*field = (*json)[name].AsText();
    // The default goes along as the fallback, so a report without adResult counts as failed.
    param.adResult = (*json)["adResult"].AsInt(param.adResult);
    param.ecpm = (*json)["ecpm"].AsInt(param.ecpm);
    param.isPlayAgain = (*json)["isPlayAgain"].AsInt(param.isPlayAgain);
    return param;
}

// ---- Opening and closing

void ADManager::OpenAd(std::string_view adName, ADCallback callBackFun, AdStartCallback adStartFun) {
    CoreManager::Log(kTag, fmt::format("OpenAd : {}", adName));
    // A banner is requested without asking whether it is ready. For other places the caller hears
    // NotReady at once, before any sound or timer is touched.
    if (adName != "banner" && !IsAdReady(adName)) {
        if (callBackFun) callBackFun(ADResult::NotReady, nullptr);
        return;
    }
    ADManager* manager = Instance();
    if (!manager) return;
    if (callBackFun) {
        // Callers of one place are answered together, so its silence is taken only once.
        if (!manager->callFunDt.IsWaiting(adName)) {
            Extend::Sound::SoundMute();
            // Kept by name so that Answer can stop it when the result comes in time. Must follow
            // the IsWaiting check and precede Wait, after which the place would look taken
            // already.
            manager->patience[std::string(adName)] = manager->Run(manager->GiveUpLater(std::string(adName)));
        }
        manager->callFunDt.Wait(adName, std::move(callBackFun));
    }
    if (adStartFun) manager->callOnShowFunDt.Wait(adName, std::move(adStartFun));
    openAd(adName);
}

// Without a native half nobody could answer, and a video that is never answered blocks all others.
bool ADManager::IsAdReady(std::string_view adName) {
    static constexpr SdkOperation<bool(Text)> isAdReady{"isAdReady", true};
    return AndroidBridge::IsConnected() && isAdReady(adName);
}

// Also calls off an opening that still waits in ysEnumDics, or the advert would appear after it
// was closed. Callers who wait for a result stay in callFunDt until the phone or the timer answers
// them.
void ADManager::CloseAd(std::string_view adName) {
    CoreManager::Log(kTag, fmt::format("CloseAd : {}", adName));
    ADManager* manager = Instance();
    if (!manager) return;
    if (auto pending = manager->ysEnumDics.find(adName); pending != manager->ysEnumDics.end()) {
        manager->Stop(pending->second);
        manager->ysEnumDics.erase(pending);
    }
    closeAd(adName);
}

std::string ADManager::GetNativeData(std::string_view adName) {
    return IsAdReady(adName) ? SdkOperation<std::string(Text)>{"getNativeData"}(adName) : "";
}

// ---- Inside a rectangle

void ADManager::OpenAd(std::string_view adName, int pxWidth, int pxHeight, int pxX, int pxY) {
    SdkOperation<void(Text, int, int, int, int)>{"openYsAd"}(adName, pxWidth, pxHeight, pxX, pxY);
}
// Uses the same native operation as the overload above, with a further argument of 1.
void ADManager::OpenYsAd(std::string_view adName, int pxWidth, int pxHeight, int pxX, int pxY) {
    SdkOperation<void(Text, int, int, int, int, int)>{"openYsAd"}(adName, pxWidth, pxHeight, pxX, pxY, 1);
}

// Measures the rectangle once, at the call; moving it later sends nothing to the phone.
void ADManager::OpenNativeAd(UiRect& rect, std::string_view adName) {
    PixelRect pixels = PixelsOf(rect);
    OpenAd(adName, pixels.width, pixels.height, pixels.x, pixels.y);
}
void ADManager::OpenYsAd(UiRect& rect, std::string_view adName) {
    PixelRect pixels = PixelsOf(rect);
    OpenYsAd(adName, pixels.width, pixels.height, pixels.x, pixels.y);
}

void ADManager::OpenAd(std::string_view adName, const CanvasRect& rect) {
    PixelRect pixels = PixelsOf(rect);
    OpenAd(adName, pixels.width, pixels.height, pixels.x, pixels.y);
}
void ADManager::OpenYsAd(std::string_view adName, const CanvasRect& rect) {
    PixelRect pixels = PixelsOf(rect);
    OpenYsAd(adName, pixels.width, pixels.height, pixels.x, pixels.y);
}

void ADManager::OpenYsAdWhenReady(UiRect& rect, std::string_view positionName) {
    // The wait may outlast both the rectangle and the caller's text, hence a Ref that is checked
    // and a copy of the name. The rectangle is measured only when the advert opens.
    WhenReady(positionName, [rect = Ref<UiRect>(rect), name = std::string(positionName)] {
        if (rect) OpenYsAd(*rect, name);
    });
}
void ADManager::OpenYsAdWhenReady(std::string_view positionName, const CanvasRect& rect) {
    WhenReady(positionName, [rect, name = std::string(positionName)] { OpenYsAd(name, rect); });
}

// Allows one waiting opening for each place. A second request for the same name is logged and
// dropped, even if its rectangle differs.
void ADManager::WhenReady(std::string_view positionName, std::function<void()> open) {
    ADManager* manager = Instance();
    if (!manager) return;
    if (manager->ysEnumDics.contains(positionName))
        return CoreManager::Log(kTag, "Don't open same positionName repeated!");
    std::string name(positionName);
    manager->ysEnumDics[name] = {};  // before the first step, which may already open it
    RunningRoutine waiting = manager->Run(manager->OpenOnceReady(name, std::move(open)));
    // If the first step has opened the advert, OpenOnceReady has already erased the entry. Writing
    // it again would block this place for later requests.
    if (waiting.IsRunning()) manager->ysEnumDics[name] = waiting;
}

// Asks once a second, without a limit; CloseAd is what ends the wait early. The arguments are
// taken by value because the routine lives on after WhenReady returns.
Routine ADManager::OpenOnceReady(std::string positionName, std::function<void()> open) {
    while (!IsAdReady(positionName)) co_await Seconds(1);
    open();
    ysEnumDics.erase(positionName);
}

std::string ADManager::GetRectJson(UiRect& rect) {
    PixelRect pixels = PixelsOf(rect);
    // Doubled braces are how fmt writes a single one, so the result looks like
    // {"w":200,"h":100,"x":300,"y":150}.
    return fmt::format(R"({{"w":{},"h":{},"x":{},"y":{}}})", pixels.width, pixels.height, pixels.x, pixels.y);
}

void ADManager::ShowMsgAD(std::string_view adName, UiRect& showRect, const std::vector<UiRect*>& clickRect,
                          ADCallback callBackFun1, ADCallback callBackFun2) {
    ADManager* manager = Instance();
    if (!manager) return;
    // The first callback is answered by MsgCallBack, the second by VideoCallBack, so the two may
    // hear of different events under one name.
    if (callBackFun1) manager->msgCallFunDt.Wait(adName, std::move(callBackFun1));
    if (callBackFun2) manager->callFunDt.Wait(adName, std::move(callBackFun2));
    std::string clicks;
    // The comma goes before each rectangle but the first. No rectangles give an empty "clickRect"
    // list.
    for (UiRect* rect : clickRect) clicks += (clicks.empty() ? "" : ",") + GetRectJson(*rect);
    SdkOperation<void(Text, Text)>{"showMsgAD"}(
        adName, fmt::format(R"({{"showRect":{},"clickRect":[{}]}})", GetRectJson(showRect), clicks));
}

// ---- Listeners that stay

void ADManager::RegisterAdClickedCallFun(std::function<void(std::string_view)> action) {
    if (ADManager* manager = Instance()) manager->adClickFun.Wait(std::move(action));
}
void ADManager::SetCoolSplashCallBack(CoolSplashDelegate func) {
    if (ADManager* manager = Instance()) manager->coolSplashCallBack.Wait(std::move(func));
}

// ---- What the phone reports

std::span<const SdkMessage> ADManager::Messages() {
    // The texts are what the phone must send as the method; a report under another name is dropped
    // in Deliver.
    static constexpr SdkMessage messages[] = {{"VideoCallBack", &VideoCallBack},
                                              {"MsgCallBack", &MsgCallBack},
                                              {"AdStart", &AdStart},
                                              {"AdClicked", &AdClicked},
                                              {"CoolSplashCallBack", &CoolSplashCallBack}};
    return messages;
}

namespace {
std::optional<ADParam> ReadResult(std::string_view payload) {
    std::optional<ADParam> param = ADParam::Parse(payload);
    if (param)
        CoreManager::Log(kTag, fmt::format("{} ends with {}", param->adName, int(param->GetResult())));
    else
        Log::Warning("An advert's result can't be read; dropped");
    return param;
}
}  // namespace

// Timer and sound are dealt with before the callbacks run. A callback may open the same place
// again, and its new timer and silence must not be undone here.
void ADManager::Answer(std::string_view adName, ADResult result, const ADParam* param) {
    if (auto waiting = patience.find(adName); waiting != patience.end()) {
        Stop(waiting->second);
        patience.erase(waiting);
    }
    Extend::Sound::SoundOpen();
    callFunDt.AnswerAll(adName, result, param);
}

// Counts only time in which the result could have come: no frames run while an advert covers the game, and
// the first one afterwards may be as long as the whole advert.
Routine ADManager::GiveUpLater(std::string adName) {
    constexpr double kPatience = 60, kLongestFrame = 0.1;  // seconds
    // A frame of 30 seconds takes off only 0.1, so it needs about 600 frames at the least before
    // the advert is given up.
    for (double left = kPatience; left > 0; left -= std::min(Clock::Get().RealFrameSeconds(), kLongestFrame))
        co_await NextFrame();
    Log::Warning("The advert {} never ended; it counts as failed", adName);
    // Removed first, or Answer would find this very routine and stop it while it runs.
    patience.erase(adName);
    Answer(adName, ADResult::Failed, nullptr);
}

void ADManager::OnFocusGained() { Extend::Sound::Restore(); }

void ADManager::VideoCallBack(std::string_view payload) {
    ADManager* manager = Instance();
    std::optional<ADParam> param = ReadResult(payload);
    // Once GiveUpLater has answered, a late result finds nobody waiting. It is dropped, so it
    // can't lift the silence of another advert.
    if (manager && param && manager->callFunDt.IsWaiting(param->adName))
        manager->Answer(param->adName, param->GetResult(), &*param);
}

void ADManager::MsgCallBack(std::string_view payload) {
    // Parse would turn a blank text into a failure without a name.
    if (Trim(payload).empty()) return;
    ADManager* manager = Instance();
    std::optional<ADParam> param = ReadResult(payload);
    if (manager && param) manager->msgCallFunDt.AnswerAll(param->adName, param->GetResult(), &*param);
}

void ADManager::AdStart(std::string_view payload) {
    // Holds the flag first, then the name: "true#video" tells those who wait for "video" that it
    // can play. Another flag than "true" counts as false.
    auto fields = SplitAnswer(payload, 2);
    if (ADManager* manager = Instance(); manager && fields.size() == 2)
        manager->callOnShowFunDt.AnswerAll(fields[1], fields[0] == "true", fields[1]);
}

void ADManager::AdClicked(std::string_view payload) {
    if (ADManager* manager = Instance()) manager->adClickFun.Tell(payload);
}

void ADManager::CoolSplashCallBack(std::string_view payload) {
    // Several texts may stand for one status, with or without info. "0#abc" tells Show with "abc",
    // and "Show" tells it with an empty text. Where info is expected but absent, as in a bare "0",
    // nobody is told.
    static constexpr struct {
        std::string_view state;
        CoolSplash status;
        bool hasInfo;
    } states[] = {
        {"Show", CoolSplash::Show, false},        {"0", CoolSplash::Show, true},
        {"1", CoolSplash::Error, true},           {"2", CoolSplash::Close, true},
        {"Loading", CoolSplash::Loading, false},  {"OpenSuccess", CoolSplash::OpenSuccess, false},
        {"OpenFail", CoolSplash::OpenFail, true},
    };
    auto fields = SplitAnswer(payload, 2);
    ADManager* manager = Instance();
    for (auto& [state, status, hasInfo] : states)
        if (manager && state == fields[0] && (!hasInfo || fields.size() == 2))
            manager->coolSplashCallBack.Tell(status, hasInfo ? fields[1] : "");
}

}  // namespace Qz
