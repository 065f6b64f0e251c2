// Welcomes the first nurse and the first doctor of the medical and the beauty hospital.
#pragma once
#include "mechanics/staff/HelperWelcome.h"

class FirstHelper final : public HelperWelcome {};
