// Standing still in a zone: bins, stations, panels and gates wait for it. Walking through does nothing.
#pragma once

struct StandSettings {
    float seconds = 0;          // 0: the first still moment is enough
    bool movingResets = false;  // elsewhere moving only pauses the count
    bool marksBusy = false;     // the player counts as busy while waiting
};

// Counts how long the player stands still in a zone. It completes once a visit; only leaving arms it again.
class StandTimer {
public:
    explicit StandTimer(StandSettings settings = {}) : settings(settings) {}

    void Enter();
    bool Stay(float stepSeconds, bool isMoving);  // true in the step that completes the stand
    void Leave();
    bool IsDone() const { return isDone; }
    float Seconds() const { return seconds; }
    float Ring() const;  // share of the time, eased out-quad

    StandSettings settings;

private:
    float seconds = 0;
    bool isDone = false;
};
