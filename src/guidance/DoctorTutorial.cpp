#include "guidance/DoctorTutorial.h"

#include "mechanics/rooms/RoomBase.h"

bool DoctorTutorial::HasWorkIn(const RoomBase& room) const { return room.roomLevel > 0; }

Routine DoctorTutorial::delayStartTutorial() {
    co_await Seconds(2.5);
    StartDoctorTutorial();
}
