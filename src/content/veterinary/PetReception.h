// The reception of the animals' hospital: one desk, one pile of money, and a line for each kind of patients.
#pragma once

class SceneObject;
struct HospitalPlan;

void AddPetReception(const HospitalPlan& plan);
// Somebody who works behind the desk, at place 1 to 3.
SceneObject& AddPetReceptionist(int place);
