// The panel of the hospital that was chosen on the map, with the way there.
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
    Ref<Button> close, load;
    Ref<Label> hospitalNameText, hospitalLevelText;
    Ref<Image> moneyImage;

    void ActivatePanel(int hospital);
    void DisablePanel();
    void Load() const;

    void OnCreated() override;
    void OnFrame() override;

private:
    int index = 0;  // of the hospital that it shows
    CallId closing = 0;
};

}  // namespace Quillon::Extensions::HospitalSwitch
