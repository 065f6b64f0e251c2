// Shows the player where the hospital grows: signs before locked gates, and the camera's visits.
#pragma once
#include "content/hospital/pads/PadBuilder.h"

void AddShowcases(HospitalBuilder& builder, const PadBuilder& pads);
