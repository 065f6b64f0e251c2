// A star that twinkles: it comes and goes, each time at its own pace.
#pragma once
#include "engine/Component.h"

class StarAnimation final : public Component {
public:
    void OnShown() override;
    void OnHidden() override;

private:
    void Come();
    void Go();
};
