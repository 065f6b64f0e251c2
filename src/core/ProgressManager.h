// Levels, stars and what purchases lead to in the medical and the beauty hospital.
#pragma once
#include "mechanics/progress/ProgressBase.h"

class Ownership;

class ProgressManager : public ProgressBase, public Single<ProgressManager> {
public:
    // ---- From the scene
    Ref<SceneObject> bed2Lock, bed2ownership, bed3Lock, bed3ownership;  // emergency beds, medical only
    Ref<SceneObject> Trash_, SpecialRoomStorange, LoaderParent;
    Ref<SceneObject> SpecialRoomBateryTakePoint, SpecialRoomBoxTakePoint;
    void OpenStoreFor(const Ownership& ownership);

    // ---- Tutorials that came due during a level-up and wait for its end
    bool DelayBloodTutorial = false, DelayXRAYTutorial = false, DelayDailyQuestTutorial = false;

    // ---- The introduction of the compass
    Ref<SceneObject> CompassTutorial_, compassTutorialText, compass;
    bool compassTutorialShow = true;  // the introduction may be closed

    int GetLevelForEmergency() const { return 1; }

    void FirstOpenCompass();
    void CloseCompassTutorial();
    void ShowCompassGoals() override;

    void OnCreated() override;
    void OnStarted() override;

protected:
    Routine LevelUp() override;
    void AnnounceNextLevel() override;
    void Follow(const OwnershipBase& purchase) override;

private:
    Routine RunDelayedTutorial();
    std::function<Routine()> TakeDelayedXrayTutorial();
    void OpenBeds();
    Routine Restore();
    void ShowKeptMarks();

    void OpenCabinRoom(const Ownership& ownership);
    void OpenFirstCabins();
    Routine SecondStoreTutorial();
    Routine IntroduceCompass();
    void PutCompassAway();  // into the HUD
};
