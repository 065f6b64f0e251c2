// The cash machine in the hall.
#pragma once
#include "mechanics/screen/PanelSpot.h"

class Particles;

namespace Quillon::Extensions::CurrencyConverter {

// It stands there from the hospital on in which older money is worth something. The first time the camera
// shows it, and an arrow waits until the player has tried it.
class CurrencyConverterPanelOpener final : public PanelSpot {
public:
    CurrencyConverterPanelOpener();

    // ---- From the scene
    Ref<SceneObject> machine;
    Ref<Particles> _activationParticles;

    void OnStarted() override;

protected:
    bool IsWorthAVisit() const override { return isNew; }
    void LetIn(bool isSomebodyThere) override;
    void OpenPanel() override;

private:
    Routine Appear();

    bool isNew = false;
};

}  // namespace Quillon::Extensions::CurrencyConverter
