// A manager of the phone's side: a scene object of its own name, made on first use, that outlives every
// scene. Once the game ends it is gone for good.
#pragma once
#include "engine/Event.h"
#include "engine/World.h"

namespace Qz::Extend {

template <class T>
class MonoSingleton : public Component {
public:
    static T* Instance() {
        if (applicationIsQuitting || instance) return instance.Get();
        instance = World::Get().FindFirst<T>();
        if (instance) return instance.Get();
        SceneObject& object = SceneObject::Make(T::kName);
        World::Get().KeepAcrossScenes(object);
        return (instance = object.Add<T>()).Get();
    }
    void OnDestroyed() override { applicationIsQuitting = true; }

private:
    static inline Ref<T> instance;
    static inline PerRun<bool> applicationIsQuitting{false};
};

}  // namespace Qz::Extend
