#include "guidance/FirstRoom.h"

#include <utility>

#include "economy/Ownership.h"
#include "engine/Log.h"
#include "engine/Report.h"
#include "guidance/DoctorTutorial.h"
#include "rooms/Room.h"
#include "rooms/SurgeryPoint.h"

void FirstRoom::OnCreated() {
    room = Object().Get<Room>();
    room->OnRoomSetup.Add(*this, [this](int level) {
        if (level > 0 && doctor1Ownership) doctor1Ownership->Object().Show();
    });
    room->OnRoomUpgraded.Add(*this, [this](int level) { OnRoomUpgraded(level); });
}

void FirstRoom::OnRoomUpgraded(int upgradedLevel) {
    if (upgradedLevel != 1) return;
    for (const auto& point : room->surgeryPoints)
        if (point && !std::exchange(point->doctorEventAdded, true))
            point->OnPlayerSurgeonCompleted.Add(*this, [this] { OnPlayerSurgeryCompleted(); });
    Log::Info("event listening");
}

void FirstRoom::OnPlayerSurgeryCompleted() {
    surgeryCompleted++;
    if (surgeryCompleted != surgeryToCompleteForDoctorTutorial || !doctor1Ownership) return;
    doctor1Ownership->Object().Show();
    Run(DoctorTutorialCR(doctor1Ownership));
    Log::Info("start doc tutorial");
}

void FirstRoom::Describe(Report& report) const { report("surgeryCompleted", surgeryCompleted); }
