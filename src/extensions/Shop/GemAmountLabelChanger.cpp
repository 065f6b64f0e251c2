#include "extensions/Shop/GemAmountLabelChanger.h"

#include "extensions/Shop/InAppPurchasesConfig.h"

namespace Quillon::Utility {

int GemAmountLabelChanger::AmountIn(int groupIndex, int baseAmount) {
    static constexpr int kPacks[][4] = {{20, 25, 35, 15},     {60, 75, 100, 45},    {95, 120, 160, 70},
                                        {150, 190, 250, 110}, {330, 410, 550, 245}, {550, 685, 915, 410}};
    for (const auto& pack : kPacks)
        if (pack[0] == baseAmount) return pack[groupIndex >= 1 && groupIndex <= 3 ? groupIndex : 0];
    return 0;
}

void GemAmountLabelChanger::OnShown() {
    int group = Extensions::InAppPurchasesConfig::Get().activeGroupIndex;
    _label->SetText(std::to_string(AmountIn(group, _baseAmount)));
}

}  // namespace Quillon::Utility
