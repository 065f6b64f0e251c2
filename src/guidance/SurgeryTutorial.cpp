#include "guidance/SurgeryTutorial.h"

#include "engine/AtEnd.h"
#include "mechanics/GuideSteps.h"
#include "rooms/Room.h"
#include "rooms/SurgeryPoint.h"
#include "services/Pool.h"

Routine SurgeryTutorial::OnRoomShowPoint(Ref<Room> room, std::vector<Ref<Collider>> zones) {
    AtEnd open([&zones] {
        for (const auto& zone : zones)
            if (zone) zone->SetOn(true);
    });
    co_await Seconds(1);
    for (const auto& point : room->currentRoom.surgeryPoints) {
        if (!point || point->tutorialArrow) continue;
        point->tutorialArrow = Pool::Borrow("Arrow");
        if (point->tutorialArrow)
            point->tutorialArrow->SetPosition(point->Object().Position() + kUp * kOverRing);
    }
    co_await PlayerIsFree(0.5);
}

void SurgeryTutorial::arrowDelete() {
    for (const auto& point : Object().Get<Room>()->surgeryPoints)
        if (point) Pool::GiveBack(std::exchange(point->tutorialArrow, nullptr).Get());
}
