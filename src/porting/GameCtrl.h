// The game's partner on the phone's side: reads what this store's copy should do, opens videos, counts
// towards the next automatic interstitial, and answers the back key.
#pragma once
#include "porting/GameConfigs.h"
#include "porting/Loaders.h"
#include "porting/NetworkTime.h"
#include "porting/SingletonComponent.h"
#include "porting/TimedActivity.h"
#include "porting/VideoGifts.h"

namespace Kx {

class GameCtrl final : public SingletonComponent<GameCtrl>,
                       public VideoGifts,
                       public TimedActivity,
                       public NetworkTime,
                       public Loaders {
public:
    static constexpr const char* kName = "Kx.GameCtrl";
    using Callback = std::function<void()>;

    // ---- Start
    // Calls back once the channel's configuration is in force; at once if it already is.
    static void LoadGame(Callback onLoaded);
    static void InitGameServerConfig();  // the server may change or stop the automatic interstitials
    static void ChanelSetting();
    static inline PerRun<bool> isFirstLoaded;
    static bool isTallScreen();

    // ---- Adverts
    // `action` hears true when the video was watched to its reward. A request that is refused (no name, no
    // video ready, another one running) never calls back.
    static void OpenVideo(std::string adName, std::function<void(bool)> action);
    static void OpenPlaqueDelay(float time, std::string ad);
    static void ResetCdTime();

    static inline PerRun<int> zdcp_Time{60};  // seconds between automatic interstitials
    static inline PerRun<bool> autoPlaqueEnable{true};
    static inline PerRun<bool> EnableLoadMsg{true};  // panels make room for a banner
    static inline PerRun<bool> showExit;             // the question whether to leave is open

    void OnFrame() override;
    void OnPaused() override { BeginPause(); }
    void OnResumed() override { EndPause(); }

private:
    void CountTowardsPlaque();
    void GoBack();
    void onLoadedGameConfig(const std::string& text);
    void onGameConfigLoaded();
    Routine OpenPlaqueLater(float seconds, std::string ad);

    std::vector<Callback> onFirstLoaded;
    bool isReadingConfig = false;
    GameConfigs gameConfig;
    float plaqueCdTime = 0;
    float curGameTime = 0;  // seconds in which another delayed "level_win" is refused
    std::string lastplaque;
    RunningRoutine delayPlaqueCor;
};

}  // namespace Kx
