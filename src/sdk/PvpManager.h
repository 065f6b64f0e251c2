// Matches between players, and the prizes for winning them.
#pragma once
#include "sdk/ModuleAnswers.h"
#include "sdk/MonoSingleton.h"

namespace Qz {

class PvpManager final : public Extend::MonoSingleton<PvpManager> {
    template <class... Args>
    using Request = ModuleRequest<PvpManager, Args...>;

public:
    static constexpr const char *kName = "PvpManager", *kAnswer = "GetPvpInfoCallBack";
    using PvpInfoCallback = ModuleAnswers<PvpManager>::Callback;

    static constexpr Request<Text /*openId*/, Text /*nickName*/, Text /*head*/> PvpWXLogin{"pvpLogin",
                                                                                           "login"};
    static void PvpLogin(PvpInfoCallback callFun) { PvpWXLogin("", "", "", std::move(callFun)); }
    static constexpr Request<Text /*matchId*/> PvpGameStart{"pvpGameStart", "start"};
    static constexpr Request<Text /*transId*/> PvpReceiveAward{"pvpReceiveAward", "receiveAward"};
    static constexpr Request<Text /*awardId*/> PvpWithDraw{"pvpWithDraw", "withdraw"};
    static constexpr Request<int /*ecpm*/> PvpAdReport{"pvpAdReport", "adReport"};
    static constexpr Request<int /*page*/, int /*offset*/> PvpWithDrawList{"pvpWithDrawList", "withdrawList"};
    static constexpr Request<Text /*openid*/, Text /*nickName*/, Text /*head*/> PvpBindWX{"pvpBindWX",
                                                                                          "bindwx"};
    static constexpr Request<int /*ticketNum*/, int /*type*/> PvpTicketReport{"pvpTicketReport",
                                                                              "ticketReport"};

    static constexpr auto& GetPvpInfo = ModuleAnswers<PvpManager>::Wait;  // asks nobody, only waits
    static constexpr auto& Messages = ModuleAnswers<PvpManager>::Messages;
};

}  // namespace Qz
