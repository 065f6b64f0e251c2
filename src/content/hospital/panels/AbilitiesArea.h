// Where the player learns: cabin, panels and the button on the HUD.
#pragma once
class HospitalBuilder;

void AddAbilities(HospitalBuilder& builder);
