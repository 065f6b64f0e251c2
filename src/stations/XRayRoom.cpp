#include "stations/XRayRoom.h"

#include "engine/Animator.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "rooms/RoomManager.h"
#include "stations/CabinKinds.h"

const CabinSequence* XRayRoom::Plan() const { return SequenceOf(type); }

void XRayRoom::Register() {
    if (auto* rooms = RoomManager::Instance()) rooms->xrayRooms.push_back(*this);
}

void XRayRoom::OpenIncubatorCover() {
    if (!IncubatorCover || isIncubatorOpen) return;
    constexpr double kSwing = 0.3;
    isIncubatorOpen = true;
    Sequence(*this)  // the robot stops its own parts when it has done its work
        .Append(LocalRotateTo(*IncubatorCover, FromEuler({-45, 0, 0}), kSwing))
        .Append(LocalRotateTo(*IncubatorCover, FromEuler({0, 0, 0}), kSwing))
        .Then([this] { isIncubatorOpen = false; });
}

Routine XRayRoom::SendPatientFrontOfMirror(Ref<Patient> patient) {
    if (!AntiAgingFrontOfMirrorAvailable) co_return;
    const SceneObject& place = *AntiAgingFrontOfMirrorTransform;
    patient->antiAgingSpecialTakingPhoto = true;
    AntiAgingFrontOfMirrorAvailable = false;
    JumpTo(patient->Object(), place.Position(), 0.1f, 1, 0.5).With(Ease::Linear);
    RotateTo(patient->Object(), place.Rotation(), 0.25).With(Ease::Linear);
    patient->animator->Fire("takePhoto");
    co_await Seconds(0.3);
    AntiAgingPhotoVFX->Show();
    co_await Seconds(2);
    AntiAgingPhotoVFX->Hide();
    if (patient) patient->antiAgingSpecialTakingPhoto = false;
    AntiAgingFrontOfMirrorAvailable = true;
}

// The photo ends with the room's routines.
void XRayRoom::OnHidden() {
    AntiAgingFrontOfMirrorAvailable = true;
    if (AntiAgingPhotoVFX) AntiAgingPhotoVFX->Hide();
}

void XRayRoom::Describe(Report& report) const {
    report("type", int(type))("waiting", waitingPatients.Count());
}
