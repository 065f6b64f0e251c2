// Chat groups in which red packets are handed out.
#pragma once
#include "sdk/ModuleAnswers.h"
#include "sdk/MonoSingleton.h"

namespace Qz {

class HbGroupManager final : public Extend::MonoSingleton<HbGroupManager> {
    template <class... Args>
    using Request = ModuleRequest<HbGroupManager, Args...>;

public:
    static constexpr const char *kName = "HbGroupManager", *kAnswer = "GetHbGroupInfoCallBack";
    using HbGroupInfoCallback = ModuleAnswers<HbGroupManager>::Callback;

    static constexpr Request<> getChatList{"getChatList", "get_session"};
    static constexpr Request<int /*numWx*/> getWeChatInfo{"getWeChatInfo", "get_wx"};
    static constexpr Request<int /*queueNum*/, Text /*sessionId*/> getHbGroupMsg{"getHbGroupMsg", "send_msg"};
    static constexpr Request<Text /*userId*/> getUserSysInfo{"getUserSysInfo", "sys_message"};

    static constexpr auto& GetHbGroupInfo = ModuleAnswers<HbGroupManager>::Wait;  // asks nobody, only waits
    static constexpr auto& Messages = ModuleAnswers<HbGroupManager>::Messages;
};

}  // namespace Qz
