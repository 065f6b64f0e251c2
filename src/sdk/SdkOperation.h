// Most of what the game asks of the phone only passes its arguments on. Each such operation is one row:
//
//     static constexpr SdkOperation<std::string()> GetChannel{"getChannel"};
//     static constexpr SdkOperation<std::string()> GetLanguage{"getLanguage", "zh"};
//
// and is called like a function: CoreManager::GetChannel(). The second value is the answer where the phone
// has none. An operation may have several forms: SdkOperation<void(Text), void(Text, Text)>.
#pragma once
#include <string>
#include <type_traits>

#include "sdk/AndroidBridge.h"

namespace Qz {

using Text = std::string_view;

// Stands for a Java name where the native half of this build has no such method.
inline constexpr const char* kNotSent = "";

struct SdkFallback {
    constexpr SdkFallback() = default;
    constexpr SdkFallback(int number) : number(number) {}
    constexpr SdkFallback(const char* text) : text(text) {}

    int number = 0;
    const char* text = "";
};

// A flag also comes as a number: only 1 means yes.
template <class Result>
Result ReadAnswer(const SdkValue& answer, SdkFallback fallback) {
    if constexpr (std::is_same_v<Result, std::string>) {
        return answer.As<std::string>() ? *answer.As<std::string>() : std::string(fallback.text);
    } else {
        int number = fallback.number;
        if (auto* flag = answer.As<bool>()) number = *flag;
        if (auto* whole = answer.As<int>()) number = *whole;
        return std::is_same_v<Result, bool> ? Result(number == 1) : Result(number);
    }
}

template <class Signature>
struct SdkForm;

template <class Result, class... Args>
struct SdkForm<Result(Args...)> {
    const char* javaName;
    SdkFallback fallback;

    Result operator()(Args... args) const {
        SdkValue answer = AndroidBridge::CallFun(javaName, {SdkValue(args)...});
        if constexpr (!std::is_void_v<Result>) return ReadAnswer<Result>(answer, fallback);
    }
};

template <class... Signatures>
struct SdkOperation : SdkForm<Signatures>... {
    constexpr explicit SdkOperation(const char* javaName, SdkFallback fallback = {})
        : SdkForm<Signatures>{javaName, fallback}... {}
    using SdkForm<Signatures>::operator()...;
};

// A row of an operation that is answered later. The caller waits in one of the lists of `Answers`, under
// `action` where the list has several kinds, and is called with what the phone reports:
//
//     static constexpr SdkRequest<&CoreAnswers::cdKeyCallFun, Text> UseCDKey{"useCDKey"};
//     CoreManager::UseCDKey(code, [](CDKeyState state, Text, Text) { ... });
template <auto kWaiting, class... Args>
struct SdkRequest;

template <class Answers, class Waiting, Waiting Answers::* kWaiting, class... Args>
struct SdkRequest<kWaiting, Args...> {
    const char* javaName;
    const char* action = "";

    void operator()(Args... args, typename Waiting::Callback callback) const {
        Waiting& waiting = Answers::Get().*kWaiting;
        if constexpr (requires { waiting.Wait(std::move(callback)); })
            waiting.Wait(std::move(callback));
        else
            waiting.Wait(action, std::move(callback));
        AndroidBridge::CallFun(javaName, {SdkValue(args)...});
    }
};

}  // namespace Qz
