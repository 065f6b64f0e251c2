// A routine about somebody from the pool, for as long as they are there. They may be taken out of play at any
// moment, and their body be back as somebody else at once.
//
//     Run(Visit(*this, patient.Object(), Treat(patient)));
#pragma once
#include "engine/SceneObject.h"

// Ends with `stay`. When the guest has gone before that, it stops the stay and calls `whenLost`.
template <class WhenLost>
Routine Visit(Component& host, Ref<SceneObject> guest, Routine stay, WhenLost whenLost) {
    uint32_t timesHidden = guest->TimesHidden();
    RunningRoutine running = host.Run(std::move(stay));
    co_await Until([=] { return !running.IsRunning() || !guest || guest->TimesHidden() != timesHidden; });
    if (!running.IsRunning()) co_return;
    host.Stop(running);
    whenLost();
}
inline Routine Visit(Component& host, Ref<SceneObject> guest, Routine stay) {
    return Visit(host, guest, std::move(stay), [] {});
}
