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

    // The stores fill these in too. The game treats all players alike, so nothing follows them.
    int initCoin = 0, initGems = 0;
    bool iap = true, skipIAP = false;
    bool notify = true;
    bool allUnlock = false;
    std::string contact_us;

    std::string Write() const;  // as the file has it
};

struct GameConfigs {
    std::vector<ChannelConfig> configs;

    // Text that is no JSON counts as an empty configuration.
    static GameConfigs Parse(std::string_view text);
    // The last entry of that name, else "def", else the defaults.
    ChannelConfig GetConfigOfChannel(std::string_view channel) const;
};

}  // namespace Kx
