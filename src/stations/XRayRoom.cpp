#include "stations/XRayRoom.h"

#include "engine/Report.h"
#include "engine/Tween.h"
#include "rooms/RoomManager.h"

void XRayRoom::Register() {
    if (auto* rooms = RoomManager::Instance()) rooms->xrayRooms.push_back(*this);
}

void XRayRoom::OpenIncubatorCover() {
    if (!IncubatorCover || isIncubatorOpen) return;
    constexpr double kSwing = 0.3;
    isIncubatorOpen = true;
    Sequence(*IncubatorCover)
        .Append(LocalRotateTo(*IncubatorCover, FromEuler({-45, 0, 0}), kSwing))
        .Append(LocalRotateTo(*IncubatorCover, FromEuler({0, 0, 0}), kSwing))
        .Then([room = Ref(this)] {
            if (room) room->isIncubatorOpen = false;
        });
}

void XRayRoom::OnCloned(const CloneMap& copies) {
    CabinRoom::OnCloned(copies);
    copies.Relink(IncubatorCover);
}

void XRayRoom::Describe(Report& report) const {
    report("type", int(type))("waiting", waitingPatients.Count());
}
