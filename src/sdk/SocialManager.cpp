#include "sdk/SocialManager.h"

#include <fmt/format.h>

#include "engine/Event.h"
#include "engine/Text.h"
#include "engine/formats/Json.h"
#include "sdk/CoreManager.h"

namespace Qz {

namespace {
struct Answers {
    PendingAnswer<bool> _loginCallFun;
    PendingAnswer<bool, const SocialUserInfo&> _getUserInfoCallFun;
    PendingAnswer<int, Text> _wxConsumerCallFun;
};
PerRun<Answers> waiting;

// Names, pictures and access tokens stay out of the log: only how it went may be read there.
void Note(Text what, bool isGood) {
    CoreManager::Log("Social", fmt::format("Social {} result = {}", what, isGood));
}

void LoginCallBack(Text result) {
    if (!waiting->_loginCallFun.IsWaiting()) return;
    bool isGood = result == "true";
    Note("LoginCallBack", isGood);
    waiting->_loginCallFun.Answer(isGood);
}

void GetUserInfoCallBack(Text result) {
    constexpr Text kGoodEnd = "#true";
    if (!waiting->_getUserInfoCallFun.IsWaiting()) return;
    bool isGood = result.ends_with(kGoodEnd);
    Note("GetUserInfoCallBack", isGood);
    if (isGood) result.remove_suffix(kGoodEnd.size());
    waiting->_getUserInfoCallFun.Answer(
        isGood, isGood ? SocialUserInfo::From(std::string(result)) : SocialUserInfo());
}

void WxConsumerCallBack(Text result) {
    std::vector<std::string> fields = SplitAnswer(result, 2);
    std::optional<int> code = ParseInt(fields[0]);
    if (fields.size() < 2 || !code) return;
    Note("WxConsumerCallBack", *code == 0);
    waiting->_wxConsumerCallFun.Answer(*code, fields[1]);
}
}  // namespace

SocialUserInfo SocialUserInfo::From(std::string userInfo) {
    const Json json = Json::Parse(userInfo).value_or(Json());
    return {json["openid"].AsText(),     json["accesstoken"].AsText(), json["nickname"].AsText(),
            json["headimgUrl"].AsText(), json["unionid"].AsText(),     std::move(userInfo)};
}

std::span<const SdkMessage> SocialManager::Messages() {
    static constexpr SdkMessage messages[] = {{"LoginCallBack", &LoginCallBack},
                                              {"GetUserInfoCallBack", &GetUserInfoCallBack},
                                              {"WxConsumerCallBack", &WxConsumerCallBack}};
    return messages;
}

void SocialManager::Login(LoginType loginType, PendingAnswer<bool>::Callback callFun) {
    waiting->_loginCallFun.Wait(std::move(callFun));
    AndroidBridge::CallFun("login", {int(loginType)});
}

void SocialManager::GetUserInfo(LoginType loginType, UserInfoCallback callFun) {
    waiting->_getUserInfoCallFun.Wait(std::move(callFun));
    AndroidBridge::CallFun("getUserInfo", {int(loginType)});
}

void SocialManager::OpenWxCustomer(Text companyId, Text costumerUrl,
                                   PendingAnswer<int, Text>::Callback callFun) {
    waiting->_wxConsumerCallFun.Wait(std::move(callFun));
    AndroidBridge::CallFun("openWxCustomer", {companyId, costumerUrl});
}

LoginType SocialManager::GetLoginType() {
    static constexpr std::pair<Text, LoginType> services[] = {
        {"xiaomi", LoginType::TYPE_Xiaomi},      {"oppo", LoginType::TYPE_Oppo},
        {"vivo", LoginType::TYPE_Vivo},          {"huawei", LoginType::TYPE_Huawei},
        {"commonlogin", LoginType::TYPE_Common}, {"honor", LoginType::TYPE_Honor}};
    for (auto& [module, type] : services)
        if (CoreManager::IsExistModule(fmt::format("com.lorvexa.social:{}", module))) return type;
    return LoginType::TYPE_WX;
}

}  // namespace Qz
