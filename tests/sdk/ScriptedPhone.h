// The phone's native half for one test: it answers what the test has written down and keeps what it was
// asked.
#pragma once
#include <map>

#include "Stage.h"
#include "sdk/AndroidBridge.h"

struct ScriptedPhone final : Qz::JavaBridge {
    struct Call {
        std::string name;
        std::vector<Qz::SdkValue> args;
        bool operator==(const Call&) const = default;
    };

    ScriptedPhone() { Qz::AndroidBridge::Connect(this); }
    ~ScriptedPhone() override { Qz::AndroidBridge::Disconnect(*this); }

    Qz::SdkValue CallFun(std::string_view funName, std::span<const Qz::SdkValue> args) override {
        if (funName == "d")
            Log::Info("{}: {}", args[0].Text(), args[1].Text());
        else
            calls.push_back({std::string(funName), {args.begin(), args.end()}});
        auto answer = answers.find(funName);
        return answer == answers.end() ? Qz::SdkValue() : answer->second;
    }
    Qz::SdkValue CallActivityFun(std::string_view funName, std::span<const Qz::SdkValue> args) override {
        return CallFun(funName, args);
    }
    int Count(std::string_view funName) const {
        return int(
            std::count_if(calls.begin(), calls.end(), [&](auto& call) { return call.name == funName; }));
    }
    // A late answer; it has arrived when this returns.
    static void Say(std::string manager, std::string method, std::string payload) {
        Qz::AndroidBridge::SendMessage(std::move(manager), std::move(method), std::move(payload));
        Stage::Frame();
    }
    static void EndAdvert(const std::string& placement, int result) {
        Say("ADManager", "VideoCallBack",
            "{\"adName\":\"" + placement + "\",\"adResult\":" + std::to_string(result) + ",\"ecpm\":35}");
    }

    std::map<std::string, Qz::SdkValue, std::less<>> answers;
    std::vector<Call> calls;
};
