// The food area of the veterinary hospital, east of the hall: tables, a kitchen, a shelf for each dish.
#pragma once

class FoodAreaVet;
class HospitalBuilder;
class PadBuilder;
class SceneObject;

// Ready for guests.
FoodAreaVet& AddDiner(SceneObject& parent);
// With its pads, and the waiter.
void AddFoodArea(HospitalBuilder& builder, PadBuilder& pads);
