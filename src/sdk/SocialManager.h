// Accounts of other services: the chat app's, or the phone's own store's. The player logs in there, and the
// game may see the name and the picture.
#pragma once
#include <string>

#include "sdk/MonoSingleton.h"
#include "sdk/PendingAnswers.h"
#include "sdk/SdkMessage.h"
#include "sdk/SdkOperation.h"

namespace Qz {

enum class LoginType {
    TYPE_NULL = 0,
    TYPE_WX = 1,
    TYPE_DY = 1,
    TYPE_QQ = 2,
    TYPE_FACEBOOK = 3,
    TYPE_MSDK = 4,
    TYPE_AliGame = 5,
    TYPE_Downjoy = 6,
    TYPE_Vivo = 7,
    TYPE_AliPay = 8,
    TYPE_Common = 9,
    TYPE_Huawei = 10,
    TYPE_Xiaomi = 11,
    TYPE_Oppo = 12,
    CopyRight = 13,
    TYPE_Honor = 14
};

struct SocialUserInfo {
    std::string openid, accesstoken, nickname, headimgUrl, unionid;
    std::string userInfo;  // all that came, as JSON
    static SocialUserInfo From(std::string userInfo);
};

class SocialManager final : public Extend::MonoSingleton<SocialManager> {
public:
    static constexpr const char* kName = "SocialManager";
    using UserInfoCallback = PendingAnswer<bool, const SocialUserInfo&>::Callback;

    // The newest request of a kind is the one that is answered.
    static void Login(LoginType loginType = LoginType::TYPE_WX, PendingAnswer<bool>::Callback callFun = {});
    static void GetUserInfo(LoginType loginType = LoginType::TYPE_WX, UserInfoCallback callFun = {});
    static constexpr SdkOperation<void(SdkMap attributes)> Share{"share"};
    static void OpenWxCustomer(Text companyId, Text costumerUrl, PendingAnswer<int, Text>::Callback callFun);
    static LoginType GetLoginType();  // of the service that this copy of the game was built with

    static std::span<const SdkMessage> Messages();
};

}  // namespace Qz
