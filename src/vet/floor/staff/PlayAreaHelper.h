// Cleans the toys of the play field.
#pragma once
#include "mechanics/staff/AreaHelper.h"

class PlayAreaHelper final : public AreaHelper {
public:
    std::string prefName;  // set by the scene: under which the level is stored

    const char* Kind() const override { return "PlayHelper"; }

protected:
    std::string LevelKey() const override { return prefName; }
};
