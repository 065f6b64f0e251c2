// The native half of the game: adverts, stores, vibration and the like. On a phone it is Java code, on a
// desktop a stand-in plays its part, and a test scripts its answers.
#pragma once
#include <span>
#include <string_view>

#include "sdk/SdkValue.h"

namespace Qz {

class JavaBridge {
public:
    virtual ~JavaBridge() = default;
    // At once, and with an empty value for what it doesn't know. What takes time is reported later by
    // AndroidBridge::SendMessage.
    virtual SdkValue CallFun(std::string_view funName, std::span<const SdkValue> args) = 0;
    virtual SdkValue CallActivityFun(std::string_view funName, std::span<const SdkValue> args) { return {}; }
};

}  // namespace Qz
