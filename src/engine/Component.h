// Behaviour of a scene object. The engine calls what a class overrides, and only that, so an unused call
// costs nothing. Overrides are public.
#pragma once
#include <cstdint>
#include <type_traits>
#include <vector>

#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"
#include "engine/SmallFunction.h"

class Collider;
class Report;
class SceneObject;

// A delayed or repeating call; 0 is none.
using CallId = uint64_t;

class Component : public Living {
public:
    Component() = default;
    Component(const Component& other) : isOn(other.isOn) {}  // a copy starts its own life
    Component& operator=(const Component&) = delete;
    ~Component() override = default;

    // ---- Life
    virtual void OnCreated() {}    // once, when its object is first shown, even if the component is off
    virtual void OnShown() {}      // each time object and component together take effect ...
    virtual void OnHidden() {}     // ... or stop; also before the end
    virtual void OnStarted() {}    // once, before its first physics step, zone event or frame
    virtual void OnDestroyed() {}  // once, at its removal

    // ---- The frame
    virtual void OnPhysicsStep() {}
    virtual void OnFrame() {}
    virtual void OnAfterFrame() {}

    // ---- Zones and taps: also for colliders below this object that nobody nearer listens to
    virtual void OnZoneEnter(Collider& other) {}
    virtual void OnZoneStay(Collider& other) {}
    virtual void OnZoneLeave(Collider& other) {}
    virtual void OnTap() {}

    // ---- The phone
    virtual void OnPaused() {}
    virtual void OnResumed() {}
    virtual void OnFocusLost() {}
    virtual void OnFocusGained() {}
    virtual void OnQuitting() {}

    // The plain fields that scripts and the console may read: `report("owned", owned)("price", totalPrice);`
    virtual void Describe(Report& report) const {}

    // After a copy of its object was made. References to its own parts, `OwnRef`, mean the copy's by now.
    virtual void OnCloned() {}

    // This component as another class; none if it is no such thing.
    template <class T>
    T* As();

    SceneObject& Object() const { return *object; }
    bool IsOn() const { return isOn; }
    void SetOn(bool on);
    bool IsActive() const { return isActive; }  // on, and its object is shown
    // At the end of the frame. Object and children stay, and the plain fields remain readable.
    void Remove();

    // ---- Routines: they end when the object is hidden
    RunningRoutine Run(Routine routine);
    void Stop(RunningRoutine& routine);
    void StopRoutines();

    // ---- Calls later: they go on while the object is hidden, and end with the component
    using Callback = SmallFunction<void(), 32>;
    CallId CallLater(double seconds, Callback call);
    CallId CallEvery(double firstAfter, double every, Callback call);
    CallId CallLaterReal(double realSeconds, Callback call);
    void CancelCall(CallId& call);
    void CancelCalls();
    bool IsScheduled(CallId call) const;

private:
    friend class Physics;
    friend class SceneObject;
    friend class Scheduler;
    friend class World;

    enum Listens : uint16_t {
        kFrame = 1,
        kAfterFrame = 2,
        kPhysicsStep = 4,
        kZones = 8,
        kTaps = 16,
        kPhone = 32,
    };
    template <class T>
    static constexpr uint16_t WhatListens();

    SceneObject* object = nullptr;
    uint32_t firstRoutine = 0;
    int16_t order = 0;      // creation and frame order: the lower first
    uint16_t listens = 0;   // which calls its class overrides
    uint16_t enlisted = 0;  // which lists of the frame hold it
    bool isOn = true, isActive = false, isCreated = false, isStarted = false, isLeaving = false;
    bool hasCalls = false;
    Component* (*clone)(const Component&) = nullptr;
    uint32_t serial = 0;
    uint32_t kind = 0;  // a number for its class
};

// A class never changes its bases, so each pair of classes is asked only once: look-ups run all day.
template <class T>
T* Component::As() {
    enum : int32_t { kUnknown = INT32_MIN, kNo };
    static std::vector<int32_t> offsets;  // from the component to its `T`, by class
    if (kind >= offsets.size()) offsets.resize(kind + 1, kUnknown);
    int32_t& offset = offsets[kind];
    if (offset == kUnknown) {
        T* found = dynamic_cast<T*>(this);
        offset =
            found ? int32_t(reinterpret_cast<char*>(found) - reinterpret_cast<char*>(this)) : int32_t(kNo);
    }
    return offset == kNo ? nullptr : reinterpret_cast<T*>(reinterpret_cast<char*>(this) + offset);
}

template <class T>
constexpr uint16_t Component::WhatListens() {
    uint16_t result = 0;
#define ADD_IF_OVERRIDDEN(call, flag) \
    if constexpr (!std::is_same_v<decltype(&T::call), decltype(&Component::call)>) result |= flag;
    ADD_IF_OVERRIDDEN(OnFrame, kFrame)
    ADD_IF_OVERRIDDEN(OnAfterFrame, kAfterFrame)
    ADD_IF_OVERRIDDEN(OnPhysicsStep, kPhysicsStep)
    ADD_IF_OVERRIDDEN(OnZoneEnter, kZones)
    ADD_IF_OVERRIDDEN(OnZoneStay, kZones)
    ADD_IF_OVERRIDDEN(OnZoneLeave, kZones)
    ADD_IF_OVERRIDDEN(OnTap, kTaps)
    ADD_IF_OVERRIDDEN(OnPaused, kPhone)
    ADD_IF_OVERRIDDEN(OnResumed, kPhone)
    ADD_IF_OVERRIDDEN(OnFocusLost, kPhone)
    ADD_IF_OVERRIDDEN(OnFocusGained, kPhone)
    ADD_IF_OVERRIDDEN(OnQuitting, kPhone)
#undef ADD_IF_OVERRIDDEN
    return result;
}

// The one component of its kind in the loaded scene; none while there is none.
template <class T>
class Single {
public:
    static T* Instance() { return instance.Get(); }

protected:
    void BecomeInstance() { instance = static_cast<T*>(this); }

private:
    static inline Ref<T> instance;
};
