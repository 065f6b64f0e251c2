#include "stations/Trash.h"

#include "floor/PlayerStorageManage.h"

void Trash::Forget(const SceneObject& item) {
    auto* hands = PlayerStorageManage::Instance();
    if (item.Name() == "HairDye" && hands) hands->PlayerDropedDye();
}
