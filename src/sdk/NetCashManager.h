// Coins of the publisher that a player can turn into real money.
#pragma once
#include "sdk/ModuleAnswers.h"
#include "sdk/MonoSingleton.h"

namespace Qz {

class NetCashManager final : public Extend::MonoSingleton<NetCashManager> {
    template <class... Args>
    using Request = ModuleRequest<NetCashManager, Args...>;

public:
    static constexpr const char *kName = "NetCashManager", *kAnswer = "GetNetCashInfoCallBack";
    using NetCashInfoCallback = ModuleAnswers<NetCashManager>::Callback;

    // ---- The account
    static constexpr Request<> NetCashLogin{"netCashLogin", "guest_login"};
    static constexpr Request<Text /*openid*/, Text /*accessToken*/, Text /*nickName*/, Text /*head*/>
        NetCashWXLogin{"netCashWXLogin", "wx_login"};
    static constexpr Request<Text /*userId*/, Text /*apiToken*/> NetCashGetUserInfo{"netCashGetUserInfo",
                                                                                    "get_user"};
    static constexpr Request<Text /*openId*/, Text /*accessToken*/, Text /*nickName*/, Text /*head*/>
        NetCashBindWX{"netCashBindWX", "bind_wx"};
    static constexpr Request<Text /*openId*/> NetCashBindAL{"netCashBindAL", "bind_ali"};
    // Without a name or a picture it is an account of the payment app.
    static void NetCashBind(Text openId, Text accessToken, NetCashInfoCallback callFun, Text nickName = {},
                            Text head = {});

    // ---- Earning
    static constexpr Request<> NetCashEnterWallet{"netCashEnterWallet", "wallet"};
    static constexpr Request<int /*ecpm*/, Text /*scene*/, bool /*isVideo*/> NetCashQuickAward{
        "netCashQuickAward", "quick_award_common"};
    static constexpr Request<> NetCashGetPigglyInfo{"netCashGetPigglyInfo", "piggly"};
    static constexpr Request<> NetCashGetPiggly{"netCashGetPiggly", "get_piggly"};
    static constexpr Request<> NetCashGetCoins{"netCashGetCoins", "get_coins"};
    static constexpr Request<int /*ecpm*/> NetCashAwardCoins{"netCashAwardCoins", "award_coins"};

    // ---- Drawing money
    static constexpr Request<int /*requireType*/> NetCashRecordRequire{"netCashGetRecordRequire",
                                                                       "record_require"};
    static constexpr Request<> NetCashWithDrawConfig{"netCashGetWithDrawConfig", "get_withdraw_config"};
    // With a kind of user only where there is one.
    static void NetCashWithdraw(Text drawType, float amount, NetCashInfoCallback callFun, Text userType = {});
    static constexpr auto& NetCashLimitWithdraw = NetCashWithdraw;
    static constexpr Request<Text /*userType*/, float /*amount*/> NetCashCustomWithdraw{
        "netCashCustomWithDraw", "custom_withdraw"};
    static constexpr Request<Text /*drawId*/, Text /*userType*/, float /*amount*/> NetCashRequireWithDraw{
        "netCashGetRequireWithDraw", "require_withdraw"};
    static constexpr auto& NetCashNewWithDraw = NetCashRequireWithDraw;
    static constexpr Request<Text /*userType*/, Text /*drawType*/, float /*amount*/> NetCashWithDrawCoins{
        "netCashWithDrawCoins", "coins_withdraw"};
    static void NetCashAliWithDrawOpenId(Text openId, Text userId, float amount, Text desc, Text wlevel_id,
                                         NetCashInfoCallback callFun);
    static void NetCashAliWithDrawAccount(Text name, Text account, Text userId, float amount, Text desc,
                                          Text wlevel_id, NetCashInfoCallback callFun);

    static constexpr auto& GetNetCashInfo = ModuleAnswers<NetCashManager>::Wait;  // asks nobody, only waits
    static constexpr auto& Messages = ModuleAnswers<NetCashManager>::Messages;
};

}  // namespace Qz
