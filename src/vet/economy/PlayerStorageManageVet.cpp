#include "vet/economy/PlayerStorageManageVet.h"

#include "engine/World.h"
#include "vet/floor/rooms/ItemStationVet.h"
#include "vet/floor/rooms/RoomManagerVet.h"
#include "vet/floor/rooms/XRayRoomVet.h"

void PlayerStorageManageVet::OnCreated() {
    BecomeInstance();
    HandStackBase::OnCreated();
}

void PlayerStorageManageVet::OnStarted() {
    HandStackBase::OnStarted();
    for (auto* station : World::Get().FindAll<ItemStationVet>(true)) itemStations.push_back(station);
}

std::string_view PlayerStorageManageVet::CarriedSupplies() const {
    const ItemStationVet* station = StationOfCarried(itemStations);
    return station ? KindOf(*station) : "";
}

CabinBase* PlayerStorageManageVet::DryCabinFor(std::string_view item) const {
    auto* rooms = RoomManagerVet::Instance();
    return rooms ? FirstDryCabin(rooms->xrayRooms, item) : nullptr;
}
