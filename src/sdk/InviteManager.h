// Friends who were invited to the game, and what the player earns by them.
#pragma once
#include "sdk/ModuleAnswers.h"
#include "sdk/MonoSingleton.h"

namespace Qz {

class InviteManager final : public Extend::MonoSingleton<InviteManager> {
    // Binds each request here to this manager's own ModuleAnswers. Another manager that uses the
    // same action word has a separate dicFunc, so their answers can't mix.
    template <class... Args>
    using Request = ModuleRequest<InviteManager, Args...>;

public:
    // Both stay public because templates outside the class read them: MonoSingleton::Instance
    // names the scene object by kName, and ModuleAnswers::Messages registers Take under kAnswer.
    static constexpr const char *kName = "InviteManager", *kAnswer = "GetInviteInfoCallBack";
    using InviteInfoCallback = ModuleAnswers<InviteManager>::Callback;

    static constexpr Request<> InviteShare{"inviteShare", "share"};
    static constexpr Request<> InviteVisit{"inviteVisit", "visit"};
    static constexpr Request<> InviteLogin{"inviteLogin", "login"};
    static constexpr Request<> GetInviteInfo{"getInviteInfo", "info"};
    // Answers are matched by the action word alone, without the page. Two pages asked for at once
    // are told apart only by who has waited longer.
    static constexpr Request<int /*page*/, int /*offset*/> GetInviteDevoteList{"getInviteDevoteList",
                                                                               "devoteList"};
    static constexpr Request<int /*page*/, int /*offset*/> GetInviteDrawList{"getInviteDrawList",
                                                                             "withdrawList"};
    static constexpr Request<int /*ecpm*/> InviteADReport{"inviteADReport", "adReport"};
    static constexpr Request<Text /*openId*/, Text /*accessToken*/, Text /*nickName*/, Text /*head*/>
        InviteBindWX{"inviteBindWX", "bindwx"};
    static constexpr Request<Text /*drawType*/, float /*amount*/> InviteWithDraw{"inviteWithDraw",
                                                                                 "withdraw"};
    static constexpr Request<> InviteGetRankInfo{"inviteGetRankInfo", "rank"};
    static constexpr Request<int /*level*/> InvitePassReport{"invitePassReport", "passReport"};

    // Sends no request, only queues a callback for an action word. "0#rank#text" then calls the
    // one waiting for "rank" with true, "rank" and "text".
    static constexpr auto& SetInviteInfoCallBack = ModuleAnswers<InviteManager>::Wait;
    static constexpr auto& Messages = ModuleAnswers<InviteManager>::Messages;
};

}  // namespace Qz
