#include "mechanics/rooms/ResumableWork.h"

#include <algorithm>

bool ResumableWork::Begin(Worker who, float fullSeconds) {
    if (isWorking) return false;
    worker = who, isWorking = true;
    float rest = std::max(0.0f, fullSeconds * (1 - progress));
    ring = TweenField(owner, progress, 1, rest).With(Ease::OutQuad).OnUpdate([this] { Advance(); });
    return true;
}

void ResumableWork::Advance() {
    changed(progress);
    if (progress != 1 || !isWorking) return;
    ring.Kill();
    isWorking = false;
    finished(worker);
}

void ResumableWork::Break() {
    ring.Kill();
    isWorking = false;
}

void ResumableWork::Pause() { ring.Pause(); }
void ResumableWork::Resume() { ring.Play(); }

void ResumableWork::Clear() {
    Break();
    progress = 0;
    changed(progress);
}
