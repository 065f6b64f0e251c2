// A manager of which there is one for the whole run. Asking for it makes it; a second copy that a scene
// brings along removes itself. Who places one in a scene keeps its object across scenes.
#pragma once
#include "engine/World.h"

namespace Kx {

template <class T>
class SingletonComponent : public Component {
public:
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
        } else if (instance.Get() != this) {
            Object().Destroy();
        }
    }

private:
    static inline Ref<T> instance;
};

}  // namespace Kx
