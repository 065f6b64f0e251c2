#include "../engine/Stage.h"
#include "porting/sound/MusicManager.h"
#include "porting/sound/SoundManager.h"

TEST_CASE("one tune at a time, as loud as the switch says") {
    Stage stage;
    Kx::SoundManager& sounds = *Kx::SoundManager::Instance();
    auto source = [&](const char* name) -> SoundSource& { return sounds.getSoundInfo(name, true).source; };
    sounds.PlayBgm("HospitalMusic");
    sounds.PlayBgm("EmergencyMusic");
    CHECK_FALSE(source("HospitalMusic").IsPlaying());
    CHECK(source("EmergencyMusic").IsPlaying());
    sounds.PlaySound("UIButton");
    sounds.SetMusic(false);
    CHECK(source("EmergencyMusic").Volume() == 0);
    CHECK(source("UIButton").Volume() == 1);
    sounds.PlayMusic("Reward");
    CHECK(source("Reward").Volume() == 0);
}

TEST_CASE("a loop sounds as long as somebody asks for it") {
    Stage stage;
    Kx::SoundManager& sounds = *Kx::SoundManager::Instance();
    for (int time = 0; time < 5; time++) {
        sounds.PlaySoundLoopStop("HospitalMusic", 9);
        Stage::Wait(0.1);
        CHECK(sounds.getSoundInfo("HospitalMusic", false).source.IsPlaying());
    }
    Stage::Wait(0.15);
    CHECK_FALSE(sounds.getSoundInfo("HospitalMusic", false).source.IsPlaying());
}

TEST_CASE("a scene's tune follows its switch") {
    Stage stage;
    SceneObject& object = Stage::Put("Music");
    object.Hide();
    auto& music = object.Add<Kx::MusicManager>();
    music.sounds_VOXLE.clip = "HospitalMusic";
    object.Show();
    Stage::Frame();
    for (bool isOn : {true, false, true}) {
        music.MusicEnabled(isOn);
        CHECK(music.sounds_VOXLE.source->IsPlaying() == isOn);
    }
}
