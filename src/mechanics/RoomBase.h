// What treatment rooms of people and of pets have in common.
#pragma once
#include <array>
#include <string_view>

#include "engine/Component.h"
#include "engine/Event.h"

// A treatment room: places for patients, objects that get dirty, and a level. It takes the next patients when
// everything in it is clean.
class RoomBase : public Component {
public:
    static constexpr int kMostPlaces = 3;

    int StateID = 0;  // of the hospital
    int roomIndex = 0, roomLevel = 0, stageID = 0;
    int roomPatientCounter = 0;  // places given away since the room was last clean, less who has left
    bool available = false;      // may be given a new patient
    bool roomFull = false;       // every place is taken
    bool upgradeDone = false;    // the set of the present level stands
    bool sideMissionEnd = true;  // false while a patient with a mission is inside
    bool clean = false;

    Event<int> OnRoomSetup, OnRoomUpgraded;  // both tell the level

    // Upgraded, and every shown object is clean.
    bool CheckRoomAvailable() const { return upgradeDone && IsEverythingClean(); }
    bool IsTaken(int place) const { return place >= 0 && place < kMostPlaces && taken[size_t(place)]; }

protected:
    static constexpr int kNoPlace = -1;

    virtual bool IsEverythingClean() const = 0;
    virtual int PlaceCount() const = 0;

    // The last free place first; who gets place 0 fills the room.
    int TakePlace();
    void TakeWholeRoom() { taken[0] = true, roomFull = true; }
    void LeavePlace(int place);
    void EmptyPlaces();  // the room is clean again, or was cleared

    static int IndexFromName(std::string_view name);  // its first two digits

private:
    std::array<bool, kMostPlaces> taken{};
};
