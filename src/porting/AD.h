// Rewarded videos and interstitials, one of each at a time. A video that has started is answered exactly
// once; a request that is refused is never answered.
#pragma once
#include <functional>
#include <string>

#include "porting/PanelAdverts.h"
#include "porting/Task.h"
#include "sdk/ADManager.h"

namespace Kx {

class AD : public PanelAdverts {
public:
    using Callback = std::function<void()>;
    using PlayedCallback = std::function<void(bool playAgain)>;
    using Listeners = Event<std::string_view>;  // told the placement

    static void OpenVideo(std::string adName, PlayedCallback onPlayed, Callback onFailed = {},
                          Callback onNotReady = {}, Callback onCompleted = {});
    static bool IsVideoReady(std::string_view adName, const SceneObject* requester = nullptr,
                             bool isForUI = false);
    static void OpenPlaque(std::string adName, PlayedCallback onPlayed = {}, Callback onFailed = {},
                           Callback onNotReady = {}, Callback onCompleted = {});

    static inline PerRun<bool> isVideoAdCompleted{true};  // no video is waiting for its result
    static inline PerRun<bool> isVideoShowing, showingPlaque;
    // It was asked for and may cover the game any moment: what the player taps now must not cost them its
    // prize. A phone that shows nothing gives them their buttons back after a while.
    static bool IsVideoComing() { return isVideoShowing && waitedSeconds < 5; }
    static inline PerRun<bool> waitTenSecond;  // a video has ended just now
    static inline PerRun<int> ecpm;            // of the last video that paid out
    static inline Event<> eventPlaqueShown;
    static inline Listeners eventVideReady, eventVideoPlayed, eventVideoFailed;

private:
    struct Video;
    static void StartVideo(std::shared_ptr<Video> video);
    static void onOpenVideoCallback(Video& video, Qz::ADResult result, const Qz::ADParam* param);
    static Routine WaitForVideo(std::shared_ptr<Video> video);
    static Routine CoolDown();

    static inline PerRun<std::shared_ptr<Task>> mytask;
    static inline PerRun<double> waitedSeconds;  // for the video, while the game ran
};

}  // namespace Kx
