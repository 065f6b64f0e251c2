// The panel that leads through an emergency wave.
#pragma once
#include "engine/Component.h"

class EmergencyPanel : public Component, public Single<EmergencyPanel> {
public:
    bool panelShow = false, failPanelOpen = false;

    Routine ShowPanel(int panelIndex) { return {}; }

    void OnCreated() override { BecomeInstance(); }
};
