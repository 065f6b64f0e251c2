// How the kinds of abilities are called and pictured.
#pragma once
#include <string>
#include <vector>

#include "engine/AssetField.h"

struct AbilityProperties {
    std::string abilityName;
    std::string description;  // short: it stands on every step of its kind
    std::string specialMiniIcon;

    static std::span<const AssetField> Fields() {
        static constexpr AssetField fields[] = {Field<&AbilityProperties::abilityName>,
                                                Field<&AbilityProperties::description>,
                                                Field<&AbilityProperties::specialMiniIcon>};
        return fields;
    }
};

struct AbilitiesConfig {
    std::vector<AbilityProperties> abilityListSpriteList;  // by the type of ability
};
