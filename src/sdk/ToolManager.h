// Small services of the phone: vibration, leaving the game, short messages, requests to a server.
#pragma once
#include <functional>

#include "sdk/CoreRecords.h"
#include "sdk/MonoSingleton.h"
#include "sdk/SdkOperation.h"

namespace Qz {

class ToolManager final : public Extend::MonoSingleton<ToolManager> {
public:
    static constexpr const char* kName = "ToolManager";

    static constexpr SdkOperation<void()> ShockPhone{"shockPhone"};
    static constexpr SdkOperation<void(int64_t millseconds)> ShockPhoneTime{"shockPhoneTime"};
    static constexpr SdkOperation<void()> ApplicationExit{"applicationExit"};
    static constexpr SdkOperation<void()> SetKeyEnable{"setKeyEnable"};
    static constexpr SdkOperation<void(Text str)> ShowToast{"showToast"};

    // Posts `requestParams`. One of the two is called, once: with the answer, or with what went wrong.
    using TextCallback = std::function<void(const std::string&)>;
    static void HttpRequest(std::string_view url, std::string requestParams, TextCallback onSuccess = {},
                            TextCallback onError = {});

    static std::string DictionaryToJson(const TextPairs& dict);
    static bool IsJson(std::string_view jsonString);  // a whole object
};

}  // namespace Qz
