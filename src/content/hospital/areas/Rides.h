// Rides on the floor: where they wait, their offer and the badge with the time that is left.
#pragma once
#include "content/hospital/HospitalBuilder.h"

void AddRides(HospitalBuilder& builder);     // of the hospitals for people
void AddPetRides(HospitalBuilder& builder);  // of the veterinary one
