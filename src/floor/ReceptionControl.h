// The reception desk of the medical and the beauty hospital.
#pragma once
#include <vector>

#include "mechanics/CallsPlayer.h"
#include "mechanics/DeskBase.h"

class PatientSpawner;
class PatientSpawnerV2;
class Room;

// Either serves lines that bring patients for any room, or three lines of one kind each; then the kind with
// the most free rooms comes next.
class ReceptionControl : public DeskBase, public Single<ReceptionControl>, public CallsPlayer {
public:
    Ref<PatientSpawner> normalSpawner, surgerySpawner, pregnatSpawner;
    int patientType = 0;                          // the kind served now: 0 normal, 1 surgery, 2 pregnant
    bool isBeauty = true;                         // room-driven lines
    std::vector<Ref<PatientSpawnerV2>> spawners;  // served in this order
    Ref<Room> goRoom;                             // where the line being served sends its patients

    bool IsSomebodyWaiting() const;
    bool IsSomebodyTaken() const;  // is being served right now
    bool IsHeldUp() const;         // somebody waits, and no room can take anybody
    std::optional<PlayerCall> CallPlayer() const override;
    void ChooseRoom(Room* room);      // none: no room can take anybody
    void StayWith(const Room& room);  // as long as it takes patients
    void roomCompare(Room& room);     // somebody else has taken this room: choose afresh
    void OpenSurgeryPatient();
    void OpenPregnatPatient();
    Routine SelectPatient();

    void OnCreated() override;
    void Describe(Report& report) const override;

protected:
    Routine ServeTurn() override { return SelectPatient(); }
    void PlayerLeft() override;

private:
    PatientSpawner* Line(int kind) const;
};
