#include "features/CharacterButtons.h"

#include <string>

#include "engine/Store.h"

namespace {
enum Stored { kForSale = 1, kOwned, kOfStarterPack };

std::string KeyOf(const CharacterSO& character, const char* name) {
    return std::to_string(character.stateIdUnlock) + name + std::to_string(character.CharacterModelIndex);
}
std::string StateKey(const CharacterSO& character) { return KeyOf(character, "CharacterButton"); }
std::string NewsKey(const CharacterSO& character) { return KeyOf(character, "CharacterButtonNewText"); }
}  // namespace

CharacterButtons::OwnType CharacterButtons::LoadState(const CharacterSO& character) {
    switch (Store().GetInt(StateKey(character))) {
        case kForSale:
            return OwnType::Unlock;
        case kOwned:
        case kOfStarterPack:
            return OwnType::Owned;
        default:
            return character.ownType;
    }
}

void CharacterButtons::UnlockButton(const CharacterSO& character) {
    Store().SetInt(StateKey(character), kForSale);
}

void CharacterButtons::OwnButton(const CharacterSO& character, bool isOfStarterPack) {
    Store().SetInt(StateKey(character), isOfStarterPack ? kOfStarterPack : kOwned);
}

bool CharacterButtons::IsNew(const CharacterSO& character) {
    return Store().Has(StateKey(character)) && !Store().Has(NewsKey(character));
}

void CharacterButtons::NewTextClosed(const CharacterSO& character) {
    if (IsNew(character)) Store().SetInt(NewsKey(character), 1);
}
