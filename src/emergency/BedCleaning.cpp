#include "emergency/BedCleaning.h"

void BedCleaning::OpenCleanUI(bool kill) {
    dirtyBed = true, patientDied = kill;
    CallForWork();
}

Routine BedCleaning::HelperCleaning() { return {}; }

std::optional<PlayerCall> BedCleaning::CallPlayer() const {
    if (!dirtyBed) return {};
    return PlayerCall{.place = Object().Position() - kForward * 1.75f, .urgency = Urgency::Cleaning};
}

void BedCleaning::Finished(Worker who) {
    StopCalling();
    dirtyBed = patientDied = playerIn = false;
    Cleaned(who == Worker::Helper);
}
