// Scenery that changes as the hospital grows: builders are at work in a department until it opens, and the
// street in front dresses up.
#pragma once

class HospitalBuilder;
class PadBuilder;

void AddScenery(HospitalBuilder& builder, PadBuilder& pads);
