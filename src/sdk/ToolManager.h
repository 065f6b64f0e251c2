// Small services of the phone: vibration, leaving the game, short messages, requests to a server.
#pragma once
#include <functional>
#include <optional>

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
    static constexpr SdkOperation<std::string(Text json)> HexUnicodeToStr{kNotSent};

    // Posts `requestParams`. One of the two is called, once: with the answer, or with what went wrong.
    using TextCallback = std::function<void(const std::string&)>;
    static void HttpRequest(std::string_view url, std::string requestParams, TextCallback onSuccess = {},
                            TextCallback onError = {});
    // No phone sends streams yet: neither callback is called.
    static void HttpStreamRequest(std::string_view, std::string_view, std::string_view, TextCallback,
                                  TextCallback) {}

    static std::string DictionaryToJson(const TextPairs& dict);
    static bool IsJson(std::string_view jsonString);  // a whole object

    // ---- For requests that a server has to trust
    // The same entries under the same key give the same sign, in whatever order they come.
    static std::string GenSign(std::string_view appKey, TextPairs dic);
    static std::string DicToString(const TextPairs& dic);  // "a=1&b=2"
    static TextPairs StringToDic(std::string_view str);
    static std::string GetRandomString(int length);  // nobody can guess it; empty when that can't be had
    // With a key of 16, 24 or 32 bytes and 16 bytes to start from; none when they or the data don't fit.
    static std::optional<std::string> AesEncrypt(std::string_view data, std::string_view key,
                                                 std::string_view iv);
    static std::optional<std::string> AesDecrypt(std::string_view data, std::string_view key,
                                                 std::string_view iv);
    // The body of a stream request, packed with the tag that its answer has to bear; and that answer's text,
    // or none.
    static std::string StreamRequestByte(std::string_view value, std::string_view tag);
    static std::optional<std::string> StreamResponseString(std::string_view tag, std::string_view data);
};

}  // namespace Qz
