// Counts the spins of a week. Every tenth brings a prize of its own, up to the fortieth.
#pragma once
#include <array>

#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "ghosthunt/lottery/RewardFeatures.h"

// An extra prize on the way.
struct LotteryCheckPoint {
    RewardFeatures reward;
    int spins = 0;  // that it takes
    bool isCollected = false;
    Ref<SceneObject> RewardTransform;  // it flies off here
};

// Spins count, and bring their extra prizes, in the frame in which they are paid. The bar follows when the
// wheel shows them.
class LotteryHeaderFill final : public Component {
public:
    static constexpr int kCheckPoints = 4;

    std::array<LotteryCheckPoint, kCheckPoints> checkPoints;
    int maxSpin = 40;
    Event<> OnChanged;

    void AddSpin();   // one was paid
    void ShowSpin();  // and can be seen now
    void Refresh();   // as it is stored

    int TotalSpins() const;
    int ShownSpins() const { return shown; }
    float CalculateFillAmountWithDynamicOffset() const;  // of the bar, for the spins that are shown

    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    void CheckPoint(int total);
    void ShowReached(int spins);

    int shown = 0;
};
