// Tells the lessons of a hospital what to point at.
#pragma once

class HospitalBuilder;
class PadBuilder;

// Once rooms, stores, desk and pads stand.
void AddLessons(HospitalBuilder& builder, PadBuilder& pads);
