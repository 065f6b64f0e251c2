// The prize for a new level.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

// Waits until the player takes the prize. A prize still open when the game is closed is paid at the next
// start.
class LevelUpPanel : public Component {
public:
    bool collected = false;
    int prize = 0, tokenPrize = 0;

    static LevelUpPanel& Make(SceneObject& canvas, bool isEndOfHospital);

    Routine StartAnimation();
    void CollectPrices();

    void OnPaused() override;
    void OnResumed() override;
    void OnQuitting() override;

private:
    void KeepPrize(int money, int tokens) const;
};
