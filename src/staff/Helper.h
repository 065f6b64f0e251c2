// The nurses, doctors and premium helpers of the medical and the beauty hospital.
#pragma once
#include "mechanics/HelperBase.h"

class Room;
class RoomObject;
class SurgeryPoint;

// A nurse cleans what patients leave dirty in her stage; a doctor treats patients in his rooms, the nearest
// first. Whoever was just hired looks around for a moment before the very first walk.
class Helper final : public HelperBase {
public:
    // ---- What the scene sets
    std::vector<Ref<Room>> rooms;               // a doctor's
    Ref<SceneObject> PrimaryCleaningStick;      // in a nurse's hand while she works
    Ref<SceneObject> rHandPowder, lHandPowder;  // sparks of a premium helper's hands

    // ---- What goes on
    std::vector<Ref<SurgeryPoint>> assignedSurgerys;  // of all sets of those rooms
    Ref<RoomObject> currentRoomObject;                // being cleaned now
    Ref<SurgeryPoint> currentSurgeryObject;           // being worked at now
    bool isUnlockAnimShowed = false;                  // has looked around

    void MoveToRoomObject(RoomObject& roomObject);  // unless busy
    SurgeryPoint* LookForSurgery() const;
    void SetSurgeryPoints();
    bool IsHeadingFor(const SurgeryPoint& surgery) const { return nextSurgery == &surgery; }
    Routine SetHelperVisual(int helperLevel) override;

    void OnHidden() override;
    void Describe(Report& report) const override;

protected:
    const StaffSettings& Settings() const override;
    Routine StartUp() override;
    void JoinBoard() override;
    bool WantsVisit(int level, bool helperShow) const override;
    bool FindJob() override;
    Routine SetOut() override;
    Vector3 JobPlace() const override;
    bool IsJobOpen() const override;
    Component* Job() const override;
    Routine Work() override;
    void EndJob() override;
    void Rest() override;

private:
    Routine Clean();
    Routine Operate();
    void lookFill(const RoomObject& roomObject);
    void ShowTools(bool shown);
    void PauseWork(bool pauses);
    std::string FirstWalkKey() const;
    void EndLookAround();

    Ref<RoomObject> nextRoomObject;  // the job in hand, from accepting it on
    Ref<SurgeryPoint> nextSurgery;
};
