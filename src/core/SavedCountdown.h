// What is left of a countdown, as it is kept while the game is closed.
#pragma once
#include <string>

#include "engine/Store.h"
#include "engine/WallClock.h"

struct SavedCountdown {
    std::string timeKey, momentKey;

    explicit SavedCountdown(const std::string& name)
        : timeKey("CooldownTime" + name), momentKey("CooldownTimestamp" + name) {}

    bool Exists() const { return Store().Has(timeKey); }
    float SecondsLeft() const { return Store().GetFloat(timeKey); }  // when it was saved
    int64_t SecondsSince() const { return WallClock::UnixSeconds() - Store().GetInt(momentKey); }

    void Write(float secondsLeft) const {
        Store().SetFloat(timeKey, secondsLeft);
        Store().SetInt(momentKey, int(WallClock::UnixSeconds()));
        Store().Save();
    }
    void Delete() const {
        Store().Delete(timeKey);
        Store().Delete(momentKey);
    }
};
