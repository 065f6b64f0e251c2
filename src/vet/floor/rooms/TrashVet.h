// The bin of the veterinary hospital.
#pragma once
#include "mechanics/BinBase.h"

class TrashVet final : public BinBase {};
