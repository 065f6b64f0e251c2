// The phone's store: purchases and their prices, trades that were paid but never arrived, its own exit dialog
// and the page with more games. `payType` names one of the store's ways to pay.
#pragma once
#include <vector>

#include "sdk/MonoSingleton.h"
#include "sdk/PayAnswers.h"
#include "sdk/SdkOperation.h"

namespace Qz {

class PayManager final : public Extend::MonoSingleton<PayManager> {
public:
    static constexpr const char* kName = "PayManager";
    using OrderPayCallbackHandler = PayAnswers::Callback;
    using OrderCallback = PendingAnswers<int, Text>::Callback;  // ret: 1 good, 0 refused, -1 no answer

    // ---- Purchases. `callFun` hears the outcome once.
    static void OrderPay(int payId, OrderPayCallbackHandler callFun);
    static void OrderPay(int payId, int price, OrderPayCallbackHandler callFun);
    static void OrderPay(int payId, Text userData, OrderPayCallbackHandler callFun);
    static void OrderPay(int payId, int price, Text userData, OrderPayCallbackHandler callFun);
    static void OrderPay(int payId, int price, int type, Text userData, OrderPayCallbackHandler callFun);
    static void OrderPay(int payId, int price, Text giftId, Text giftType, int giftNum, Text levelId,
                         Text tokenType, Text userdata, Text payPush, OrderPayCallbackHandler callFun);
    static void OrderPay(bool isUseConfig, const PayParam& payParam, OrderPayCallbackHandler callFun);
    static void OrderPay(bool isUseConfig, const SdkMap& dic, OrderPayCallbackHandler callFun);
    static void OrderPay(const PayParam& payParam, OrderPayCallbackHandler callFun);
    static void OrderPay(Text payId, OrderPayCallbackHandler callFun);
    static void OrderPayWithType(int payId, int price, int payType, Text userData,
                                 OrderPayCallbackHandler callFun);
    static void OrderPayWithType(Text payId, int price, int payType, Text userData,
                                 OrderPayCallbackHandler callFun);
    static void CheckOrder(Text orderId, OrderPayCallbackHandler callFun);
    static void ShowPayFailDialog(OrderPayCallbackHandler callFun);  // offers other ways to pay

    // ---- Trades that were paid and never arrived
    // `callFun` hears of each of them, now and with every later report that no purchase waits for.
    static void SetInventoryCallBack(OrderPayCallbackHandler callFun);
    static std::vector<LostTrade> GetLostTradeInfoList();
    static void ClearTradeInfoList(Text tradeId);
    static constexpr SdkOperation<std::string()> GetUnshippedOrderList{"getUnshippedOrderList"};
    static constexpr SdkRequest<&PayAnswers::orderCallback> GetUnshippedOrderListInThread{
        "getUnshippedOrderListInThread", "shipped"};
    static constexpr SdkOperation<std::string(Text orderId)> ConsumePayOrder{"consumePayOrder"};
    static constexpr SdkOperation<void(bool isConsumer)> SetConsumeOrderSwitch{"setConsumeOrderSwitch"};
    static constexpr SdkOperation<bool()> GetConsumeOrderSwitch{"getConsumeOrderSwitch", true};

    // ---- The payment server. Without its address or the game's key nothing can be asked.
    static bool HasOrderServer();
    static void QueryOrderInGame(std::string_view orderId, OrderCallback callFun);

    // ---- What things cost and how they can be paid
    static std::optional<FeeItem> GetFeeItemByTypeAndId(int payType, int payId);
    static std::optional<FeeItem> GetFeeItemByTypeAndId(int payType, Text payId);
    static std::optional<FeeItem> GetDefaultFeeItem(int payId);
    static std::optional<FeeItem> GetDefaultFeeItem(Text payId);
    static constexpr SdkOperation<std::string(int payType)> GetFeeInfoByType{"getFeeInfoByType"};
    static constexpr SdkOperation<std::string()> GetDefaultFeeInfo{"getDefaultFeeInfo"};
    static constexpr SdkOperation<int()> GetDefaultPayType{"getDefaultPayType"};
    static constexpr SdkOperation<bool()> IsPayReady{"isPayReady", true};
    static constexpr SdkOperation<bool(Text bp)> IsBillingPointExist{"isBillingPointExist", true};
    static constexpr SdkOperation<int(int id)> GetButtonType{"getButtonType"};
    static constexpr SdkOperation<int(int giftId)> GetGiftCtrlFlagUse{"getGiftCtrlFlagUse"};
    static void SetPayWxFirst();
    static void SetPayZfbFirst();

    // ---- Other pages of the store
    static constexpr SdkOperation<int()> GetMarketType{"getMarketType"};
    static constexpr SdkOperation<void(Text packageName)> OpenMarket{"openMarket"};
    static constexpr SdkOperation<void()> OpenAppraise{"openAppraise"};
    static constexpr SdkOperation<bool()> IsSupportExit{"isSupportExit", true};
    static constexpr SdkOperation<void()> OpenExitGame{"openExitGame"};
    static constexpr SdkOperation<bool()> IsMoreGameBtn{"isMoreGameBtn"};
    static constexpr SdkOperation<void()> OpenMoreGame{"openMoreGame"};
    static void ShowExitPanel();  // the store's own dialog, else the game's

    static void Note(Text what);  // into the phone's log
};

}  // namespace Qz
