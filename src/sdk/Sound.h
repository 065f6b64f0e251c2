// Silence while adverts run. It counts them and gives back the state from before the first one, so an advert
// inside an advert neither wakes the game too early nor leaves it mute.
#pragma once

namespace Qz::Extend {

class Sound {
public:
    static void SoundMute();
    static void SoundOpen();
    static void Restore();  // no advert is left, whatever was reported: the player is back in the game
};

}  // namespace Qz::Extend
