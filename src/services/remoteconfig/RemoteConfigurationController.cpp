/*
 * Keeps the feature flags, answers whether one is on, and tells listeners through
 * OnRemoteConfigLoaded when they are settled. At creation the flags either keep their configured
 * states or, in debug mode with a stored group, are set from the bits of its number.
 * MoveToNextDebugGroup changes the stored group and applies it at once. The static functions work
 * through the single instance and do without it if there is none.
 */
#include "services/remoteconfig/RemoteConfigurationController.h"

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/World.h"

namespace Quillon::Extensions::RemoteConfiguration {

namespace {
constexpr const char* kGroupKey = RemoteConfigurationPrefsStrings::CurrentDebugGroup;
}

void RemoteConfigurationController::OnCreated() {
    // Comes before the event is raised, because listeners may ask the static functions, which find
    // the flags through Instance().
    BecomeInstance();
    if (_debugMode && Store().Has(kGroupKey)) return OverrideDebugTestGroups();
    OnRemoteConfigLoaded(false);
    World::Get().KeepAcrossScenes(Object());
}

void RemoteConfigurationController::OverrideDebugTestGroups() {
    int group = Store().GetInt(kGroupKey);
    // Flag i takes bit i: group 5 is 101 in binary, so of three flags the first and third are on.
    // The limit of 31 keeps the shift within an int; flags beyond it are off.
    for (size_t i = 0; i < _configurableFeatures.size(); i++)
        _configurableFeatures[i].featureState = i < 31 && (group >> i & 1);
    Log::Info("RemoteConfig: overriden by App");
    OnRemoteConfigLoaded(true);
}

void RemoteConfigurationController::MoveToNextDebugGroup() {
    RemoteConfigurationController* controller = Instance();
    if (!controller || !controller->_debugMode) return;
    // Without a stored group the -1 makes the first step land on 0, all flags off. Three flags
    // have the groups 0 to 7; after 7 the key is deleted, and the next step begins at 0 again. The
    // sum is made in 64 bits so that it can't overflow.
    int64_t next = int64_t(Store().GetInt(kGroupKey, -1)) + 1;
    if (next >= int64_t(1) << controller->_configurableFeatures.size())
        Store().Delete(kGroupKey);
    else
        Store().SetInt(kGroupKey, int(next));
    controller->OverrideDebugTestGroups();
}

// An unknown id counts as off. If an id stands twice the first flag answers, whereas
// SetFeatureState changes both.
bool RemoteConfigurationController::IsFeatureEnabled(std::string_view featureId) {
    if (!Instance()) return false;
    for (const RemoteConfigurationFeature& feature : Instance()->_configurableFeatures)
        if (feature.featureId == featureId) return feature.featureState;
    return false;
}

// Raises no event, so listeners such as the version label don't learn of the change from here.
void RemoteConfigurationController::SetFeatureState(std::string_view featureId, bool value) {
    for (RemoteConfigurationFeature& feature : _configurableFeatures)
        if (feature.featureId == featureId) feature.featureState = value;
}

std::string RemoteConfigurationController::RemoteConfigurationVersionString() {
    std::string text = std::string("v.") + GameVersion() + ":";
    if (Instance()) {
        const char* between = "";
        for (const RemoteConfigurationFeature& feature : Instance()->_configurableFeatures) {
            text.append(between).append(feature.featureState ? "1" : "0");
            between = ".";
        }
    }
    // The suffix depends on the stored group alone, not on _debugMode.
    return Store().Has(kGroupKey) ? text + "_debug" : text;
}

// The way in for a remote service. Without one no flag has a remote value, so each keeps its own.
void RemoteConfigurationController::OnRemoteConfigReady(bool isReady) {
    if (_resolved) return;
    Log::Info("RemoteConfig: OnRemoteConfigReady - {}", isReady ? "True" : "False");
    // Set before the event is raised, so that a listener calling back into this method returns at
    // once. Later calls do nothing either.
    _resolved = true;
    for (const RemoteConfigurationFeature& feature : _configurableFeatures)
        Log::Warning("Can't find firebase value for key {}, returning default value ({})", feature.featureId,
                     feature.featureState ? "True" : "False");
    Log::Info("RemoteConfig: Remote Configuration applied successfully!");
    OnRemoteConfigLoaded(true);
}

void RemoteConfigurationController::Describe(Report& report) const {
    for (const RemoteConfigurationFeature& feature : _configurableFeatures)
        report(feature.featureId, feature.featureState);
}

}  // namespace Quillon::Extensions::RemoteConfiguration
