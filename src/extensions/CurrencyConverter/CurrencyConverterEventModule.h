// Tells the statistics when the player changes money.
#pragma once
#include "engine/Component.h"

namespace Quillon::Extensions::CurrencyConverter {

class CurrencyConverterEventModule final : public Component {
public:
    void OnCreated() override;
};

}  // namespace Quillon::Extensions::CurrencyConverter
