// What a hospital stores, and under which keys.
#pragma once
#include <string>
#include <string_view>

#include "engine/Component.h"
#include "engine/Store.h"
#include "mechanics/RunningHospital.h"

// A hospital's own keys begin with its index: "0money". Everything shared by all three is stored under the
// bare name.
class SaveBase : public Component {
public:
    static constexpr int kOrder = -900;
    int StateID = 0;  // the hospital index in front of its keys

    std::string Key(std::string_view name) const { return std::to_string(StateID).append(name); }
    void SaveOwnership(std::string_view name, bool owned) { Store().SetInt(Key("Own").append(name), owned); }
    bool LoadOwnership(std::string_view name) const { return Store().GetInt(Key("Own").append(name)) != 0; }

    void OnCreated() override { Hospital().Enter(*this); }
};
