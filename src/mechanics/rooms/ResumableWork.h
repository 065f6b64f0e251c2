// Work with a ring: treating, cleaning, taking cars.
#pragma once
#include "engine/Component.h"
#include "engine/Event.h"
#include "engine/Tween.h"

enum class Worker : uint8_t { Player, Helper };

// Work that anybody may begin, leave and finish. Whoever leaves, the progress stays, and the next worker does
// only the rest of it: (1 - progress) of their own full time.
class ResumableWork {
public:
    explicit ResumableWork(Component& owner) : owner(owner) {}
    ResumableWork(const ResumableWork&) = delete;
    ~ResumableWork() { ring.Kill(); }

    float progress = 0;  // exactly 1 finishes

    // False while somebody works here already. A time of 0 or less takes one frame.
    bool Begin(Worker who, float fullSeconds);
    void Break();   // the worker walks off; the progress stays
    void Pause();   // a staff member is being upgraded
    void Resume();  // and goes on
    void Clear();   // for the next piece of work
    bool IsWorking() const { return isWorking; }
    bool IsWorking(Worker who) const { return isWorking && worker == who; }

    Event<float> changed;    // ring and blend shapes
    Event<Worker> finished;  // once, after `changed` was given exactly 1

private:
    void Advance();

    Component& owner;
    Tween ring;
    Worker worker = Worker::Player;
    bool isWorking = false;
};
