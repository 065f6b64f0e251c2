#include "stations/Trash.h"

#include "floor/PlayerStorageManage.h"
#include "mechanics/Storage.h"

void Trash::Forget(const SceneObject& item, Storage& hand) {
    // The next patient with a special wish can be helped again.
    if (item.Name() != "Battery") hand.carrysMissionItem = false;
    auto* hands = PlayerStorageManage::Instance();
    if (item.Name() == "HairDye" && hands) hands->PlayerDropedDye();
}
