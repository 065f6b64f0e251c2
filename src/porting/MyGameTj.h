// The game's statistics events.
#pragma once
#include <string_view>

#include "engine/Event.h"
#include "sdk/CoreRecords.h"

namespace Kx {

class MyGameTj {
public:
    static void LoadingShow();
    static void HomeShow();  // once a run
    static void VideoShow(std::string_view adPos);
    static void self_Upgrade(std::string_view playerlevel);
    static void self_Room(std::string_view rooms);
    static void self_Money(std::string_view money);
    static void self_Continuity(std::string_view continuity);

    static void CustomEvent(std::string_view eventId, std::string_view label = {});
    static void CustomEvent(std::string_view eventId, const Qz::TextPairs& map);
    // `keyValues`: further keys, each with its value behind it. Of one that is there twice the last value
    // counts.
    static void CustomEvent(std::string_view eventId, std::string_view key, std::string_view val,
                            const std::vector<std::string>& keyValues = {});

private:
    static inline PerRun<bool> homeshow;
};

}  // namespace Kx
