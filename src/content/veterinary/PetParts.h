// What a hospital for pets is built of.
#pragma once
#include "content/hospital/HospitalParts.h"

extern const HospitalParts kPetParts;
