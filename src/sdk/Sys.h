// Finds things in a scene by their names alone.
#pragma once
#include <string_view>

class SceneObject;

namespace Qz::Extend {

struct Sys {
    // Anywhere below `trans`, hidden ones too. A direct child comes before a deeper one of the same name.
    static SceneObject* FindChild(const SceneObject& trans, std::string_view goName);
};

}  // namespace Qz::Extend
