// The panel of the hospital that was chosen on the map.
#pragma once
#include "engine/SceneObject.h"

class Button;
class Image;
class Label;
class Pop;

namespace Quillon::Extensions::HospitalSwitch {

// Stands beside the panel, which is hidden most of the time. A touch beside the panel closes it.
class HospitalSwitchLoadHospitalPanel final : public Component {
public:
    static constexpr int kOrder = -1;  // the touch that opens it doesn't close it

    Ref<SceneObject> panel;
    Ref<Pop> card;
    Ref<Button> close;
    Ref<Label> hospitalNameText, hospitalLevelText;
    Ref<Image> moneyImage;

    void ActivatePanel(int hospital);
    void DisablePanel();

    void OnCreated() override;
    void OnFrame() override;

private:
    CallId closing = 0;
};

}  // namespace Quillon::Extensions::HospitalSwitch
