// Where dirty pets are washed, behind the main corridor of the veterinary hospital.
#pragma once

class HospitalBuilder;
class PadBuilder;
class SceneObject;
class WashingAreaVet;

// Opened by the pad "WashingArea1".
void AddWashing(HospitalBuilder& builder, PadBuilder& pads);

// The hall alone. Its owners come out of the scene's pool.
WashingAreaVet& AddWashingHall(SceneObject& parent);
