// Where tattoos are made, in the hall of the beauty hospital.
#pragma once

class HospitalBuilder;
class PadBuilder;
class SceneObject;
class TattooArea;

// Opened by the pad "TattooArea1".
void AddTattoo(HospitalBuilder& builder, PadBuilder& pads);

// The place alone. Patients who are in the scene's pool already may come here from now on.
TattooArea& AddTattooParlour(SceneObject& parent);
