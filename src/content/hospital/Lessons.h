// What the lessons of a hospital point at.
#pragma once

class HospitalBuilder;
class PadBuilder;

// Once rooms, stores, desk and pads stand.
void AddLessons(HospitalBuilder& builder, PadBuilder& pads);
