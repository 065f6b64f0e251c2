// Plays the phone's native half on a desktop, so that the whole game runs: adverts are short cards,
// statistics stay in a local log, short messages and pages show on the screen.
#pragma once
#include <functional>

#include "engine/Component.h"
#include "sdk/JavaBridge.h"
#include "sdk/desktop/EventLog.h"

class Button;

namespace Qz {

class DesktopPhone final : public Component, public JavaBridge {
public:
    static inline std::function<void()> onExit;  // the program ends the game

    // Notches and round corners cover so much: left, top, right, bottom, in pixels. They are drawn.
    static inline Vector4 notch{0};

    SceneObject* canvas = nullptr;  // for cards and messages, over everything else

    SdkValue CallFun(std::string_view funName, std::span<const SdkValue> args) override;
    SdkValue CallActivityFun(std::string_view funName, std::span<const SdkValue> args) override;

    void OnCreated() override;
    void OnDestroyed() override;
    void Describe(Report& report) const override;

private:
    using Args = std::span<const SdkValue>;
    using Answer = SdkValue (DesktopPhone::*)(Args);
    struct Method {
        std::string_view name;
        Answer answer;
    };
    static std::span<const Method> Methods();

    SdkValue GetAssetsFileData(Args args);
    SdkValue GetScreenSafeRect(Args args);
    SdkValue GetConfigValue(Args args);
    SdkValue GetCustomSwitch(Args args);
    SdkValue GetHostUrl(Args args);
    SdkValue GetAppid(Args args);
    SdkValue GetAppKey(Args args);
    SdkValue OrderPay(Args args);
    SdkValue IsAdReady(Args args);
    SdkValue OpenAd(Args args);
    SdkValue ShockPhone(Args args);
    SdkValue ShowToast(Args args);
    SdkValue ApplicationExit(Args args);
    SdkValue IsPageOpen(Args args);
    SdkValue ClosePage(Args args);
    SdkValue RecordEvent(Args args);
    SdkValue OpenPrivacyPolicy(Args args);
    SdkValue OpenUserAgreement(Args args);
    SdkValue ShowDebugDialog(Args args);
    SdkValue WriteLog(Args args);
    void ShowPage(const char* title, const char* text);
    void DrawNotch();

    Ref<Button> pageClose;  // of the last page that was opened
    EventLog events;
    int videosShown = 0;
};

}  // namespace Qz
