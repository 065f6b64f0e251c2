// The beach beside the hall of the beauty hospital, where healed guests lie in the sun.
#pragma once

class HospitalBuilder;
class PadBuilder;
class SceneObject;
class TanningArea;

// Ready for guests, with all beds and the cleaner.
TanningArea& AddTanningBeach(SceneObject& parent);
// With its pads: bought as a whole, then bed by bed.
void AddTanning(HospitalBuilder& builder, PadBuilder& pads);
