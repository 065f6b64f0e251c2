// Now and then an owner wishes for something before the pet is treated.
#pragma once
#include <array>

#include "mechanics/guests/SideMissionBase.h"

class SideMissionManagerVet final : public SideMissionBase, public Single<SideMissionManagerVet> {
public:
    using Single<SideMissionManagerVet>::Instance;
    enum MissionType : int { GlassHeader, Ball, Vitamin, Spray };
    static constexpr int kMissions = 4;

    std::vector<Ref<SceneObject>> unlocks;  // one for each kind; as many as are shown can be wished for

    int SelectMission();

    void OnCreated() override;

protected:
    const WishSettings& Settings() const override;
    int NextMission() override { return SelectMission(); }
    void WelcomePatient(const RoomBase& room, PatientBase& patient) override;
    Vector3 DropPlace(const RoomBase& room) const override;
    Ref<SceneObject> Wisher() const override { return currentMissionTransform; }

private:
    std::array<int, kMissions + 1> turns{};  // by the number of kinds there are
};
