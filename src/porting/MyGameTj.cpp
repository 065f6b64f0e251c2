#include "porting/MyGameTj.h"

#include <fmt/format.h>

#include <algorithm>
#include <iterator>

#include "engine/Log.h"
#include "engine/Text.h"
#include "porting/sound/GameBgmManager.h"
#include "sdk/TjManager.h"

namespace Kx {

void MyGameTj::LoadingShow() { CustomEvent("app_loading_show"); }

void MyGameTj::HomeShow() {
    if (homeshow) return;
    homeshow = true;
    CustomEvent("app_home_show");
    GameBgmManager::Instance()->PlayOrStopMusic();
}

void MyGameTj::VideoShow(std::string_view adPos) {
    if (!adPos.empty()) CustomEvent("ad_video_ready", {{"ad_pos", std::string(adPos)}});
}
void MyGameTj::self_Upgrade(std::string_view playerlevel) {
    CustomEvent("self_Upgrade", {{"playerlevel", std::string(playerlevel)}});
}
void MyGameTj::self_Room(std::string_view rooms) {
    if (!rooms.empty()) CustomEvent("self_Room", {{"rooms", std::string(rooms)}});
}
void MyGameTj::self_Money(std::string_view money) {
    if (!money.empty()) CustomEvent("self_Money", {{"money", std::string(money)}});
}
void MyGameTj::self_Continuity(std::string_view continuity) {
    CustomEvent("self_Continuity", {{"continuity", std::string(continuity)}});
}

void MyGameTj::CustomEvent(std::string_view eventId, std::string_view label) {
    Log::Info("=======> CustomEvent {} - {}", eventId, label);
    if (Trim(label).empty())
        Qz::TjManager::TJCustomEvent(eventId);
    else
        Qz::TjManager::TJCustomEvent(eventId, label);
}

void MyGameTj::CustomEvent(std::string_view eventId, std::string_view key, std::string_view val,
                           const std::vector<std::string>& keyValues) {
    Qz::TextPairs map{{std::string(key), std::string(val)}};
    for (size_t i = 0; i + 1 < keyValues.size(); i += 2) {
        auto known = std::ranges::find(map, keyValues[i], &Qz::TextPairs::value_type::first);
        if (known == map.end()) known = map.insert(map.end(), {keyValues[i], ""});
        known->second = keyValues[i + 1];
    }
    CustomEvent(eventId, map);
}

void MyGameTj::CustomEvent(std::string_view eventId, const Qz::TextPairs& map) {
    if (map.empty()) return;
    fmt::memory_buffer list;
    Qz::SdkMap attributes;
    bool isValid = true;
    for (auto& [key, value] : map) {
        isValid = isValid && !Trim(key).empty();
        fmt::format_to(std::back_inserter(list), "{}{}:{}", list.size() ? "," : "", key, value);
        attributes.emplace_back(key, value);
    }
    Log::Info("=======> {}CustomEvent {} - {}", isValid ? "" : "[Invliad] ", eventId,
              std::string_view(list.data(), list.size()));
    if (isValid) Qz::TjManager::TJCustomEvent(eventId, attributes);
}

}  // namespace Kx
