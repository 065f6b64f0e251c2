// Where the publisher's servers are. A service without a host is switched off: the game then asks nobody.
#pragma once
#include <span>
#include <string>
#include <vector>

#include "engine/AssetField.h"

namespace Kx {

struct PublisherConfig {
    std::string timeHost, paymentHost, gameSystemHost;  // "https://..."
    std::string applicationId, applicationKey;
    std::vector<std::string> testProjectIds = {"333351", "333312", "333311", "333313"};

    static std::span<const AssetField> Fields();
    static PublisherConfig& Get();  // from "config/PublisherConfig.txt"

private:
    void RefuseOpenAddresses();
};

}  // namespace Kx
