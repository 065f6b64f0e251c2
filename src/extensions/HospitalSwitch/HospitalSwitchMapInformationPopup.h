// The sign over a hospital on the map: whose it is, and how far it has come.
#pragma once
#include "engine/SceneObject.h"

class Image;
class Label;

namespace Quillon::Extensions::HospitalSwitch {

class HospitalSwitchMapInformationPopup final : public Component {
public:
    int hospitalIndex = 0;
    Ref<Image> background, icon;
    Ref<Label> levelText, statusText;

    void OnCreated() override;
};

}  // namespace Quillon::Extensions::HospitalSwitch
