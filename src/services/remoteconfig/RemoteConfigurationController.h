// The game's feature flags: named switches with fixed first values.
//
// A remote service could change them; this game has none, so it announces at once that nothing was loaded,
// and the start goes on. Developers step through all combinations by tapping the version label: each flag is
// one bit of the group's number.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "engine/StartOrder.h"

namespace Quillon::Extensions::RemoteConfiguration {

struct RemoteConfigurationFeature {
    std::string featureId;
    bool featureState = false;
};

struct RemoteConfigurationPrefsStrings {
    static constexpr const char* CurrentDebugGroup = "RemoteConfiguration_CurrentDebugGroup";
};

class RemoteConfigurationController final : public Component, public Single<RemoteConfigurationController> {
public:
    static constexpr int kOrder = StartOrder::Configuration;

    std::vector<RemoteConfigurationFeature> _configurableFeatures;
    bool _debugMode = false;
    static inline PerRun<bool> isABTest;  // no test of prices runs at present

    // True: the flags were set anew. False: they are what the game brings.
    static inline Event<bool> OnRemoteConfigLoaded;

    static bool IsFeatureEnabled(std::string_view featureId);
    static bool IsABTest() { return isABTest; }
    static std::string RemoteConfigurationVersionString();  // "v.1.4:1.0.1"
    static void MoveToNextDebugGroup();
    void SetFeatureState(std::string_view featureId, bool value);
    void OnRemoteConfigReady(bool isReady);

    void OnCreated() override;
    void Describe(Report& report) const override;

private:
    void OverrideDebugTestGroups();

    bool _resolved = false;
};

}  // namespace Quillon::Extensions::RemoteConfiguration
