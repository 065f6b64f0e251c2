// A spot on the floor that opens a panel for whoever stands still on it for a moment, once a visit.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "mechanics/player/CallsPlayer.h"
#include "mechanics/player/StandTimer.h"

class FillSprite;

class PanelSpot : public Component, public CallsPlayer {
public:
    // ---- From the scene
    Ref<SceneObject> triggerPoint;  // where to stand
    Ref<FillSprite> fillImage;      // the ring around it

    std::optional<PlayerCall> CallPlayer() const override;

    void OnZoneEnter(Collider& other) override;
    void OnZoneStay(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
    void Describe(Report& report) const override;

protected:
    explicit PanelSpot(float seconds = 1) : stand{{.seconds = seconds}} {}
    virtual bool IsWorthAVisit() const = 0;
    virtual void LetIn(bool isSomebodyThere) = 0;
    virtual void OpenPanel() = 0;
    bool WasVisited() const { return stand.IsDone(); }

private:
    void ShowRing(float share);

    StandTimer stand;
};
