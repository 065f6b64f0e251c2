#include "mechanics/RoomBase.h"

#include <algorithm>

#include "engine/Text.h"

int RoomBase::TakePlace() {
    for (int place = std::min(PlaceCount(), kMostPlaces) - 1; place >= 0; place--) {
        if (taken[size_t(place)]) continue;
        taken[size_t(place)] = true;
        roomPatientCounter++;
        roomFull = std::all_of(taken.begin(), taken.begin() + PlaceCount(), [](bool is) { return is; });
        return place;
    }
    roomFull = true;
    return kNoPlace;
}

void RoomBase::LeavePlace(int place) {
    if (!IsTaken(place)) return;
    taken[size_t(place)] = false;
    roomPatientCounter = std::max(0, roomPatientCounter - 1);
}

void RoomBase::EmptyPlaces() {
    taken.fill(false);
    roomPatientCounter = 0;
    roomFull = false;
}

int RoomBase::IndexFromName(std::string_view name) {
    int index = 0, digits = 0;
    for (char c : name)
        if (c >= '0' && c <= '9' && digits < 2) index = index * 10 + (c - '0'), digits++;
    return index;
}
