// Statistics. Every event is told to the phone and forgotten: there is no answer.
#pragma once
#include "sdk/CoreRecords.h"
#include "sdk/MonoSingleton.h"
#include "sdk/SdkOperation.h"

namespace Qz {

// A charge, as the statistics want it. The members carry the names of the report.
struct PayChargeParam {
    std::string level_id, gift_id, gift_price, token_type, charge_money, pay_channel, payment_status,
        order_id, order_timestamp, is_replenish;
    std::string ToJson() const;
};

class TjManager final : public Extend::MonoSingleton<TjManager> {
public:
    static constexpr const char* kName = "TjManager";

    static constexpr SdkOperation<void(Text eventId), void(Text eventId, Text label),
                                  void(Text eventId, SdkMap attributes)>
        TJCustomEvent{"TJCustomEvent"};
    static constexpr SdkOperation<void(Text eventId, SdkMap attributes, int duration)> TJEventValue{
        "TJEventValue"};
    static constexpr SdkOperation<void(Text level)> StartLevel{"startLevel"};
    static constexpr SdkOperation<void(Text level, Text score)> FinishLevel{"finishLevel"};
    static constexpr SdkOperation<void(Text level, Text score)> FailLevel{"failLevel"};
    static constexpr SdkOperation<void(double money, double coin, int source)> TJPay{"TJPay"};
    static constexpr SdkOperation<void(double money, Text item, int number, double price, int source)>
        TJPayAndBuy{"TJPayAndBuy"};
    static constexpr SdkOperation<void(Text sid)> onPageStart{"onPageStart"};
    static constexpr SdkOperation<void(Text sid)> onPageEnd{"onPageEnd"};
    static constexpr SdkOperation<void(Text tradeId)> TJChargeResult{"TJChargeResult"};
    static constexpr SdkOperation<void(Text tradeId)> TjPayOnAccount{"TJChargeResult"};
    static constexpr SdkOperation<void(Text orderId, int payStatus, int isReplenish), void(Text json)>
        TjPayCharge{"TJPayCharge"};
    static constexpr SdkOperation<void(Text data)> SetALiYunUpData{"setALiYunUpData"};

    // ---- What every later event carries
    static void SetTjLevelId(Text levelId);
    static void SetTjActivityProgress(Text json);
    static void SetTjArtifact(const TextPairs& attributes);
    static void SetCommonParameter(const TextPairs& attributes);

    // ---- This build's native half has no such methods
    static constexpr SdkOperation<void(Text funcName, Text, Text, Text)> ZrCallFunc{kNotSent};
    static constexpr SdkOperation<void(Text json)> SetTjExtraData{kNotSent};
    static constexpr SdkOperation<void(Text json)> TjPayPurchase{kNotSent};
    static constexpr SdkOperation<void(Text eventId, Text val)> TjSendShowEvent{kNotSent};
    static constexpr SdkOperation<void(Text eventId, Text val)> TjSendClickEvent{kNotSent};
    static constexpr SdkOperation<void(Text val)> TjSendVideoShowEvent{kNotSent};
    static constexpr SdkOperation<void(Text eventId, Text val)> TjSendLevelEvent{kNotSent};
    static constexpr SdkOperation<void(Text eventId, Text val)> TjSendAccountEvent{kNotSent};
    static constexpr SdkOperation<void(Text eventId), void(Text eventId, Text val)> TjSendShareEvent{
        kNotSent};
    static constexpr SdkOperation<void(Text eventId), void(Text eventId, Text val)> TjSendTrackingEvent{
        kNotSent};
};

}  // namespace Qz
