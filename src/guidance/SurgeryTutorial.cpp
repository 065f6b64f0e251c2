#include "guidance/SurgeryTutorial.h"

#include "engine/AtEnd.h"
#include "mechanics/progress/GuideSteps.h"
#include "rooms/Room.h"
#include "rooms/SurgeryPoint.h"

Routine SurgeryTutorial::OnRoomShowPoint(Ref<Room> room, std::vector<Ref<Collider>> zones) {
    AtEnd open([&zones] {
        for (const auto& zone : zones)
            if (zone) zone->SetOn(true);
    });
    co_await Seconds(1);
    const auto& points = room->currentRoom.surgeryPoints;
    PointAt({points.begin(), points.end()});
    co_await PlayerIsFree(0.5);
}
