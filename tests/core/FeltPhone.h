// A phone that only remembers how it was shaken.
#pragma once
#include "sdk/AndroidBridge.h"

struct FeltPhone final : Qz::JavaBridge {
    FeltPhone() { Qz::AndroidBridge::Connect(this); }
    ~FeltPhone() override { Qz::AndroidBridge::Disconnect(*this); }
    Qz::SdkValue CallFun(std::string_view funName, std::span<const Qz::SdkValue> args) override {
        if (funName == "shockPhoneTime") shakes++, milliseconds = *args[0].As<int64_t>();
        return {};
    }
    int shakes = 0;
    int64_t milliseconds = 0;
};
