// A line of patients who all need the same.
#pragma once
#include <optional>

#include "mechanics/guests/ReceptionLine.h"
#include "mechanics/rooms/RoomBase.h"

// One fee pays for all the places of a room: those who follow the first one into the same room are their
// companions. The desk remembers the room.
class KindLine : public ReceptionLine {
public:
    enum SpawnerType : int { Normal, Surgery, Pregnat };
    SpawnerType spawnerType = Normal;
    int count = 0;  // how many went to the chosen room before
    // Beside the line, as seen from its places: newcomers walk there, past those who wait. None: straight to
    // their place.
    std::optional<Vector3> lane;

    Routine SpawnPatient() override;
    Routine SpawnInstant() override;
    Routine StartTaking();
    void AssignGoRoom();
    bool CanSend() const;                          // somebody stands here, and a room is free for them
    bool IsExpectingSomebody() const;              // or has somebody here
    void SpawnMoney(Vector3 position, int value);  // in one note

protected:
    void SpawnIncomeMoney(int amount) override { SpawnMoney(PaymentPlace(), amount); }
    bool PaysPassiveIncome() const override;

    virtual PatientBase* Welcome() = 0;  // one more for this line, from the pool
    virtual void ShowWayHome(PatientBase& patient);
    virtual RoomBase* FreeRoom() const = 0;       // that treats their kind
    virtual float TurnsOf(int places) const = 0;  // a room with more places is filled in less time for each
    virtual double RingSeconds(int places) const { return TakingSeconds(); }
    virtual void Pay(Vector3 position, int fee) = 0;
    virtual int RoomsForVips() const = 0;
    virtual void SendInto(RoomBase& room, PatientBase& patient) = 0;

    // False when an upgrade has turned the last room for this kind into another one.
    virtual bool HasRooms() const { return true; }

    Routine WalkIn(float speed);

private:
    void SendHome();  // everybody who stands here
    void WalkToPlace(PatientBase& patient) const;
    void Send(RoomBase& room, PatientBase& patient);
    Routine TakeFee(Tween ring, Vector3 position, int fee);
};

// The same for the rooms and patients of one hospital.
template <class Rooms, class Room, class Patient>
class KindLineOf : public KindLine {
protected:
    RoomBase* FreeRoom() const override {
        auto* rooms = Rooms::Instance();
        if (!rooms) return nullptr;
        return spawnerType == Normal    ? rooms->GetAvailableNormalRoom()
               : spawnerType == Surgery ? rooms->GetAvailableSurgeryRoom()
                                        : rooms->GetAvailablePregnatRoom();
    }
    int RoomsForVips() const override { return Rooms::Instance()->VipGoRoomNumber(); }
    void SendInto(RoomBase& room, PatientBase& patient) override {
        Rooms::Instance()->SendInto(static_cast<Room&>(room), static_cast<Patient&>(patient));
    }
    void setPatientType(Patient& patient) const {
        if (spawnerType == Normal) patient.setNormalPatient();
        if (spawnerType == Surgery) patient.setSurgeryPatient();
        if (spawnerType == Pregnat) patient.setPregnatPatient();
    }
};
