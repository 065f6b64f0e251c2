#include "sdk/TjManager.h"

#include "sdk/ToolManager.h"

namespace Qz {

namespace {
constexpr SdkOperation<void(Text)> setTjParameter{"setTjParameter"};
}  // namespace

std::string PayChargeParam::ToJson() const {
    return ToolManager::DictionaryToJson({{"level_id", level_id},
                                          {"gift_id", gift_id},
                                          {"gift_price", gift_price},
                                          {"token_type", token_type},
                                          {"charge_money", charge_money},
                                          {"pay_channel", pay_channel},
                                          {"payment_status", payment_status},
                                          {"order_id", order_id},
                                          {"order_timestamp", order_timestamp},
                                          {"is_replenish", is_replenish}});
}

void TjManager::SetTjLevelId(Text levelId) {
    setTjParameter(ToolManager::DictionaryToJson({{"level_id", std::string(levelId)}}));
}

void TjManager::SetTjActivityProgress(Text json) {
    Json parameter{Json::Members()};
    parameter.Set("activities", Json::Parse(json).value_or(Json()));
    setTjParameter(parameter.Write());
}

void TjManager::SetTjArtifact(const TextPairs& attributes) {
    SdkOperation<void(Text)>{"setTrackArtifact"}(ToolManager::DictionaryToJson(attributes));
}

void TjManager::SetCommonParameter(const TextPairs& attributes) {
    SdkOperation<void(Text)>{"setCommonParameter"}(ToolManager::DictionaryToJson(attributes));
}

}  // namespace Qz
