/*
 * Holds the calls that need a choice before they can be sent: which request fits the arguments, or
 * which flag goes with them. Each one passes callFun on, and the outcome comes back through
 * ModuleAnswers under the action word.
 */
#include "sdk/NetCashManager.h"

#include "engine/Text.h"

namespace Qz {

namespace {
// The alias inside the class is private, so kPayOut at namespace scope needs its own.
template <class... Args>
using Request = ModuleRequest<NetCashManager, Args...>;

// One method pays to either: an account that is logged in, or one that is named.
constexpr Request<Text, Text, Text, float, Text, Text, Text> kPayOut{"netCashAliWithDraw", "aliWithdraw"};
constexpr const char *kByOpenId = "1", *kByAccount = "2";
}  // namespace

void NetCashManager::NetCashBind(Text openId, Text accessToken, NetCashInfoCallback callFun, Text nickName,
                                 Text head) {
    // Spaces alone count as missing. This branch leaves accessToken out, since NetCashBindAL takes
    // only the openId.
    if (Trim(nickName).empty() || Trim(head).empty())
        NetCashBindAL(openId, std::move(callFun));
    else
        NetCashBindWX(openId, accessToken, nickName, head, std::move(callFun));
}

void NetCashManager::NetCashWithdraw(Text drawType, float amount, NetCashInfoCallback callFun,
                                     Text userType) {
    // Both forms share one method name and one action word and differ only in their arguments, so
    // their answers come back alike.
    if (Trim(userType).empty())
        Request<Text, float>{"netCashWithdraw", "withdraw"}(drawType, amount, std::move(callFun));
    else
        Request<Text, Text, float>{"netCashWithdraw", "withdraw"}(userType, drawType, amount,
                                                                  std::move(callFun));
}

void NetCashManager::NetCashAliWithDrawOpenId(Text openId, Text userId, float amount, Text desc,
                                              Text wlevel_id, NetCashInfoCallback callFun) {
    // The flag says how to read the argument before it, here an openId; the name stays empty.
    kPayOut(userId, openId, kByOpenId, amount, desc, "", wlevel_id, std::move(callFun));
}
void NetCashManager::NetCashAliWithDrawAccount(Text name, Text account, Text userId, float amount, Text desc,
                                               Text wlevel_id, NetCashInfoCallback callFun) {
    kPayOut(userId, account, kByAccount, amount, desc, name, wlevel_id, std::move(callFun));
}

}  // namespace Qz
