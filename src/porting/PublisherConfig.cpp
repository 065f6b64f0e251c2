#include "porting/PublisherConfig.h"

#include "engine/AssetFile.h"
#include "engine/Event.h"
#include "engine/Log.h"

namespace Kx {

std::span<const AssetField> PublisherConfig::Fields() {
    static constexpr AssetField fields[] = {
        Field<&PublisherConfig::timeHost>,       Field<&PublisherConfig::paymentHost>,
        Field<&PublisherConfig::gameSystemHost>, Field<&PublisherConfig::applicationId>,
        Field<&PublisherConfig::applicationKey>, Field<&PublisherConfig::testProjectIds>,
    };
    return fields;
}

static constexpr const char* kFile = "config/PublisherConfig.txt";

// They are told who the player is, and they say what was paid.
void PublisherConfig::RefuseOpenAddresses() {
    for (std::string* host : {&timeHost, &paymentHost, &gameSystemHost}) {
        if (host->empty() || host->starts_with("https://")) continue;
        Log::Error("{}: {} doesn't begin with https://, so nobody is asked there", kFile, *host);
        host->clear();
    }
}

PublisherConfig& PublisherConfig::Get() {
    static PerRun<std::optional<PublisherConfig>> config;
    if (!*config) {
        AssetFile(kFile).Load(config->emplace());
        (*config)->RefuseOpenAddresses();
    }
    return **config;
}

}  // namespace Kx
