// The arrow over what the player should do next. It comes down where the purse or a button would cover it.
// While its place is out of sight, it waits at the edge of the screen and points the way.
#pragma once
#include <optional>
#include <vector>

#include "engine/Component.h"
#include "engine/Event.h"
#include "engine/interface/Interface.h"

// Nobody can follow two arrows, so of all that are out only one shows: that of the latest lesson, and if it
// points at several things, over the nearest.
class EdgePointer final : public Component {
public:
    explicit EdgePointer(bool invitesOnly = false) : invitesOnly(invitesOnly) {}

    // Its goal can wait: every lesson goes first, and it leads there from afar only for a while, and never
    // away from an emergency.
    void Invite() { isInvitation = true; }
    static void InviteAnew();  // the player has asked for the way

    void OnShown() override;
    void OnHidden() override;
    void OnFrame() override;

private:
    static const EdgePointer* Choose();
    static bool IsNearButton(Vector2 view, float units);
    static bool IsNearSign(Vector2 view, float units);
    static bool IsInSight(Vector3 arrow);
    std::optional<float> WayDown(Vector3 middle) const;
    bool MayLead() const;
    void Rest();
    Vector3 Place() const;
    Vector3 PlaceAtEdge(Vector3 middle) const;

    static inline std::vector<const EdgePointer*> out;  // shown to the player, or waiting for it
    static inline const EdgePointer* chosen = nullptr;
    static inline PerRun<double> invitedAt, buttonsSeenAt{-1};
    static inline std::vector<Interface::Area> buttons;
    static inline std::vector<Interface::Area> signs;  // they move with the floor, so looked up each time

    bool invitesOnly;
    double since = 0;
    bool isInvitation = false;
    Vector3 aside{0};  // from the place to where the arrow is drawn
    Quaternion turn{1, 0, 0, 0};
};
