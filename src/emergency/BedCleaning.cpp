#include "emergency/BedCleaning.h"

void BedCleaning::OpenCleanUI(bool kill) { dirtyBed = true; }

Routine BedCleaning::HelperCleaning() { return {}; }

Routine BedCleaning::VacuumObjects(Ref<SceneObject> vacuumPoint, float duration, float rateDuration,
                                   bool player) {
    return {};
}

void BedCleaning::CloseVacuum() {}

void BedCleaning::StartCleaning() {
    dirtyBed = patientDied = playerIn = false;
    Cleaned(false);
}

void BedCleaning::PlayerLeft() { playerIn = false; }
