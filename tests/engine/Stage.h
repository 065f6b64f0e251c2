// An empty world for one test, and components that write down what happens to them.
#pragma once
#include <doctest/doctest.h>

#include <string>

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Random.h"
#include "engine/Store.h"
#include "engine/WallClock.h"
#include "engine/World.h"

struct Stage {
    Stage() {
        Log::quiet = true, waited = 0;
        World::Get().Restart();
        Random::Seed(1);
        ReplaceStore(nullptr);
    }
    ~Stage() {
        World::Get().Restart();
        ReplaceStore(nullptr);  // a profile has a thread, which no forked test could end
        WallClock::FollowDevice();
        Log::quiet = false;
    }
    static SceneObject& Put(std::string name, SceneObject* parent = nullptr) {
        return SceneObject::Make(std::move(name), parent);
    }
    static void Wait(double seconds) {
        Count(seconds);
        World::Get().Advance(seconds);
    }
    static void Frame() {
        Count(1.0 / 60);
        World::Get().Frame(1.0 / 60);
    }

private:
    // Tests wait step by step for what must come. What never comes fails them.
    static void Count(double seconds) {
        constexpr double kMost = 2 * 60 * 60;
        REQUIRE((waited += seconds) < kMost);
    }

    static inline double waited = 0;  // game seconds
};
