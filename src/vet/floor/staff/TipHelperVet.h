// The tip collector of the veterinary hospital.
#pragma once
#include "mechanics/money/TipCollector.h"

class TipHelperVet final : public TipCollector {
protected:
    bool TakesPileAtOnce() const override { return true; }
};
