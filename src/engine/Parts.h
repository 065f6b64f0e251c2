// Things that a scene may leave out. A missing one isn't shown, and showing it does nothing.
#pragma once
#include "engine/SceneObject.h"

inline bool IsShown(const Ref<SceneObject>& part) { return part && part->IsShown(); }
inline void SetShown(const Ref<SceneObject>& part, bool isShown) {
    if (part) part->SetActive(isShown);
}
