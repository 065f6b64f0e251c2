// Some stores want a button for a video to show only while there is a video, and at times without the icon
// that gives it away. A switch on the panel sees to it each time the panel opens.
#pragma once
#include <string>
#include <vector>

#include "engine/SceneObject.h"

namespace Kx {

class AdAuditSwitch : public Component {
public:
    using Objects = std::vector<Ref<SceneObject>>;

    Objects rvIcon;
    bool SetForVis = true;    // false: by their scale, where the panel itself shows and hides them
    std::string videoAdName;  // the placement
    bool isVideoReaay = false, isShowVideoIcon = false;

    void Describe(Report& report) const override;

protected:
    void AskForVideo();  // is there one, and may its icon be seen? A ready one is counted as offered
    void SetVisible(const Objects& objects, bool isVisible, Vector3 scale = Vector3(1)) const;
};

class MyAdAuditSwitchV final : public AdAuditSwitch {
public:
    Objects rvBtn;

    void OnShown() override;

private:
    Routine SetVideoStatus();

    bool initScale = false;  // they are known
    Vector3 initScale_Btn{1}, initScale_rvImg{1};
};

// A text takes the icon's place. The panel says itself whether there is a video.
class MyAdAuditSwitchV_ShowText final : public AdAuditSwitch {
public:
    Objects rvText;

    void OnShown() override { Run(SetVideoStatus()); }

private:
    Routine SetVideoStatus();
};

// For a panel that others may close again at once. By scale, its icon goes with the button.
class MyAdAuditSwitchV_Story final : public AdAuditSwitch {
public:
    Objects rvBtn;

    void OnShown() override { Run(SetVideoStatus()); }

private:
    Routine SetVideoStatus();
};

}  // namespace Kx
