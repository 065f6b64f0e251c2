// Where a pet may go once it is well: to eat, or to play.
#pragma once

class PatientVet;
class RoomVet;

class PetPlace {
public:
    // Takes the patient over from the room; false: there is no room for them.
    virtual bool Invite(PatientVet& patient, const RoomVet& from) = 0;

protected:
    ~PetPlace() = default;
};
