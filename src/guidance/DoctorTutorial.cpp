#include "guidance/DoctorTutorial.h"

#include "economy/Ownership.h"
#include "mechanics/CameraDirector.h"
#include "rooms/Room.h"
#include "services/SoundManager.h"
#include "services/StageDefiner.h"

void DoctorTutorial::OnCreated() {
    stageId = StageDefiner::Of(Object());
    for (Ownership* pad : Object().AllBelow<Ownership>(true))
        if (pad->_Type == Ownership::Type::Doctor) doctorOwnership = pad;
    // Where a room is better already, the player has seen the pad.
    for (Room* room : Object().AllBelow<Room>(true))
        room->OnRoomSetup.Add(*this, [this](int level) {
            if (level > 0 && doctorOwnership) doctorOwnership->Object().Show();
        });
}

void DoctorTutorial::StartDoctorTutorial() {
    if (!doctorOwnership || doctorOwnership->Object().IsShown()) return;
    doctorOwnership->Object().Show();
    Run(ShowDoctorPad(doctorOwnership));
    doneOneDoctorTutorial = true;
}

Routine DoctorTutorial::delayStartTutorial() {
    co_await Seconds(2.5);
    StartDoctorTutorial();
}

Routine ShowDoctorPad(Ref<Ownership> pad) {
    pad->ArrowOwnership();
    CameraDirector& camera = Hospital().Camera();
    int trip = camera.ShowPoint({.target = pad->Object()});
    co_await Seconds(1);
    SoundManager::Play(SoundEffects::DoctorPopUp);
    co_await camera.Ended(trip);
}
