#include "features/CharacterManager.h"

#include "mechanics/ProgressBase.h"

void CharacterManager::OnStarted() {
    if (!Hospital().IsOpen()) return;
    Hospital().Progress().OnLevelUp.Add(*this, [this](int level) {
        UnlockCharacters(Hospital().Index(), level);
        Run(SpeedIncreasingByLevel());
        FocusCharacterOnPanel(currentIndex, false);
    });
}
