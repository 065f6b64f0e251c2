#include "vet/floor/rooms/ItemStationVet.h"

#include "mechanics/money/Storage.h"

void ItemStationVet::GiveItemToWaiter(Storage& waiterStorage, int max) {
    for (int i = 0; i < max && !waiterStorage.is_StorageMax; i++) myStorage->Drop(waiterStorage);
}
