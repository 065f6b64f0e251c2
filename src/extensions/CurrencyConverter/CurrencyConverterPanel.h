// Lies over the hospital while the player changes money.
#pragma once
#include "engine/SceneObject.h"

class Button;
class Pop;

namespace Quillon::Extensions::CurrencyConverter {

// While the camera shows something the panel doesn't open, and an open one closes at once.
class CurrencyConverterPanel final : public Component, public Single<CurrencyConverterPanel> {
public:
    // ---- From the scene
    Ref<SceneObject> panel;
    Ref<Pop> card;
    Ref<Button> close;

    void Deactivate();
    static void DeactivateInstant();

    void OnCreated() override;

private:
    void Activate();
    Routine MakeWay();
    static bool IsBlocked();
};

}  // namespace Quillon::Extensions::CurrencyConverter
