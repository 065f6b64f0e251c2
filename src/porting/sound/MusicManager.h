// One tune of a scene, with a switch.
#pragma once
#include <memory>
#include <string>

#include "engine/SceneObject.h"
#include "porting/sound/LoopedSource.h"

namespace Kx {

struct Sound_VOXLE {
    std::string name, clip;
    float volume = 1, pitch = 1;
    bool loop = false;
    std::unique_ptr<LoopedSource> source;
};

class MusicManager final : public Component, public Single<MusicManager> {
public:
    Sound_VOXLE sounds_VOXLE;
    bool Enabled = true;

    void MusicEnabled(bool isEnabled) { PlayOrStopMusic(Enabled = isEnabled); }
    void PlayOrStopMusic(bool isEnable);

    void OnCreated() override;
    void OnStarted() override { PlayOrStopMusic(Enabled); }
    void OnFrame() override { sounds_VOXLE.source->GoOn(); }
};

}  // namespace Kx
