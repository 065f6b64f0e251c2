#include "porting/PublisherConfig.h"

#include "engine/AssetFile.h"
#include "engine/Event.h"

namespace Kx {

std::span<const AssetField> PublisherConfig::Fields() {
    static constexpr AssetField fields[] = {
        Field<&PublisherConfig::timeHost>,       Field<&PublisherConfig::paymentHost>,
        Field<&PublisherConfig::gameSystemHost>, Field<&PublisherConfig::applicationId>,
        Field<&PublisherConfig::applicationKey>, Field<&PublisherConfig::testProjectIds>,
    };
    return fields;
}

PublisherConfig& PublisherConfig::Get() {
    static PerRun<std::optional<PublisherConfig>> config;
    if (!*config) AssetFile("config/PublisherConfig.txt").Load(config->emplace());
    return **config;
}

}  // namespace Kx
