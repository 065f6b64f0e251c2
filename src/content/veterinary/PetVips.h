// Rich owners who come with their pet.
#pragma once
class HospitalBuilder;

void AddPetVips(HospitalBuilder& builder);
