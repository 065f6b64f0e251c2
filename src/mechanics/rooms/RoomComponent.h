// The base of things that stand beside a treatment room and belong to it.
#pragma once
#include "engine/SceneObject.h"
#include "mechanics/rooms/RoomBase.h"

class RoomComponent : public Component {
public:
    static constexpr int kOrder = StartOrder::RoomParts;
    Ref<RoomBase> room;

    void OnCreated() override { room = Object().Get<RoomBase>(); }
};
