// A bed of the emergency ward. A bubble over it shows the kit that its patient needs; the right one cures, a
// wrong one is used up. A cured patient makes room for the next one at once: beds are cleaned after the wave.
#pragma once
#include "emergency/BedCleaning.h"
#include "emergency/EmergencyItemStation.h"

class Patient;

class EmergencyBed final : public BedCleaning {
public:
    enum class Stay {
        None,
        Coming,   // promised to a patient who is on the way
        Waiting,  // for the kit
        Cured,    // on the way or in the bed: keeps it until they have got up
    };
    using ItemType = EmergencyItemStation::ItemType;

    Stay stay = Stay::None;
    Ref<Patient> currentPatient;
    ItemType type{};  // the kit that the patient needs

    bool IsFull() const { return stay != Stay::None; }
    bool IsFree() const;  // for a new patient
    bool NeedsKit() const { return currentPatient && (stay == Stay::Coming || stay == Stay::Waiting); }

    Ref<SceneObject> dropPoint;  // shown while the bubble is; kits are brought here
    Ref<SceneObject> playerPoint;

protected:
    void Cleaned(bool byHelper) override;
};
