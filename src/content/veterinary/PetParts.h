// The parts that a hospital for pets has in the place of those for people.
#pragma once
#include "content/hospital/HospitalParts.h"

extern const HospitalParts kPetParts;
