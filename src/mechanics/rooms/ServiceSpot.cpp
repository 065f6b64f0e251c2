#include "mechanics/rooms/ServiceSpot.h"

#include "engine/Physics.h"
#include "engine/Report.h"
#include "mechanics/guests/PatientBase.h"
#include "mechanics/rooms/ServiceField.h"
#include "services/SoundManager.h"

// While it exists the spot is taken. It ends with the visit, also when the guest is called away half-way.
class ServiceSpot::Stay {
public:
    Stay(ServiceSpot& spot, PatientBase& patient) : spot(spot), patient(patient) { spot.isFull = true; }
    Stay(const Stay&) = delete;
    ~Stay() {
        if (!spot) return;
        spot->isFull = false;
        if (spot->field && patient) spot->field->LeaveLine(*patient);
    }

private:
    Ref<ServiceSpot> spot;
    Ref<PatientBase> patient;
};

void ServiceSpot::SendPatientThisToyVoid(PatientBase& patient) { patient.Run(SendPatientThisToy(patient)); }

// Runs on the guest, so it ends wherever it is when they are taken out of play.
Routine ServiceSpot::SendPatientThisToy(Ref<PatientBase> patient) {
    {
        Stay stay(*this, *patient);
        co_await field->GoLine(patient, this);
        co_await patient->MoveToPoint(patientWaitPoint, -1);
        co_await Serve(patient);
    }
    co_await SayGoodbye(patient);
    if (field->playFieldCheckPoint) co_await patient->MoveToPoint(field->playFieldCheckPoint, 0);
    co_await SendHome(*patient);
}

// ---- Dirty, and clean again

void ServiceSpot::BecomeDirty() {
    clean = false;
    ShowClean();
    CallForWork();
    field->JoinJobs(*this);
    if (playerIn) StartAsPlayer();
}

// A player who stands here when it gets dirty needn't step out and in again.
void ServiceSpot::OnZoneEnter(Collider& other) { NoticePlayer(other); }

std::optional<PlayerCall> ServiceSpot::CallPlayer() const {
    if (clean || work.IsWorking(Worker::Helper)) return {};
    bool holdsUpLine = field->patientLine.Count() > 0;  // as badly as if the field had run dry
    return PlayerCall{.place = workPoint->Position(),
                      .urgency = holdsUpLine ? Urgency::Supplies : Urgency::Guests,
                      .isUnnoticed = !playerIn};
}

float ServiceSpot::SecondsFor(Worker who) const {
    constexpr float kHelper = 2;
    return who == Worker::Player ? PlayerSeconds() : kHelper;
}

void ServiceSpot::Finished(Worker who) {
    if (who == Worker::Player) SoundManager::Play(SoundEffects::RecepsionistPopup);
    StopCalling();
    clean = true;
    field->LeaveJobs(*this);
    ShowClean();
}

// The cleaner takes over what the player leaves, but doesn't look up by itself.
void ServiceSpot::OnZoneLeave(Collider& other) {
    WorkPlace::OnZoneLeave(other);
    if (other.Layer() == Layer::Player && !clean) field->NotifyHelper();
}

void ServiceSpot::Describe(Report& report) const {
    report("clean", clean)("isFull", isFull);
    WorkPlace::Describe(report);
}
