// A corner of the hall to rest in. It opens once the first department has grown: two more rooms and a first
// upgrade.
#pragma once

class HospitalBuilder;
class PadBuilder;

void AddQuietCorner(HospitalBuilder& builder, const PadBuilder& pads);
