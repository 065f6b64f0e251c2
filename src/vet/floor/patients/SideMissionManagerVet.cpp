#include "vet/floor/patients/SideMissionManagerVet.h"

#include <algorithm>

#include "engine/Animator.h"
#include "engine/Random.h"
#include "mechanics/guests/PatientBase.h"
#include "vet/floor/rooms/RoomVet.h"

namespace {
constexpr Vector3 kEast{1, 0, 0};
}

void SideMissionManagerVet::OnCreated() {
    SideMissionBase::OnCreated();
    Single<SideMissionManagerVet>::BecomeInstance();
}

const WishSettings& SideMissionManagerVet::Settings() const {
    static constexpr WishKind kinds[] = {
        {"GlassHeader", 1.2f}, {"Ball", 1.5f}, {"Vitamin", 1.5f}, {"Spray", 1.2f}};
    static constexpr WishSettings settings{kinds, "firstSideMissionVet", 0.2, 3, true};
    return settings;
}

// In turn, the newest kind first.
int SideMissionManagerVet::SelectMission() {
    size_t kinds = size_t(std::count_if(unlocks.begin(), unlocks.end(),
                                        [](auto& unlock) { return unlock && unlock->IsShown(); }));
    if (kinds == 0 || kinds >= turns.size()) return Random::Range(0, int(unlocks.size()));
    return int(kinds) - 1 - turns[kinds]++ % int(kinds);
}

void SideMissionManagerVet::WelcomePatient(const RoomBase&, PatientBase& patient) {
    patient.animator->SetFlag("healty", true);
    patient.animator->Fire("wave");
}

// Between the owner and the door. In a new room that would be in the way.
Vector3 SideMissionManagerVet::DropPlace(const RoomBase& room) const {
    const RoomVet& place = static_cast<const RoomVet&>(room);
    Vector3 owner = SideMissionBase::DropPlace(room);
    if (place.doorType == RoomVet::DoorType::Normal) return owner + kEast;
    Vector3 aside = place.doorType == RoomVet::DoorType::RightDoor ? kEast : -kEast;
    return owner + (place.roomLevel > 0 ? aside : 0.6f * aside + kForward);
}
