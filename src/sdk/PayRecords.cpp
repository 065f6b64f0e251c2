#include "sdk/PayRecords.h"

#include "engine/Text.h"
#include "engine/formats/Json.h"
#include "sdk/SdkMessage.h"

namespace Qz {

SdkMap PayParam::ToDic() const {
    return {{"id", payId},
            {"price", std::to_string(price)},
            {"payDesc", payDesc},
            {"payCode", payCode},
            {"userdata", custom},
            {"giftId", giftId},
            {"giftType", giftType},
            {"giftNum", std::to_string(giftNum)},
            {"giftPrice", std::to_string(giftPrice)},
            {"levelId", levelId},
            {"tokenType", tokenType},
            {"custom", custom},
            {"payPush", payPush},
            {"userId", userId},
            {"isUseConfig", "0"},
            {"extParams", "{}"}};
}

std::string PayParam::ToJson() const {
    Json json{Json::Members()};
    for (auto& [name, value] : ToDic()) json.Set(name, value.Text());
    json.Set("price", price).Set("giftNum", giftNum).Set("giftPrice", giftPrice);
    return json.Write();
}

std::optional<FeeItem> FeeItem::Parse(std::string_view text) {
    std::optional<Json> json = Json::Parse(text);
    if (!json || !json->IsObject()) return {};
    return FeeItem{(*json)["code"].AsText(), (*json)["desc"].AsText(), (*json)["giftPercent"].AsText()};
}

std::optional<LostTrade> LostTrade::Parse(std::string_view text) {
    std::vector<std::string> fields = SplitAnswer(text, 4);  // whatever follows the third is of no use
    fields.resize(4);
    std::optional<int> payId = ParseInt(fields[1]);
    if (!payId) return {};
    return LostTrade{fields[0], *payId, fields[2]};
}

QueryOrderInfo QueryOrderInfo::Parse(std::string_view text) {
    const Json json = Json::Parse(text).value_or(Json());
    return {json["payId"].AsText(), json["isConsume"].AsText(), json["tradeState"].AsText()};
}

}  // namespace Qz
