// Where hair is dyed, in the west block of the beauty hospital.
#pragma once

class HairDyeStation;
class HospitalBuilder;
class PadBuilder;
class SceneObject;

// Opened by the pad "HairDyeStation1".
void AddHairDye(HospitalBuilder& builder, PadBuilder& pads);

// The place alone. Patients who are in the scene's pool already may have their hair dyed from now on.
HairDyeStation& AddHairDyeSalon(SceneObject& parent);
