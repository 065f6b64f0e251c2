#include "content/veterinary/PetPads.h"

#include "vet/economy/OwnershipVet.h"

OwnershipBase* AddPetPad(SceneObject& object, std::string_view kind) {
    int type = PadKind::Find(OwnershipVet::Kinds(), kind);
    if (type < 0) return nullptr;
    auto& pad = object.Add<OwnershipVet>();
    pad._Type = OwnershipVet::Type(type);
    return &pad;
}

UpgradePoint* AddPetRoomPad(SceneObject&, SceneObject&) { return nullptr; }
UpgradePoint* AddPetStaffPad(SceneObject&, std::string_view, SceneObject&) { return nullptr; }
