// The first room of all: here the player learns what a doctor is good for.
#pragma once
#include "engine/Component.h"
#include "engine/StartOrder.h"

class Ownership;
class Room;

// Once the room is better than at first, the player operates in it a few times, and then the first doctor is
// for hire.
class FirstRoom final : public Component {
public:
    static constexpr int kOrder = StartOrder::RoomParts;

    Ref<Ownership> doctor1Ownership;
    int surgeryToCompleteForDoctorTutorial = 5;
    int surgeryCompleted = 0;  // by the player, since the room was upgraded

    void OnCreated() override;
    void Describe(Report& report) const override;

private:
    void OnRoomUpgraded(int upgradedLevel);
    void OnPlayerSurgeryCompleted();
    Routine DoctorTutorialCR();

    Ref<Room> room;
};
