#include "vet/floor/rooms/ItemStationVet.h"

#include "mechanics/Storage.h"

void ItemStationVet::GiveItemToWaiter(Storage& waiterStorage, int max) {
    for (int i = 0; i < max && !waiterStorage.is_StorageMax; i++) myStorage->Drop(waiterStorage);
}
