// The changing cabin in the hall, where the player becomes somebody else.
#pragma once
#include "mechanics/PanelSpot.h"

class ModelView;

// Its lamp blinks while somebody new waits there.
class CharacterManagerArea final : public PanelSpot, public Single<CharacterManagerArea> {
public:
    static constexpr Color LampOnColor = Color::Hex(0xFFE14D), LampOffColor = Color::Hex(0xA9955E);

    void SetLamp(bool isOn);

    // ---- From the scene
    Ref<SceneObject> cabinObject, cabinDoorTransform;
    Ref<ModelView> Lamp;
    const char* lampMaterial = "";  // the part of it that shines

    void OnCreated() override { BecomeInstance(); }
    void OnShown() override;

protected:
    bool IsWorthAVisit() const override { return isLampOn; }
    void LetIn(bool isSomebodyThere) override;
    void OpenPanel() override;

private:
    Routine StartTutorial();

    bool isLampOn = false;
};
