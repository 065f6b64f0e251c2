#include <doctest/doctest.h>

#include "engine/sound/SoundBank.h"
#include "services/SoundEffects.h"

TEST_CASE("every effect and every tune has a recipe") {
    for (const char* name : kSoundEffectNames) {
        CAPTURE(name);
        REQUIRE(SoundBank::Get().Find(name));
        CHECK(SoundBank::Get().Find(name)->seconds < 5);
    }
    for (const char* name : {"HospitalMusic", "BeautyMusic", "PetMusic", "EmergencyMusic"}) {
        REQUIRE(SoundBank::Get().Find(name));
        CHECK(SoundBank::Get().Find(name)->seconds >= 45);
        CHECK(SoundBank::Get().Find(name)->loops);
    }
}
