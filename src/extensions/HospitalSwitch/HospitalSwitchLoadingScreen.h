// The picture between a hospital and the map.
#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "engine/Component.h"
#include "engine/SceneObject.h"

class Image;
struct SceneLoading;

namespace Quillon::Extensions::HospitalSwitch {

// The way begins a second after it was asked for: the button has sprung back and the panel is gone by then.
// The picture outlives the scene and leaves once the next one is open.
class HospitalSwitchLoadingScreen final : public Component {
public:
    Ref<SceneObject> loadingScreen;
    Ref<Image> loadingProgressImage;

    void Load(std::string_view sceneName);
    void DisableLoading();

    void OnCreated() override;
    void OnFrame() override;

private:
    std::string targetSceneName;
    double loadingStartTime = -1;  // game seconds; below 0 nothing is asked for
    std::shared_ptr<SceneLoading> sceneLoadOperation;
};

}  // namespace Quillon::Extensions::HospitalSwitch
