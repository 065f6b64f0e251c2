// The answers that the native half may give to a manager, by name. A message that names anything else is
// dropped: it must not reach into the game.
#pragma once
#include <span>
#include <string_view>

namespace Qz {

struct SdkMessage {
    std::string_view method;
    void (*take)(std::string_view payload);
};

}  // namespace Qz
