// While the settings are open the hospital waits: nothing moves, nothing sounds, no advert comes up.
#pragma once
#include "engine/Component.h"

class SettingsPanel final : public Component {
public:
    void OnShown() override;
    void OnHidden() override;
};
