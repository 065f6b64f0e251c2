// Yes and no in the profile.
#pragma once
#include "engine/Store.h"

namespace Kx {

struct GameData {
    static bool GetBool(std::string_view name, bool defaultValue) {
        return Store().GetInt(name, defaultValue) == 1;
    }
    static void SetBool(std::string_view name, bool value) { Store().SetInt(name, value); }
};

}  // namespace Kx
