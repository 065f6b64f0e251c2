// The characters on the screen: all of them in a panel, and a new one over everything.
#pragma once
class CharacterManager;

void AddCharacterPanels(CharacterManager& characters);
