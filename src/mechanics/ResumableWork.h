// Work that anybody may begin, leave and finish: treating, cleaning, parking cars.
//
// The player works by standing there, a staff member by walking up. Whoever leaves, the progress stays, and
// the next worker does only the rest.
#pragma once
#include "engine/Event.h"
#include "engine/Tween.h"

enum class Worker { Player, Helper };

class ResumableWork {
public:
    explicit ResumableWork(Component& place) : place(place) {}

    float progress = 0;  // exactly 1 finishes

    // `fullSeconds` is what the whole work takes this worker. False while the other one works here.
    bool Begin(Worker who, double fullSeconds);
    void Break();   // walks off; the progress stays
    void Pause();   // a staff member is being trained
    void Resume();
    void StartOver() { Break(), progress = 0; }
    bool IsWorking() const { return running.IsAlive(); }
    bool IsWorking(Worker who) const { return IsWorking() && worker == who; }

    Event<float> changed;    // for ring and blend shapes
    Event<Worker> finished;  // once, after `changed` was given exactly 1

private:
    Component& place;
    Worker worker = Worker::Player;
    Tween running;
};
