#include "porting/sound/MusicManager.h"

namespace Kx {

void MusicManager::OnCreated() {
    BecomeInstance();
    Sound_VOXLE& sound = sounds_VOXLE;
    sound.source = std::make_unique<LoopedSource>(sound.clip);
    sound.source->SetVolume(sound.volume);
    sound.source->SetPitch(sound.pitch);
    sound.source->loop = sound.loop;
}

void MusicManager::PlayOrStopMusic(bool isEnable) {
    isEnable ? sounds_VOXLE.source->Continue() : sounds_VOXLE.source->Stop();
}

}  // namespace Kx
