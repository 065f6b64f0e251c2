#include <doctest/doctest.h>

#include "engine/sound/SoundBank.h"
#include "services/SoundEffects.h"

TEST_CASE("every effect and both tunes have a faultless recipe") {
    for (const std::string& error : CheckSoundRecipes()) FAIL_CHECK(error);
    for (const char* name : kSoundEffectNames) {
        CAPTURE(name);
        REQUIRE(SoundBank::Get().Find(name));
        CHECK(SoundBank::Get().Find(name)->seconds < 5);
    }
    for (const char* name : {"HospitalMusic", "EmergencyMusic"}) {
        REQUIRE(SoundBank::Get().Find(name));
        CHECK(SoundBank::Get().Find(name)->seconds >= 45);
        CHECK(SoundBank::Get().Find(name)->loops);
    }
}
