// The camera director of the veterinary hospital.
#pragma once
#include "mechanics/screen/CameraDirector.h"

class CameraManagerVet final : public CameraDirector, public Single<CameraManagerVet> {
public:
    Vector3 tutorialCamGap = kOverviewGap;  // from a goal

    // Over the goals of a level. One that is hidden is passed by, unless it is the excepted one. The first
    // time in a level the first goal pops up before the camera; until then its mark shows where.
    int ShowNewUnlocks(const std::vector<Ref<SceneObject>>& unlocks, int unlockActiveExceptionIndex);
    using CameraDirector::ShowNewUnlocks;
    int ShowNewGoals(const std::vector<Ref<SceneObject>>& goals, Trip::Step ExtraShowCR = {}) override;
    // Name of what marks the goal's place, beside it.
    static std::string MarkOf(const SceneObject& goal) { return "Place of " + goal.Name(); }
    int ShowRoomUntilUpgradeDone(RoomBase& room, Vector3 gap, Vector3 specialRotation) override;

    void OnCreated() override;

protected:
    bool IsCameraTakenFirst() const override { return true; }

private:
    Tour OverGoals(const std::vector<Ref<SceneObject>>& goals, int excepted) const;
};
