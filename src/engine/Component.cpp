#include "engine/Component.h"

#include "engine/Log.h"
#include "engine/Physics.h"
#include "engine/World.h"

void Component::SetOn(bool on) {
    if (isOn == on) return;
    isOn = on;
    if (!object || !object->IsShown() || !isCreated) return;
    World::Get().SetActive(*this, on);
}

void Component::Remove() {
    if (isLeaving) return;
    isLeaving = true;
    World::Get().leavingComponents.push_back(this);
}

RunningRoutine Component::Run(Routine routine) {
    if (!object || !object->IsShown() || !IsAlive()) {
        Log::Warning("{}: hidden, so its routine was not started", object ? object->Path() : "nowhere");
        return {};
    }
    return Scheduler::Get().Start(*this, std::move(routine));
}

void Component::Stop(RunningRoutine& routine) {
    Scheduler::Get().Stop(routine);
    routine = {};
}

void Component::StopRoutines() { Scheduler::Get().StopAll(*this); }

CallId Component::CallLater(double seconds, Callback call) {
    return World::Get().Schedule(this, seconds, 0, false, std::move(call));
}
CallId Component::CallEvery(double firstAfter, double every, Callback call) {
    return World::Get().Schedule(this, firstAfter, every, false, std::move(call));
}
CallId Component::CallLaterReal(double realSeconds, Callback call) {
    return World::Get().Schedule(this, realSeconds, 0, true, std::move(call));
}
void Component::CancelCall(CallId& call) {
    World::Get().Cancel(call);
    call = 0;
}
void Component::CancelCalls() {
    if (hasCalls) World::Get().CancelAll(*this);
}
bool Component::IsScheduled(CallId call) const { return World::Get().IsScheduled(call); }
