#include "features/CharacterManager.h"

#include "engine/Store.h"
#include "mechanics/ProgressBase.h"
#include "people/Figure.h"
#include "people/Looks.h"

void CharacterManager::OnStarted() {
    constexpr int kUnlessChosen = 1;
    FocusCharacterOnPanel(Store().GetInt(Looks::kChosenCharacter, kUnlessChosen), false);
    SelectCharacterOnPanel(false);
    if (!Hospital().IsOpen()) return;
    Hospital().Progress().OnLevelUp.Add(*this, [this](int level) {
        UnlockCharacters(Hospital().Index(), level);
        Run(SpeedIncreasingByLevel());
        FocusCharacterOnPanel(currentIndex, false);
    });
}

void CharacterManager::FocusCharacterOnPanel(int index, bool lastIndexClose) {
    currentIndex = glm::clamp(index, 0, int(Looks::kCharacters.size()) - 1);
    tempCharacterOnPanel.CharacterModelIndex = currentIndex;
}

void CharacterManager::SelectCharacterOnPanel(bool withButton) {
    currentCharacter = tempCharacterOnPanel;
    Store().SetInt(Looks::kChosenCharacter, currentIndex);
    if (playerFigure) playerFigure->look = Looks::OfPlayer();
}
