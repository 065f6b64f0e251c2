// The entrance hall of the veterinary hospital, and what lies behind its main corridor.
#pragma once

class HospitalBuilder;

void AddVeterinaryHall(HospitalBuilder& builder);
// As long as no animals are washed there.
void AddNorthGarden(HospitalBuilder& builder);
