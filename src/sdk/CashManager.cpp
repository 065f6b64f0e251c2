/*
 * Sends requests about red packets to the phone and hands the reply to a single waiting callback.
 * The requests share one reply message, so a reply doesn't say which of them it belongs to. Ask
 * therefore keeps just the one callback.
 */
#include "sdk/CashManager.h"

#include "engine/Event.h"

namespace Qz {

namespace {
PerRun<PendingAnswer<bool, Text>> getRedPacketInfoCallFun;

void Ask(CashManager::RedPacketInfoCallback callFun, Text funName, std::initializer_list<SdkValue> args) {
    // Set before the call goes out. Without a callback, as in setDomainType, an earlier one keeps
    // waiting.
    if (callFun) CashManager::GetRedPacketInfo(std::move(callFun));
    AndroidBridge::CallFun(funName, args);
}

void GetCashInfoCallBack(Text payload) {  // "info#something#0"; 0 is good
    std::vector<std::string> fields = SplitAnswer(payload, 3);
    // "abc#x#0" answers true with "abc"; the middle field is unused. Other field counts are
    // ignored.
    if (fields.size() == 3) getRedPacketInfoCallFun->Answer(fields[2] == "0", fields[0]);
}
}  // namespace

void CashManager::setDomainType(DomainType type) { Ask({}, "setDomainType", {int(type)}); }
void CashManager::getCashConfig(RedPacketInfoCallback callFun) {
    Ask(std::move(callFun), "getCashConfig", {});
}
void CashManager::reportBalance(float redBalance, int videoNumbs, RedPacketInfoCallback callFun) {
    Ask(std::move(callFun), "reportBalance", {redBalance, videoNumbs});
}
void CashManager::cashMoney(int type, Text openid, Text accessToken, float amount, int withdrawType,
                            RedPacketInfoCallback callFun) {
    Ask(std::move(callFun), "cashMoney", {type, openid, accessToken, amount, withdrawType});
}
void CashManager::GetRedPacketInfo(RedPacketInfoCallback callFun) {
    getRedPacketInfoCallFun->Wait(std::move(callFun));
}

std::span<const SdkMessage> CashManager::Messages() {
    static constexpr SdkMessage messages[] = {{"GetCashInfoCallBack", &GetCashInfoCallBack}};
    return messages;
}

}  // namespace Qz
