// Leads from one scene to the next.
#pragma once
#include <string>
#include <string_view>

#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/StartOrder.h"

class Image;

// In the loading scene it waits for the configuration, then opens the hospital that was played last. Other
// scenes have one of their own, which loads only what it is asked for.
class LoadingManager : public Component, public Single<LoadingManager> {
public:
    static constexpr int kOrder = StartOrder::LoadingScreen;

    bool singSucc = false;  // the channel's settings have been read
    Ref<SceneObject> LoadingCanvas;
    Ref<Image> LoadingProgressImage;
    double seenFor = 0;  // seconds at least, where a picture would only flicker otherwise

    void LoadHospitalScene(bool success);
    void LoadLevel(std::string_view levelName, bool wait = false);

    void OnCreated() override;

private:
    Routine LoadLevelASync(std::string levelName);
};
