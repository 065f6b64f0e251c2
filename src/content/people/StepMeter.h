// Finds out how fast a shown thing goes, so that nobody has to tell its legs.
#pragma once
#include "engine/Clock.h"
#include "engine/SceneObject.h"

class StepMeter {
public:
    struct Reading {
        float seconds;        // of game time since the last one
        float speed;          // metres a second over the floor
        bool isBack = false;  // nobody saw it for a while
    };

    // Once for each picture. Who is set down elsewhere doesn't run there.
    Reading Read(const SceneObject& walker) {
        double now = Clock::Get().GameSeconds();
        Vector3 place = Flat(walker.Position());
        float seconds = float(now - readAt), way = glm::distance(place, readPlace);
        readAt = now, readPlace = place;
        if (seconds <= 0) return {0, last};
        last = way / seconds < kFastest ? way / seconds : 0;
        return {glm::min(seconds, 0.1f), last, seconds > kLongAgo};
    }

private:
    static constexpr float kFastest = 12;    // metres a second
    static constexpr float kLongAgo = 0.5f;  // seconds
    double readAt = -1;
    Vector3 readPlace{0};
    float last = 0;
};
