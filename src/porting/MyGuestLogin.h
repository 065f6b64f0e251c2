// Logs the player in as a guest when the game starts, without a question. What came of it can be read here.
#pragma once
#include <string>

#include "engine/Event.h"
#include "porting/SingletonComponent.h"

namespace Kx {

class MyGuestLogin final : public SingletonComponent<MyGuestLogin> {
public:
    static constexpr const char* kName = "Kx.MyGuestLogin";

    static inline PerRun<bool> LoginSucc, LoginFail;
    static inline PerRun<std::string> LoginFail_Des;

    void StartGuestLogin();
    void Describe(Report& report) const override;

private:
    static void LoginCallBack(bool succ, const std::string& response);

    bool initLoginData = false;
    bool IsFirstLogin = false;  // of this phone
};

}  // namespace Kx
