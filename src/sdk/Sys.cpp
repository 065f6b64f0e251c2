#include "sdk/Sys.h"

#include "engine/SceneObject.h"

namespace Qz::Extend {

SceneObject* Sys::FindChild(const SceneObject& trans, std::string_view goName) {
    if (SceneObject* child = trans.Child(goName)) return child;
    for (const SceneObject* child : trans.Children())
        if (SceneObject* found = FindChild(*child, goName)) return found;
    return nullptr;
}

}  // namespace Qz::Extend
