// The bin of the veterinary hospital.
#pragma once
#include "mechanics/rooms/BinBase.h"

class TrashVet final : public BinBase {};
