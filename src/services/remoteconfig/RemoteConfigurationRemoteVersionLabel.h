// Version and flags as one short line. Developers tap it to try the next combination of flags.
#pragma once
#include "engine/interface/Button.h"
#include "engine/interface/Label.h"
#include "services/remoteconfig/RemoteConfigurationController.h"

namespace Quillon::Extensions::RemoteConfiguration {

class RemoteConfigurationRemoteVersionLabel final : public Component {
public:
    void OnStarted() override {
        _versionLabel = Object().Get<Label>();
        _buttonCached = Object().Get<Button>();
        RemoteConfigurationController::OnRemoteConfigLoaded.Add(this, [this](bool) { Refresh(); });
        if (_buttonCached)
            _buttonCached->onClick.Add(this, [] { RemoteConfigurationController::MoveToNextDebugGroup(); });
        Refresh();
    }

private:
    void Refresh() {
        if (_versionLabel)
            _versionLabel->SetText(RemoteConfigurationController::RemoteConfigurationVersionString());
    }

    Ref<Label> _versionLabel;
    Ref<Button> _buttonCached;
};

}  // namespace Quillon::Extensions::RemoteConfiguration
