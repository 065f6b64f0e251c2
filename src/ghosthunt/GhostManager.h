// The ghost hunt on the floor of a hospital.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class BulletPoint;
class GhostAI;
class Image;
class Label;
class PayStation;

// Lets ghosts and crates of charges in and out with the event, and marks the pads that pay ammunition
// material on top of what they sell. Shows newcomers their first ghost and their first marker.
class GhostManager final : public Component, public Single<GhostManager> {
public:
    static constexpr const char* kHunted = "HuntedGhostCount";  // stored: in this week

    bool ghostFeatureActive = false;
    bool GhostDeathTutorial = false;  // somebody has caught a ghost before

    // ---- From the scene
    std::vector<Ref<GhostAI>> ghost;
    Ref<GhostAI> firstGhost;
    Ref<SceneObject> secondGhostObject;  // the others
    struct Prize {
        Ref<PayStation> pad;
        int material = 0;
    };
    std::vector<Prize> prizes;
    Ref<SceneObject> weaponBoxManager;
    Ref<SceneObject> ghostHuntMission;  // on the HUD, until the first ghost is caught
    Ref<Label> ammoMaterialText;
    Ref<Image> ammoMaterialFill;
    Ref<SceneObject> weaponScaleTransform;  // the HUD's picture of a charge

    void GhostActive(bool active);
    void ActiveBulletPoints(bool active);
    void ResetGhostHuntingData();
    void UpdateAmmoMaterialProgress();
    void WeaponScalePop();

    void GhostTutorial();
    Routine GhostFirstTutorial();
    bool IsTeaching() const { return isTeaching; }  // the player should catch the first ghost
    void AddFirstBulletPoint(BulletPoint& bulletPoint);

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    Routine BulletPointTutorial(Ref<SceneObject> marker);
    void ShowNewAmmo();

    Ref<SceneObject> firstBulletPoint;
    bool ghostKill = false;  // one was caught in this scene
    bool isTeaching = false;
};

// On the marker of a pad: tells when there is one to see.
class BulletPoint final : public Component {
public:
    void OnShown() override;
};
