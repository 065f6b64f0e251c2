#include "mechanics/ResumableWork.h"

#include <algorithm>

bool ResumableWork::Begin(Worker who, double fullSeconds) {
    if (progress >= 1 || (IsWorking() && worker != who)) return false;
    running.Kill();
    worker = who;
    double rest = std::max(fullSeconds, 0.0) * (1 - progress);
    // The end is told by the tween itself, so that listeners may start the next piece of work at once.
    running = TweenValue(place, progress, 1.0f, rest, [this](float value) { progress = value; })
                  .With(Ease::OutQuad)
                  .OnUpdate([this] { changed(progress); })
                  .Then([this] { finished(worker); });
    return true;
}

void ResumableWork::Break() { running.Kill(); }
void ResumableWork::Pause() { running.Pause(); }
void ResumableWork::Resume() { running.Play(); }
