// Questions of the game to the phone, whoever answers them.
#pragma once
#include "sdk/CoreManager.h"
#include "sdk/PayManager.h"
#include "sdk/ToolManager.h"

namespace Kx {

struct Platform {
    static constexpr auto& ApplicationExit = Qz::ToolManager::ApplicationExit;
    static constexpr auto& OpenPrivacyPolicy = Qz::CoreManager::OpenPrivacyPolicy;
    static constexpr auto& OpenUserAgreementByWeb = Qz::CoreManager::OpenUserAgreementByWeb;
    static constexpr auto& ShockPhone = Qz::ToolManager::ShockPhone;
    static constexpr auto& ShockPhoneTime = Qz::ToolManager::ShockPhoneTime;
    static constexpr auto& GetChannel = Qz::CoreManager::GetChannel;
    static constexpr auto& GetPrjid = Qz::CoreManager::GetPrjid;
    static constexpr auto& IsSupportExit = Qz::PayManager::IsSupportExit;
    static constexpr auto& OpenExitGame = Qz::PayManager::OpenExitGame;
};

}  // namespace Kx
