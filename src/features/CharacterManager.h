// The characters that the player can be.
#pragma once
#include <vector>

#include "engine/Component.h"
#include "engine/SceneObject.h"

struct PlayableCharacter {
    int CharacterModelIndex = 0;
};

// Until others can be chosen, the player is the first character.
class CharacterManager : public Component, public Single<CharacterManager> {
public:
    PlayableCharacter currentCharacter;
    int currentIndex = 0;
    std::vector<int> charactersUnlock;            // by the last level; the level-up screen shows them
    int currentCharacterIncome = 0;               // on top of every note picked up
    float currentCharacterTreatmentSpeed = 3.0f;  // seconds to clean something
    float currentCharacterRadius = 1.5f;          // reach for money
    Ref<SceneObject> NotifyDot, CharacterCanvas;

    void OnCreated() override { BecomeInstance(); }
    void OnStarted() override;
    // Those that a hospital's new level brings.
    void UnlockCharacters(int hospital, int level) {}
    Routine SpeedIncreasingByLevel() { return {}; }
    void FocusCharacterOnPanel(int index, bool lastIndexClose) {}
    void SelectCharacterOnPanel(bool withButton) {}

    static int Income() { return Instance() ? Instance()->currentCharacterIncome : 0; }
    // Cleaning is done at once while nobody can be chosen.
    static float TreatmentSeconds() { return Instance() ? Instance()->currentCharacterTreatmentSpeed : 0; }
};
