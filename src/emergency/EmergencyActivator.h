// Before the ward's door. No wave begins until the player is there to see it.
#pragma once
#include "emergency/EmergencyArea.h"
#include "engine/Physics.h"
#include "mechanics/CallsPlayer.h"

class EmergencyActivator final : public Component, public CallsPlayer {
public:
    bool inArea = false;

    void OnZoneEnter(Collider& other) override { inArea |= other.Layer() == Layer::Player; }
    void OnZoneLeave(Collider& other) override { inArea &= other.Layer() != Layer::Player; }

    std::optional<PlayerCall> CallPlayer() const override {
        auto* area = EmergencyArea::Instance();
        if (!area || !area->WaitsForPlayer()) return {};
        return PlayerCall{.place = Object().Position(), .urgency = Urgency::Guests};
    }
};
