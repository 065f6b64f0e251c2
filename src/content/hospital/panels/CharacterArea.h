// Ways to another character: the changing cabin, the panels and the button on the HUD.
#pragma once
class CharacterManager;
class HospitalBuilder;

// After the player.
CharacterManager& AddCharacters(HospitalBuilder& builder);
