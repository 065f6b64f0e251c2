#include "porting/GameConfigs.h"

#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/formats/Json.h"

namespace Kx {

namespace {
// Every field with its name, in the order of the file.
template <class Config, class Visitor>
void VisitFields(Config& config, const Visitor& visit) {
    visit("channel", config.channel);
    visit("initCoin", config.initCoin);
    visit("initGems", config.initGems);
    visit("iap", config.iap);
    visit("skipIAP", config.skipIAP);
    visit("notify", config.notify);
    visit("oppoHutui", config.oppoHutui);
    visit("moregame", config.moregame);
    visit("allUnlock", config.allUnlock);
    visit("skipBanner", config.skipBanner);
    visit("skipLoadmsg", config.skipLoadmsg);
    visit("skipAd", config.skipAd);
    visit("skipPlaqueAd", config.skipPlaqueAd);
    visit("tool", config.tool);
    visit("contact_us", config.contact_us);
    visit("duihuanmaClose", config.duihuanmaClose);
    visit("uselocalTime", config.uselocalTime);
}

void Read(const Json& json, bool& field) { field = json.AsFlag(field); }
void Read(const Json& json, int& field) { field = json.AsInt(field); }
void Read(const Json& json, std::string& field) { field = json.AsText(field); }
}  // namespace

std::string ChannelConfig::Write() const {
    Json entry{Json::Members()};
    VisitFields(*this, [&](const char* name, const auto& field) { entry.Set(name, field); });
    return entry.Write();
}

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
        VisitFields(config, [&](const char* name, auto& field) { Read(entry[name], field); });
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
