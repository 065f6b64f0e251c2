// Where the veterinary hospital keeps its supplies, and what owners wish for.
#pragma once
#include "engine/Math.h"

class HospitalBuilder;
class PadBuilder;
class SceneObject;
struct HospitalPlan;

SceneObject& AddPetStore(const HospitalPlan& plan, int number, Vector3 center);
// Wishes come from the fourth department on.
void AddPetWishes(HospitalBuilder& builder, PadBuilder& pads);
