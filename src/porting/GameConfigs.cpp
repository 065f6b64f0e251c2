#include "porting/GameConfigs.h"

#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/formats/Json.h"

namespace Kx {

namespace {
constexpr std::pair<const char*, bool ChannelConfig::*> kSwitches[] = {
    {"oppoHutui", &ChannelConfig::oppoHutui},
    {"moregame", &ChannelConfig::moregame},
    {"skipBanner", &ChannelConfig::skipBanner},
    {"skipLoadmsg", &ChannelConfig::skipLoadmsg},
    {"skipAd", &ChannelConfig::skipAd},
    {"skipPlaqueAd", &ChannelConfig::skipPlaqueAd},
    {"tool", &ChannelConfig::tool},
    {"duihuanmaClose", &ChannelConfig::duihuanmaClose},
    {"uselocalTime", &ChannelConfig::uselocalTime},
};
}  // namespace

GameConfigs GameConfigs::Parse(std::string_view text) {
    GameConfigs result;
    std::optional<Json> json = Json::Parse(text);
    if (!json) {
        Log::Info("get gameconfig fail");
        return result;
    }
    Log::Info("get gameconfig text: {}", text);
    for (const Json& entry : (*json)["configs"].AllItems()) {
        ChannelConfig config;
        config.channel = entry["channel"].AsText();
        for (auto& [name, field] : kSwitches) config.*field = entry[name].AsFlag(config.*field);
        result.configs.push_back(std::move(config));
    }
    return result;
}

ChannelConfig GameConfigs::GetConfigOfChannel(std::string_view channel) const {
    const ChannelConfig* found = nullptr;
    for (std::string_view name : {std::string_view("def"), channel})
        for (const ChannelConfig& config : configs)
            if (!Trim(config.channel).empty() && config.channel == name) found = &config;
    return found ? *found : ChannelConfig();
}

}  // namespace Kx
