// Welcomes the first nurse of the veterinary hospital.
#pragma once
#include "mechanics/staff/HelperWelcome.h"

class FirstHelperVet final : public HelperWelcome {
protected:
    void Celebrate() override;
};
