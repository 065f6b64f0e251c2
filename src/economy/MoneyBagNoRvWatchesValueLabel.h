// "x1.5": how much more is in a bag when no video is left.
#pragma once
#include <string>

#include "engine/SceneObject.h"
#include "mechanics/money/MoneyBagConfig.h"

class Label;

class MoneyBagNoRvWatchesValueLabel final : public Component {
public:
    MoneyBagConfig config;
    Ref<Label> label;
    std::string prefix, suffix;

    void OnShown() override;
};
