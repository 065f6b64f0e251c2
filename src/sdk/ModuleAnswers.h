// Modules of the publisher that ask much and are all answered alike: whether it went well, what was asked,
// and what came of it. The answer goes to the caller who has waited longest for the same thing.
#pragma once
#include "engine/Event.h"
#include "sdk/PendingAnswers.h"
#include "sdk/SdkMessage.h"
#include "sdk/SdkOperation.h"

namespace Qz {

template <class Manager>
struct ModuleAnswers {
    using Callback = std::function<void(bool result, Text action, Text desc)>;

    PendingAnswers<bool, Text, Text> dicFunc;

    static ModuleAnswers& Get() {
        static PerRun<ModuleAnswers> answers;
        return *answers;
    }
    static void Wait(Text action, Callback callFun) { Get().dicFunc.Wait(action, std::move(callFun)); }
    static void Take(Text payload) {  // "0#login#what came of it"; 0 is good
        std::vector<std::string> fields = SplitAnswer(payload, 3);
        if (fields.size() == 3) Get().dicFunc.Answer(fields[1], fields[0] == "0", fields[1], fields[2]);
    }
    static std::span<const SdkMessage> Messages() {
        static constexpr SdkMessage messages[] = {{Manager::kAnswer, &Take}};
        return messages;
    }
};

template <class Manager, class... Args>
using ModuleRequest = SdkRequest<&ModuleAnswers<Manager>::dicFunc, Args...>;

}  // namespace Qz
