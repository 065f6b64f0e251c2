// The characters that the player can be.
#pragma once
#include <vector>

#include "engine/Component.h"
#include "engine/SceneObject.h"

class Figure;

struct PlayableCharacter {
    int CharacterModelIndex = 0;
};

// Two doctors can be chosen at the very start: 0 is the man, 1 the woman.
class CharacterManager : public Component, public Single<CharacterManager> {
public:
    PlayableCharacter currentCharacter, tempCharacterOnPanel;  // the one who is played, the one looked at
    int currentIndex = 0;                                      // of the latter
    std::vector<int> charactersUnlock;            // by the last level; the level-up screen shows them
    int currentCharacterIncome = 0;               // on top of every note picked up
    float currentCharacterTreatmentSpeed = 0.7f;  // seconds to clean something
    float currentCharacterRadius = 1.5f;          // reach for money
    Ref<SceneObject> NotifyDot, CharacterCanvas;
    Ref<Figure> playerFigure;

    void OnCreated() override { BecomeInstance(); }
    void OnStarted() override;
    // Those that a hospital's new level brings.
    void UnlockCharacters(int hospital, int level) {}
    Routine SpeedIncreasingByLevel() { return {}; }
    void FocusCharacterOnPanel(int index, bool lastIndexClose);
    void SelectCharacterOnPanel(bool withButton);

    static int Income() { return Instance() ? Instance()->currentCharacterIncome : 0; }
    // For all work that takes a player's own time.
    static float TreatmentSeconds() { return Instance() ? Instance()->currentCharacterTreatmentSpeed : 0; }
};
