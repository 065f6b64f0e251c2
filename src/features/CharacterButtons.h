// Which characters are the player's: it is stored, and the same in every hospital.
#pragma once
#include "features/PlayableCharacters.h"

namespace CharacterButtons {
using OwnType = CharacterSO::OwnType;

OwnType LoadState(const CharacterSO& character);
void UnlockButton(const CharacterSO& character);  // from now on it is for sale
void OwnButton(const CharacterSO& character, bool isOfStarterPack = false);

// Won or for sale since the player looked last.
bool IsNew(const CharacterSO& character);
void NewTextClosed(const CharacterSO& character);
}  // namespace CharacterButtons
