// The counters, bars and panels over the floor.
#pragma once
#include "engine/Component.h"
#include "engine/Event.h"
#include "mechanics/RunningHospital.h"

// Shows the wallet and the stars, and opens the big panels.
class HudBase : public Component {
public:
    static constexpr int kOrder = -600;
    static inline PerRun<bool> IsPopUp;  // a panel hides or covers the HUD

    virtual void UpdateCurrencyDisplay() {}
    virtual void UpdateGemDisplay() {}
    virtual void UpdateTokenDisplay() {}
    virtual void UpdateHearthDisplay() {}
    virtual void UpdateTicketDisplay() {}
    virtual void UpdateEventAmmoDisplay() {}
    virtual void AddStar(float count) {}
    virtual void CanvasesActivity(bool active) {}
    virtual void ShopPanelActive(bool active) {}

    void OnCreated() override { Hospital().Enter(*this); }
};
