// Money that flies to the player, stars and gems that fly to the HUD.
#pragma once
#include <string>

#include "mechanics/money/NoteFlights.h"
#include "mechanics/progress/RunningHospital.h"

// All money earned in the medical and the beauty hospital lands here. The character's own income comes on top
// of every note, and what landed within a second is reported as one sum.
class TweenManager : public NoteFlights, public Single<TweenManager> {
public:
    bool collecting = false;  // a flight has started since the last report
    int totalCollectedMoney = 0;
    int playerLastStage = 0;
    std::string lastSpecialTaskName;
    bool vibActive = false;

    void MoneyCollectAnimation(SceneObject& money, SceneObject& target, int moneyValue,
                               Callback callback = nullptr) override;
    // The same for a whole pile at a time: a little slower, and always heard.
    void MoneyCollectAnimationAllMoney(SceneObject& money, SceneObject& target, int moneyValue);
    void SpecialTaskMoneyEvent();

    // ---- Icons
    void UIGemEffectForDailyQuest(SceneObject* destination, float count, SceneObject* gameCanvas,
                                  float duration, float delay, bool addGem, SceneObject* gemStart = nullptr);
    void UIMoneyEffectDailyOffer(SceneObject* destination, float count, SceneObject* gameCanvas,
                                 float duration, float delay);
    void UIGemEffecDailyOffer(SceneObject* destination, float count, SceneObject* gameCanvas, float duration,
                              float delay, bool addGem);

    void OnCreated() override {
        BecomeInstance();
        NoteFlights::OnCreated();
    }
    void Describe(Report& report) const override;

protected:
    void Landing(const SceneObject& money, int credit) override;

private:
    void Pulse(bool second);
    Routine Vibration(bool second);
    Routine CheckCollectingEnded(std::string tag);
};
