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

// It comes a second after the button was pressed, and is seen for a moment before the next scene is loaded:
// many are there so soon that it would only flicker. It outlives the scene and leaves once the next one is
// open.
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
