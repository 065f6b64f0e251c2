// What treatment rooms of people and of pets have in common.
#pragma once
#include <array>
#include <string_view>

#include "engine/Event.h"
#include "engine/SceneObject.h"

// A treatment room: places for patients, objects that get dirty, and a level. It takes the next patients when
// everything in it is clean.
class RoomBase : public Component {
public:
    static constexpr int kMostPlaces = 3;

    bool rightRoom = false;  // its door is in the west: turns are mirrored
    Ref<SceneObject> roomUpgradePanelCamTarget;

    int StateID = 0;  // of the hospital
    int roomIndex = 0, roomLevel = 0, stageID = 0;
    int roomPatientCounter = 0;  // patients who have a place
    bool available = false;      // may be given a new patient
    bool roomFull = false;       // every place is taken
    bool upgradeDone = false;    // the set of the present level stands
    bool sideMissionEnd = true;  // false while a patient with a mission is inside
    bool clean = false;

    static inline Event<> OnPatientTreated;  // somebody is well, and leaves one of the rooms
    Event<int> OnRoomSetup, OnRoomUpgraded;  // both tell the level

    // Upgraded, and every shown object is clean.
    bool CheckRoomAvailable() const { return upgradeDone && IsEverythingClean(); }
    // Still open for a patient it was promised to: nobody rich has claimed it, and no builders work there.
    bool HasPlace() const { return !roomFull && CheckRoomAvailable(); }
    // Promised to a line, so nobody else is sent there. When nobody went after all, it is given back.
    void Reserve() { available = false; }
    void GiveBack() {
        if (!IsAnybodyInside()) available = CheckRoomAvailable();
    }

protected:
    static constexpr int kNoPlace = -1;

    virtual bool IsEverythingClean() const = 0;
    virtual int PlaceCount() const = 0;

    // The last place that nobody had since the room was clean, then the one before; none is left when the
    // room is full.
    int TakePlace();
    int TakeWholeRoom();          // place 0; nobody else comes in
    void LeavePlace(int place);   // its patient is treated; it is used until the room is clean
    void ReturnPlace(int place);  // its patient never came
    void OpenPlaces();            // clean again: all but those where somebody still is
    void EmptyPlaces();           // nobody is left
    bool IsAnybodyInside() const { return roomPatientCounter > 0; }

    static int IndexFromName(std::string_view name);  // its first two digits

private:
    enum class Place : uint8_t { Free, Taken, Used };
    void Count();

    std::array<Place, kMostPlaces> places{};
};
