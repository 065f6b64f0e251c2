/*
 * Turns the store's reports into outcomes for the game. PayCheckCallBack splits a report, Take
 * drops repeats and pairs the trade with a waiting purchase, and a trade that needs confirming
 * circles between AskServerLater and Judge until Deliver calls back. Take opens an empty entry in
 * knownTrades and Deliver fills it in, which is how IsRepeated tells a running check from a
 * finished one. OrderCheckCallBack stands apart and only passes answers on to orderCallback.
 */
#include "sdk/PayAnswers.h"

#include <fmt/format.h>

#include "engine/Event.h"
#include "engine/Log.h"
#include "engine/Store.h"
#include "sdk/PayManager.h"
#include "sdk/TimerTask.h"

namespace Qz {

namespace {
constexpr int kBeatsBetweenQueries = 3;  // about a second each
// Ten queries, each after three beats, make about 30 seconds plus the time the answers take.
constexpr int kMostQueries = 10;
constexpr int kFreePayType = -1;         // this channel gives everything away: there are no orders
// Shorter ids never enter knownTrades, so their reports are never taken for repeats.
constexpr size_t kShortestOrderId = 11;  // what is shorter tells no orders apart

// An unknown word counts as PayFail.
PayStatus StatusOf(std::string_view word) {
    if (word == "Paysuccess") return PayStatus::PaySuccess;
    if (word == "Paycancel") return PayStatus::PayCancel;
    return word == "PayNetError" ? PayStatus::PayNetError : PayStatus::PayFail;
}
}  // namespace

PayAnswers& PayAnswers::Get() {
    static PerRun<PayAnswers> answers;
    return *answers;
}

std::span<const SdkMessage> PayAnswers::Messages() {
    static constexpr SdkMessage messages[] = {{"PayCheckCallBack", &PayCheckCallBack},
                                              {"OrderCheckCallBack", &OrderCheckCallBack}};
    return messages;
}

void PayAnswers::Wait(std::string payId, std::string userData, Callback callFun) {
    // Appending keeps the purchases in order of age, which FindPurchase relies on to prefer the
    // newest.
    if (callFun) purchases.push_back({std::move(payId), std::move(userData), std::move(callFun)});
}

// The best fit, and the newest of those that fit alike: an older one may have been left unanswered.
std::optional<PayAnswers::Purchase> PayAnswers::FindPurchase(const Trade& trade) {
    // 3 means payId and userData both match, 2 the payId alone, 1 a purchase that names no payId,
    // and 0 rules it out. For a trade "a"/"x", a waiting "a"/"x" beats a newer "a"/"y" by 3 to 2.
    auto fitOf = [&](const Purchase& one) {
        if (one.payId.empty()) return 1;
        if (one.payId != trade.payId) return 0;
        return one.userData == trade.userData ? 3 : 2;
    };
    auto best = purchases.end();
    for (auto one = purchases.begin(); one != purchases.end(); one++)
        if (int fit = fitOf(*one); fit > 0 && (best == purchases.end() || fit >= fitOf(*best))) best = one;
    if (best == purchases.end()) return {};
    // Moved out first, because erase invalidates the iterator. Once removed, a purchase can't be
    // answered by a second trade.
    Purchase found = std::move(*best);
    purchases.erase(best);
    return found;
}

// ---- What the store says

void PayAnswers::PayCheckCallBack(Text param) {
    std::vector<std::string> fields = SplitAnswer(param, 4);
    if (fields.size() < 3) return Log::Warning("The store's report doesn't hold what it should; dropped");
    fields.resize(4);  // the order's id may be missing
    PayManager::Note(fmt::format("PayCheckCallBack {} {}", fields[0], fields[1]));
    // A report holds payId, status word, userData and order id, in that order.
    Get().Take({StatusOf(fields[1]), fields[0], fields[2], fields[3], {}});
}

// The store says everything more than once. A trade that failed may still be paid later, though, and after
// one that nobody could check each further report counts.
bool PayAnswers::IsRepeated(const Trade& trade) const {
    auto known = knownTrades.find(trade.tradeId);
    if (known == knownTrades.end()) return false;
    // Empty while the check runs, and then every further report is a repeat. After PayFail or
    // PayCancel only a PaySuccess gets through; after PaySuccess nothing does.
    const std::optional<PayStatus>& end = known->second;
    bool isPaidAtLast = trade.status == PayStatus::PaySuccess && end && *end != PayStatus::PaySuccess;
    return !isPaidAtLast && end != PayStatus::PayNetError;
}

void PayAnswers::Take(Trade trade) {
    // Checked before FindPurchase, or a repeat could use up the callback of another purchase.
    if (IsRepeated(trade)) return PayManager::Note("PayCheckCallBack === 同一订单多次回调");
    std::optional<Purchase> purchase = FindPurchase(trade);
    trade.callFun = purchase ? purchase->callFun : _inventoryCallFun;
    // Leaves before the trade is noted in knownTrades, so a report that nobody could hear doesn't
    // turn the next one into a repeat.
    if (!trade.callFun) return;
    if (trade.tradeId.size() >= kShortestOrderId) knownTrades[trade.tradeId] = std::nullopt;

    if (PayManager::GetDefaultPayType() == kFreePayType)
        return trade.callFun(trade.status, trade.payId, trade.userData, trade.tradeId);
    bool isSettled = trade.status == PayStatus::PayCancel || trade.status == PayStatus::PayNetError;
    // The store's word is final for a trade without a waiting purchase and for one cancelled or
    // unchecked. PaySuccess and PayFail of a waiting purchase go on to the server.
    if (!purchase || isSettled) return Deliver(trade, trade.status, trade.payId);
    if (!PayManager::HasOrderServer()) return Deliver(trade, PayStatus::PayNetError, trade.payId);
    // Shared by the timer task and the query's callback, so the trade and its count live on from
    // round to round.
    AskServerLater(std::make_shared<Trade>(std::move(trade)));
}

// ---- What the payment server says

void PayAnswers::AskServerLater(std::shared_ptr<Trade> trade) {
    auto ask = [this, trade](int) {
        // Counted before the query, so Judge sees 1 at the first answer and gives up at the tenth.
        trade->count++;
        PayManager::QueryOrderInGame(trade->tradeId,
                                     [this, trade](int ret, Text result) { Judge(trade, ret, result); });
    };
    Extend::TimerTask::AddTask(kBeatsBetweenQueries, ask, "query_order", 1);
}

void PayAnswers::Judge(std::shared_ptr<Trade> trade, int ret, Text result) {
    const QueryOrderInfo order = QueryOrderInfo::Parse(result);
    PayManager::Note(fmt::format("PayCheckCallBack {} 查询 count = {} isConsume:{} tradeState:{}",
                                 trade->payId, trade->count, order.isConsume, order.tradeState));
    const std::string payId = order.payId.empty() ? trade->payId : order.payId;
    if (order.IsPaid()) return Deliver(*trade, PayStatus::PaySuccess, payId);
    bool isAnswered = ret > 0;  // 0: the server itself is in trouble
    // An answer that doesn't show the order as paid confirms a failure at once. If the store
    // reported success, the same answer only leads to another query: at count 4 it asks again, at
    // count 10 it ends as PayNetError.
    if (isAnswered && trade->status == PayStatus::PayFail) return Deliver(*trade, PayStatus::PayFail, payId);
    if (trade->count < kMostQueries) return AskServerLater(trade);
    PayManager::Note("PayCheckCallBack QueryOrder 定时器循环次数达到上限，停止请求");
    Deliver(*trade, PayStatus::PayNetError, trade->payId);
}

void PayAnswers::Deliver(const Trade& trade, PayStatus status, Text payId) {
    // Recorded before the callback runs, so a report arriving meanwhile already meets the final
    // status. Using find adds no entry for ids that Take left out.
    if (auto known = knownTrades.find(trade.tradeId); known != knownTrades.end()) known->second = status;
    trade.callFun(status, payId, trade.userData, trade.tradeId);
    if (status != PayStatus::PaySuccess || trade.tradeId.empty()) return;
    Store().ForceToDisk();  // first the goods: what the store has forgotten it can't hand over again
    // If the save didn't succeed, the trade isn't cleared.
    if (Store().IsSaved()) PayManager::ClearTradeInfoList(trade.tradeId);
}

void PayAnswers::OrderCheckCallBack(Text info) {
    std::vector<std::string> fields = SplitAnswer(info, 3);
    if (fields.size() < 3) return Log::Warning("The answer to an order doesn't hold what it should; dropped");
    PayManager::Note("OrderCheckCallBack " + fields[1]);
    // Anything but "1" and "-1" becomes 0. The second field is the key under which orderCallback
    // finds the waiting caller.
    int ret = fields[0] == "1" ? 1 : fields[0] == "-1" ? -1 : 0;
    Get().orderCallback.Answer(fields[1], ret, fields[2]);
}

}  // namespace Qz
