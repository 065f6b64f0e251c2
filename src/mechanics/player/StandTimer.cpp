#include "mechanics/player/StandTimer.h"

#include <algorithm>

#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"

void StandTimer::Enter() {
    if (!isDone) seconds = 0;
}

bool StandTimer::Stay(float stepSeconds, bool isMoving) {
    if (isDone) return false;
    if (isMoving) {
        if (settings.movingResets) seconds = 0;
        return false;
    }
    if (settings.marksBusy) Hospital().Player().PlayerBusy(true);
    seconds += stepSeconds;
    isDone = seconds >= settings.seconds;
    return isDone;
}

void StandTimer::Leave() {
    if (settings.marksBusy) Hospital().Player().PlayerBusy(false);
    seconds = 0;
    isDone = false;
}

float StandTimer::Ring() const {
    if (settings.seconds <= 0) return isDone;
    float left = 1 - std::min(1.0f, seconds / settings.seconds);
    return 1 - left * left;
}
