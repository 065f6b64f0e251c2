#include <set>

#include "content/KnownHospital.h"
#include "engine/Stage.h"
#include "mechanics/player/CallsPlayer.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "services/SoundManager.h"

namespace {
// Sounds that don't end by themselves.
std::string Heard() {
    std::string names;
    for (const SoundSource& sound : SoundManager::Instance()->SoundList)
        if (sound.Loops() && sound.IsPlaying()) names.append(sound.Clip()).append(" ");
    return names;
}

void StandAt(Vector3 place, double seconds) {
    Hospital().Player().Object().SetPosition(place);
    Stage::Wait(seconds);
}
}  // namespace

TEST_CASE("work falls silent once it is done, and when the player leaves in the middle of it") {
    std::set<std::string> heard;
    for (std::string scene : {"ThematicHospitalScene", "BeautyHospitalScene", "VeterinaryScene"}) {
        CAPTURE(scene);
        Stage stage;
        OpenKnownHospital(scene);
        Stage::Wait(10);
        const Vector3 away = Hospital().Player().Object().Position();
        for (int round = 0; round < 6; round++)
            for (const CallsPlayer* work : CallsPlayer::All()) {
                std::optional<PlayerCall> call = work->IsThere() ? work->CallPlayer() : std::nullopt;
                if (!call) continue;
                StandAt(call->place, 0.5);
                heard.insert(Heard());
                if (round % 2) Stage::Wait(4);
                StandAt(away, 1.5);  // the desk finishes what it has begun
                CHECK(Heard() == "");
            }
    }
    for (const char* sound : {"Loading ", "LoadingDoctor ", "MoneySpending ", "RecepsionLoading "})
        CHECK(heard.contains(sound));
}
