// A shelf that fills with one kind of emergency kit. Standing still before it for a moment takes one, in
// exchange for a kit of another kind.
#pragma once
#include <cstdint>

#include "mechanics/player/CallsPlayer.h"
#include "mechanics/rooms/CounterBase.h"

class EmergencyItemStation final : public CounterBase, public CallsPlayer {
public:
    enum class ItemType : int32_t { Item0, Item1, Item2 };  // against poison, a heart attack, fire
    static constexpr const char* kKits[] = {"Item0", "Item1", "Item2"};

    ItemType type{};
    bool animationItemState = false;  // from the scene: fills up as soon as it is there
    bool firstItemGived = false;      // since the wave began

    void SetActiveStation(bool active);  // kits can be taken
    std::string_view ItemName() const override;

    void OnStarted() override;
    std::optional<PlayerCall> CallPlayer() const override;
    void Describe(Report& report) const override;

protected:
    bool IsOpen() const override;
    void Serve() override;

private:
    SceneObject* EmergencyItem() const;  // the kit in the player's hand
};
