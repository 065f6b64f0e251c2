// Tells the statistics what the player does with the income of other hospitals.
#pragma once
#include <string_view>

#include "engine/Component.h"

namespace Quillon::Extensions::PassiveIncome {

class PassiveIncomeEventModule final : public Component {
public:
    void OnCreated() override;

private:
    static void TellResult(std::string_view popupResult);  // how the panel was left or used
};

}  // namespace Quillon::Extensions::PassiveIncome
