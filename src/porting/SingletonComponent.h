// A manager of which there is one for the whole run, and so it outlives every scene. Asking for it makes it;
// a second copy that a scene brings along removes itself.
#pragma once
#include "engine/World.h"

namespace Kx {

template <class T>
class SingletonComponent : public Component {
public:
    SingletonComponent() = default;
    SingletonComponent(const SingletonComponent&) = delete;

    static T* Instance() {
        if (instance) return instance.Get();
        SceneObject& object = SceneObject::Make(T::kName);
        World::Get().KeepAcrossScenes(object);
        return (instance = object.Add<T>()).Get();
    }
    static T* Existing() { return instance.Get(); }  // none before the first use

    void OnCreated() override {
        if (!instance) {
            instance = static_cast<T*>(this);
            World::Get().KeepAcrossScenes(Object());
        } else if (instance.Get() != this) {
            Object().Destroy();
        }
    }

private:
    static inline Ref<T> instance;
};

}  // namespace Kx
