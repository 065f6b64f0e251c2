// Differences between the stores that the game is sold in: "mygameconfig.json" has an entry for each.
#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace Kx {

struct ChannelConfig {
    std::string channel;  // "def" serves all channels without an entry of their own
    bool oppoHutui = true;
    bool moregame = false;
    bool skipBanner = false, skipLoadmsg = false;
    bool skipAd = false, skipPlaqueAd = false;
    bool tool = false;
    bool duihuanmaClose = false, uselocalTime = false;
};

struct GameConfigs {
    std::vector<ChannelConfig> configs;

    // Text that is no JSON counts as an empty configuration.
    static GameConfigs Parse(std::string_view text);
    // The last entry of that name, else "def", else the defaults.
    ChannelConfig GetConfigOfChannel(std::string_view channel) const;
};

}  // namespace Kx
