// The one door between the game and the phone's native half.
#pragma once
#include <initializer_list>
#include <string>

#include "sdk/JavaBridge.h"

namespace Qz {

class AndroidBridge {
public:
    // Without a native half every call is answered with the operation's own default.
    static bool IsConnected() { return phone != nullptr; }
    static void Connect(JavaBridge* nativeHalf) { phone = nativeHalf; }
    static void Disconnect(const JavaBridge& nativeHalf) {
        if (phone == &nativeHalf) phone = nullptr;
    }

    static SdkValue CallFun(std::string_view funName, std::initializer_list<SdkValue> args = {});
    static SdkValue CallActivityFun(std::string_view funName, std::initializer_list<SdkValue> args = {});

    // A late answer to the manager of this name. It arrives between two frames, never inside the call that
    // asked, and reaches only the answers that the manager lists.
    static void SendMessage(std::string objectName, std::string method, std::string payload);

private:
    static inline JavaBridge* phone = nullptr;
};

}  // namespace Qz
