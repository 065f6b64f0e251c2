// Plays the publisher's account server on a desktop. It knows one player, whose saved game lies in a folder
// of this computer: two profiles that use the same folder are this player's two phones.
#pragma once
#include <span>
#include <string>
#include <string_view>

#include "sdk/SdkValue.h"

namespace Qz {

struct GameSystem {
    static inline std::string folder;  // none: no server can be reached

    // Answers a call for the account server; false: it is none.
    static bool Take(std::string_view funName, std::span<const SdkValue> args);
};

}  // namespace Qz
