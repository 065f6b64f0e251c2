// The answers that the native half may give to a manager, by name. A message that names anything else is
// dropped: it must not reach into the game.
#pragma once
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Qz {

struct SdkMessage {
    std::string_view method;
    void (*take)(std::string_view payload);
};

// The fields of a payload, between "#". The last one keeps the rest; there are fewer when the payload has
// fewer, but always one.
std::vector<std::string> SplitAnswer(std::string_view payload, int fields);

}  // namespace Qz
