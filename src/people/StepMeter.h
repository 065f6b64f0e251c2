// Finds out how fast a shown thing goes, so that nobody has to tell its legs.
#pragma once
#include <utility>

#include "engine/Clock.h"
#include "engine/SceneObject.h"

class StepMeter {
public:
    struct Reading {
        float seconds;        // of game time since the last one
        float speed;          // metres a second over the floor
        bool isBack = false;  // nobody saw it for a while
        Vector3 push{0};      // how much faster it got, metres a second in the world
    };

    // Once for each picture. Somebody who is set down elsewhere doesn't run there.
    Reading Read(const SceneObject& walker) {
        double now = Clock::Get().GameSeconds();
        Vector3 place = walker.Position(), way = place - readPlace;
        float seconds = float(now - readAt), walked = glm::length(Flat(way));
        readAt = now, readPlace = place;
        if (seconds <= 0) return {0, last};
        bool isBack = seconds > kLongAgo, isSetDown = walked / seconds >= kFastest;
        last = isSetDown ? 0 : walked / seconds;
        Vector3 before = std::exchange(velocity, isBack || isSetDown ? Vector3(0) : way / seconds);
        return {glm::min(seconds, 0.1f), last, isBack, isBack || isSetDown ? Vector3(0) : velocity - before};
    }

private:
    static constexpr float kFastest = 12;    // metres a second
    static constexpr float kLongAgo = 0.5f;  // seconds
    double readAt = -1;
    Vector3 readPlace{0}, velocity{0};
    float last = 0;
};
