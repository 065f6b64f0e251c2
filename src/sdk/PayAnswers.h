// Settles purchases. The store's word isn't enough: before the game hears that one was paid, the
// payment server has to know the order as paid and not used up yet. It is asked every few seconds, and after
// half a minute without a clear answer the purchase counts as unsettled. The store then hands it over again
// with a later start, as it does with every trade until the player has got its goods.
#pragma once
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "sdk/PayRecords.h"
#include "sdk/PendingAnswers.h"
#include "sdk/SdkMessage.h"

namespace Qz {

class PayAnswers {
public:
    using Text = std::string_view;
    using Callback = std::function<void(PayStatus payStatus, Text payId, Text userData, Text orderId)>;

    static PayAnswers& Get();
    static std::span<const SdkMessage> Messages();

    // Each purchase waits for its own outcome. One without `payId` takes what no other purchase waits for.
    void Wait(std::string payId, std::string userData, Callback callFun);
    Callback _inventoryCallFun;  // hears of trades that were paid before this start
    PendingAnswers<int, Text> orderCallback;

private:
    struct Purchase {
        std::string payId, userData;
        Callback callFun;
    };
    struct Trade {
        PayStatus status;  // as the store has it
        std::string payId, userData, tradeId;
        Callback callFun;
        int count = 0;  // questions to the payment server
    };
    static void PayCheckCallBack(Text param);
    static void OrderCheckCallBack(Text info);

    void Take(Trade trade);
    std::optional<Purchase> FindPurchase(const Trade& trade);
    void AskServerLater(std::shared_ptr<Trade> trade);
    void Judge(std::shared_ptr<Trade> trade, int ret, Text result);
    bool IsRepeated(const Trade& trade) const;
    void Deliver(const Trade& trade, PayStatus status, Text payId);

    std::vector<Purchase> purchases;
    // Trades of this run by their ids: as what each one ended; none while it is being checked.
    std::map<std::string, std::optional<PayStatus>, std::less<>> knownTrades;
};

}  // namespace Qz
