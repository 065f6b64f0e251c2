// The tip collector of the medical and the beauty hospital.
#pragma once
#include "mechanics/money/TipCollector.h"

class TipHelper final : public TipCollector {};
