// Wishes of patients in the medical and the beauty hospital.
#pragma once
#include "mechanics/guests/SideMissionBase.h"

class Patient;
class Room;

// Only one scene of the medical hospital has patients with wishes; elsewhere nothing happens.
class SideMissionManager final : public SideMissionBase, public Single<SideMissionManager> {
public:
    using Single<SideMissionManager>::Instance;
    enum MissionType : int { Electric, Food, Pill, Battery, BloodTube, Cream, Perfume, Mirror };
    enum class missionForLevel { Cream, Perfume, Pill, Mirror };

    Ref<SceneObject> Star3Enables, Star4Enables, Star5Enables, Star10Enables;  // shown: so far has one come
    bool isControlGroup = false;                                               // this scene has missions

    MissionType SelectMission();

    void OnCreated() override;
    void OnShown() override;

protected:
    const WishSettings& Settings() const override;
    bool HasMissions() const override { return isControlGroup; }
    int NextMission() override { return SelectMission(); }
    void WelcomePatient(const RoomBase& room, PatientBase& patient) override;
    Ref<SceneObject> Wisher() const override;

private:
    MissionType SelectForMedical(int level);
    MissionType SelectForBeauty(int level);
    MissionType Rotate(int level, bool hasMirrors);

    // Which wish comes next
    bool level4Food = false, level3Perfume = false;
    missionForLevel levelMission = missionForLevel::Pill;
    int missionCount = 1;
};
