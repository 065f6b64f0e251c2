#include "mechanics/RoomBase.h"

#include <algorithm>

int RoomBase::TakePlace() {
    for (int place = std::min(PlaceCount(), kMostPlaces) - 1; place >= 0; place--) {
        if (places[size_t(place)] != Place::Free) continue;
        places[size_t(place)] = Place::Taken;
        Count();
        return place;
    }
    return kNoPlace;
}

int RoomBase::TakeWholeRoom() {
    places[0] = Place::Taken;
    Count();
    roomFull = true;
    return 0;
}

void RoomBase::LeavePlace(int place) {
    if (place == kNoPlace || places[size_t(place)] != Place::Taken) return;
    places[size_t(place)] = Place::Used;
    roomPatientCounter--;
}

void RoomBase::ReturnPlace(int place) {
    if (place == kNoPlace || places[size_t(place)] != Place::Taken) return;
    places[size_t(place)] = Place::Free;
    Count();
}

void RoomBase::OpenPlaces() {
    std::replace(places.begin(), places.end(), Place::Used, Place::Free);
    Count();
}

void RoomBase::EmptyPlaces() {
    places.fill(Place::Free);
    Count();
}

void RoomBase::Count() {
    roomPatientCounter = int(std::count(places.begin(), places.end(), Place::Taken));
    auto end = places.begin() + std::min(PlaceCount(), kMostPlaces);
    roomFull = std::find(places.begin(), end, Place::Free) == end;
}

int RoomBase::IndexFromName(std::string_view name) {
    int index = 0, digits = 0;
    for (char c : name)
        if (c >= '0' && c <= '9' && digits < 2) index = index * 10 + (c - '0'), digits++;
    return index;
}
