// The board in the hall that shows how far the departments are.
#pragma once
#include "engine/Tween.h"
#include "mechanics/screen/PanelSpot.h"

class ModelView;

// The camera shows it when it comes, and an arrow waits there until the player has looked at the panel. Its
// lamp blinks while there is a prize.
class DeparmentPanelnScene final : public PanelSpot, public Single<DeparmentPanelnScene> {
public:
    static constexpr const char* kLampGlass = "lamp";  // the material that blinks

    // ---- From the scene
    Ref<SceneObject> board;  // pops up when the camera gets there
    Ref<SceneObject> door;   // swings open for the player
    Ref<ModelView> Lamp;
    Color LampOnColor, LampOffColor;
    Ref<SceneObject> panelButton;    // of the HUD; there once the player knows the panel
    Ref<SceneObject> PanelTutorial;  // a hand in the panel, the first time

    static bool IsKnown();  // to the player, from whichever hospital
    void SetLamp(bool isBlinking);

    void OnCreated() override { BecomeInstance(); }
    void OnStarted() override;

protected:
    bool IsWorthAVisit() const override;
    void LetIn(bool isSomebodyThere) override;
    void OpenPanel() override;

private:
    Routine Introduce();
    void PanelTutorialVoid();

    bool TutorialShow = false;  // the player has yet to look at the panel
    Tween blinking;
};
