#include "vet/guidance/DoctorTutorialVet.h"

#include <fmt/format.h>

#include "engine/Store.h"
#include "mechanics/OwnershipBase.h"
#include "mechanics/RunningHospital.h"
#include "vet/floor/rooms/RoomVet.h"

std::string DoctorTutorialVet::doctorUpgradedPrefKey() const {
    return fmt::format("doctorUpgraded{}{}", stageId, Hospital().Index());
}

void DoctorTutorialVet::OnStarted() {
    if (doctorOwnership && Store().GetInt(doctorUpgradedPrefKey()) == 1) doctorOwnership->Object().Show();
}

bool DoctorTutorialVet::HasWorkIn(const RoomBase& room) const {
    return room.roomLevel > 0 && room.roomType != RoomVet::NormalRoom;
}

void DoctorTutorialVet::Remember() { Store().SetInt(doctorUpgradedPrefKey(), 1); }
