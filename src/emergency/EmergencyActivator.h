// The ward and the hall before it. No wave begins until the player is there to see it.
#pragma once
#include "emergency/EmergencyArea.h"
#include "engine/Physics.h"
#include "mechanics/player/CallsPlayer.h"

class EmergencyActivator final : public Component, public CallsPlayer {
public:
    bool inArea = false;

    void OnZoneEnter(Collider& other) override { inArea |= other.Layer() == Layer::Player; }
    void OnZoneLeave(Collider& other) override { inArea &= other.Layer() != Layer::Player; }

    std::optional<PlayerCall> CallPlayer() const override {
        auto* area = EmergencyArea::Instance();
        if (!area) return {};
        // The siren is heard before anybody has said what they need. That a wave is due can't be known.
        bool isQuiet = area->waveActive() && area->IsOpen() && !area->IsAnybodyCalling();
        if (!isQuiet) return {};
        return PlayerCall{.place = area->cameraDeathTransform->Position(), .urgency = Urgency::Emergency};
    }
};
