// What patients with a special wish need: the stations in the hall, the place to hand things over, the signs.
#pragma once

class HospitalBuilder;
class PadBuilder;

void AddSideMissions(HospitalBuilder& builder, PadBuilder& pads);
