// Levels, stars and what purchases lead to in the veterinary hospital.
#pragma once
#include "mechanics/progress/ProgressBase.h"

class ProgressManagerVet final : public ProgressBase, public Single<ProgressManagerVet> {
public:
    void ShowCompassGoals() override;
    void ShowCurrentGoals() override;

    void OnCreated() override;
    void OnStarted() override { Run(Restore()); }

protected:
    bool LevelsFollowAtOnce() const override { return false; }
    void Follow(const OwnershipBase& purchase) override;

private:
    Routine Restore();
    static void StartLesson(const OwnershipBase& purchase);
};
