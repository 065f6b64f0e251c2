// The daily quests of the pets' hospital. They are there from the first day, and pay gems or money.
#pragma once
#include "mechanics/progress/QuestTimerBase.h"
#include "mechanics/progress/QuestsBase.h"

class DailyQuestsVet final : public QuestsBase, public Single<DailyQuestsVet> {
public:
    using Single<DailyQuestsVet>::Instance;

    void OnCreated() override;

protected:
    void Pay(const DailyQuestBar& bar, int row) override;
    void PayMainPrize() override;
};

class DailyQuestTimerVet final : public QuestTimerBase {
protected:
    const Form& Texts() const override {
        static constexpr Form form{"quest_timer_vet.dat", "QuestTimerDataVet", "{0}h {1}m {2}s"};
        return form;
    }
};
