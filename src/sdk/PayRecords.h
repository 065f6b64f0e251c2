// Records of the store and of the payment server.
#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "sdk/SdkValue.h"

namespace Qz {

enum class PayStatus { PaySuccess = 1, PayFail = 0, PayCancel = -1, PayNetError = 2 };

// One thing to buy, as the store needs it described. Prices in hundredths of the currency.
struct PayParam {
    std::string payId;
    int price = 0;
    std::string payDesc, payCode, giftId, giftType;
    int giftNum = 1, giftPrice = 0;
    std::string levelId, tokenType;
    std::string custom;  // comes back with the outcome
    std::string payPush, userId;

    SdkMap ToDic() const;  // all values as texts
    std::string ToJson() const;
};

// A price of the store.
struct FeeItem {
    std::string code, desc, giftPercent;
    static std::optional<FeeItem> Parse(std::string_view text);
};

// Paid, but the player hasn't got it yet.
struct LostTrade {
    std::string tradeId;
    int payId = 0;
    std::string userData;
    static std::optional<LostTrade> Parse(std::string_view text);  // "trade#7#what it was for"
};

// An order, as the payment server knows it.
struct QueryOrderInfo {
    std::string payId, isConsume, tradeState;
    bool IsPaid() const { return tradeState == "SUCCESS" && isConsume == "false"; }  // and not yet used up
    static QueryOrderInfo Parse(std::string_view text);
};

}  // namespace Qz
