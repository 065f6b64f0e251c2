// Tells the lessons of the veterinary hospital what to point at.
#pragma once

class HospitalBuilder;
class PadBuilder;

// Once rooms, stores, areas, desk and pads stand.
void AddPetLessons(HospitalBuilder& builder, PadBuilder& pads);
