// Shows how many gems a pack holds in the group of products that the player belongs to.
#pragma once
#include "engine/interface/Label.h"

namespace Quillon::Utility {

class GemAmountLabelChanger final : public Component {
public:
    int _baseAmount = 0;  // in the first group
    Ref<Label> _label;

    static int AmountIn(int groupIndex, int baseAmount);  // 0: there is no such pack

    void OnShown() override;
};

}  // namespace Quillon::Utility
