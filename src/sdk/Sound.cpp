#include "sdk/Sound.h"

#include "engine/Event.h"
#include "engine/sound/SoundMixer.h"
#include "sdk/CoreManager.h"

namespace Qz::Extend {

namespace {
PerRun<int> openAdverts;
PerRun<bool> wasPaused;  // before the first of them
}  // namespace

void Sound::SoundMute() {
    if (openAdverts == 0) {
        CoreManager::Log("Sound", "Sound 保存打开广告前，音效状态");
        wasPaused = SoundMixer::Get().IsPaused();
        SoundMixer::Get().SetPaused(true);
    }
    openAdverts = openAdverts + 1;
}

void Sound::SoundOpen() {
    if (openAdverts == 1) return Restore();
    if (openAdverts > 1) openAdverts = openAdverts - 1;
}

void Sound::Restore() {
    if (openAdverts == 0) return;
    CoreManager::Log("Sound", "Sound 恢复打开广告前，音效状态");
    openAdverts = 0;
    SoundMixer::Get().SetPaused(wasPaused);
}

}  // namespace Qz::Extend
