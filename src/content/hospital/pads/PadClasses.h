// Puts a pad of the hospital's own class on an object.
#pragma once
#include "engine/SceneObject.h"
#include "mechanics/money/OwnershipBase.h"
#include "mechanics/rooms/RoomBase.h"
#include "mechanics/rooms/RoomUpgradeBase.h"

// None for what it doesn't sell.
template <class Pad>
OwnershipBase* AddPadOf(SceneObject& object, std::string_view kind) {
    int type = PadKind::Find(Pad::Kinds(), kind);
    if (type < 0) return nullptr;
    auto& pad = object.Add<Pad>();
    pad._Type = typename Pad::Type(type);
    return &pad;
}

template <class Pad>
UpgradePoint* AddRoomPadOf(SceneObject& object, SceneObject& room) {
    auto& pad = object.Add<Pad>();
    pad.roomToUpgrade = room.Get<RoomBase>();
    return &pad;
}
