// Keeps the tune of the start screen ready. It never plays: the hospital brings its own music.
#pragma once
#include <optional>

#include "porting/SingletonComponent.h"
#include "porting/sound/LoopedSource.h"

namespace Kx {

class GameBgmManager final : public SingletonComponent<GameBgmManager> {
public:
    static constexpr const char* kName = "Kx.GameBgmManager";

    void Init() {
        myaudio.emplace("HospitalMusic");
        myaudio->SetVolume(0.3f);
        myaudio->loop = true;
    }
    void PlayOrStopMusic() {
        if (!myaudio) Init();
    }

    std::optional<LoopedSource> myaudio;
};

}  // namespace Kx
