// Levels, stars and what purchases lead to in the medical and the beauty hospital.
#pragma once
#include "mechanics/ProgressBase.h"

class LevelUpPanel;
class ModelView;
class Ownership;
class RoomUpgrade;

// A level-up blocks the player, hands out the prize, opens what is new and shows it. One runs at a time. One
// that was cut off is made up for at the next start.
class ProgressManager : public ProgressBase, public Single<ProgressManager> {
public:
    // ---- From the scene
    Ref<SceneObject> bed2Lock, bed2ownership, bed3Lock, bed3ownership;  // emergency beds, medical only
    Ref<SceneObject> Trash_, SpecialRoomStorange, LoaderParent;
    Ref<SceneObject> SpecialRoomBateryTakePoint, SpecialRoomBoxTakePoint;

    // ---- What takes on the colours of each level, except in the medical hospital
    bool isBeauty = false;  // each floor has colours of its own, and rugs change too
    std::vector<Ref<ModelView>> floorMesh, rugMeshes;
    std::string floorPart, rugParts[2];  // names of their materials
    SharedMaterial doorMaterial;
    std::vector<SharedMaterial> wallBodyMaterials, wallLowerMaterials;
    int cheatIndex = 0;  // the level whose colours -1 stands for

    // ---- Tutorials that came due during a level-up and wait for its end
    bool DelayBloodTutorial = false, DelayXRAYTutorial = false, DelayDailyQuestTutorial = false;
    bool secondStorageRoomTutorialActive = false;  // the next guide leads to the second nearest cabin

    // ---- Compass
    Ref<SceneObject> CompassTutorial_;  // its introduction
    Ref<SceneObject> compassTutorialText, compass, compassInGame;
    bool compassTutorialShow = true;  // the introduction may be closed
    int unlockActiveExceptionIndex = -1;

    // ---- The room upgrade that waits for the choice of its look
    bool roomUpgradeOpen = false;
    Ref<RoomUpgrade> roomUpgrade;
    std::string roomPrefKeyString;
    int gem = -1;  // what was paid in gems, -1: none

    Ref<LevelUpPanel> panelLevelUp;

    void AddStar(float value) override;
    void DisplayStageColors(int stage) override;
    bool payingContinue() const override;
    int GetLevelForEmergency() const { return 1; }
    int LastLevel() const override { return StateID == kBeautyHospital ? 10 : 7; }

    // What a purchase leads to besides what it opens.
    void AddProgress(Ownership& ownership, std::string_view eventName = {}, bool withAd = false);
    void LastOpenPay(RoomUpgrade& upgrade, std::string_view prefKey, int gems);

    void FirstOpenCompass();
    void CloseCompassTutorial();
    void ShowCompassGoals();
    void ShowCurrentGoals() { ShowCompassGoals(); }

    void OnCreated() override;
    void OnStarted() override;
    void OnFrame() override;

private:
    bool IsLevelUpDue() const;
    void LevelUpIfDue();
    Routine LevelUpAll();
    Routine LevelUp();
    void EnterNextLevel();
    Routine HandOutPrize();
    Routine RunDelayedTutorial();
    Routine ShowWhatIsNew();
    void OpenBeds();
    Routine Restore();
    void ShowKeptMarks();

    void OpenCabinRoom(const Ownership& ownership);
    Routine SecondStoreTutorial();
    Routine IntroduceCompass();
    void PutCompassAway();  // into the HUD

    bool isLevelingUp = false;
};
