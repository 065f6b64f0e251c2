// Tells the lessons of a hospital what to point at.
#pragma once

class DeskBase;
class HospitalBuilder;
class PadBuilder;
class TutorialBase;

// Once rooms, stores, desk and pads stand.
void AddLessons(HospitalBuilder& builder, PadBuilder& pads);
// How to walk, and where to take somebody in.
void TeachAtDesk(TutorialBase& tutorials, const DeskBase& desk, const HospitalBuilder& builder);
