// Money that flies to the player, and prizes that fly to the HUD, in the veterinary hospital.
#pragma once
#include <vector>

#include "mechanics/money/NoteFlights.h"

class TweenManagerVet final : public NoteFlights, public Single<TweenManagerVet> {
public:
    void MoneyCollectAnimation(SceneObject& money, SceneObject& target, int moneyValue,
                               Callback callback = nullptr) override;

    // ---- Icons
    void UIMoneyEffect(SceneObject* destination, float count, SceneObject* gameCanvas, float duration,
                       float delay);
    void MissionUIMoneyEffect(SceneObject* spawnPos, SceneObject* destination, float count,
                              SceneObject* gameCanvas, float duration, float delay);
    void MissionUIGemEffect(SceneObject* spawnPos, SceneObject* destination, float count,
                            SceneObject* gameCanvas, float duration, float delay);

    void OnCreated() override;

protected:
    void OnTop() override;
};
