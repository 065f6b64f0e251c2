// The tip collector of the veterinary hospital.
#pragma once
#include "mechanics/TipCollector.h"

class TipHelperVet final : public TipCollector {};
