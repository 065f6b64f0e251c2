// Red packets: small sums of real money for playing.
#pragma once
#include "sdk/MonoSingleton.h"
#include "sdk/PendingAnswers.h"
#include "sdk/SdkMessage.h"
#include "sdk/SdkOperation.h"

namespace Qz {

enum class DomainType { Game, App };

class CashManager final : public Extend::MonoSingleton<CashManager> {
public:
    static constexpr const char* kName = "CashManager";
    using RedPacketInfoCallback = PendingAnswer<bool, Text>::Callback;

    // Only the newest of those who ask with a callback is answered.
    static void setDomainType(DomainType type);
    static void getCashConfig(RedPacketInfoCallback callFun = {});
    static void reportBalance(float redBalance, int videoNumbs, RedPacketInfoCallback callFun = {});
    static void cashMoney(int type, Text openid, Text accessToken, float amount, int withdrawType,
                          RedPacketInfoCallback callFun = {});
    static void GetRedPacketInfo(RedPacketInfoCallback callFun);  // asks nobody, only waits

    static std::span<const SdkMessage> Messages();
};

}  // namespace Qz
