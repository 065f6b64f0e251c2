#include "Stage.h"
#include "services/remoteconfig/RemoteConfigurationObjectActivator.h"

using namespace Quillon::Extensions::RemoteConfiguration;

namespace {
struct FlagStage : Stage {
    FlagStage() {
        RemoteConfigurationController::OnRemoteConfigLoaded.Add(
            Put("Listener"), [this](bool isRemote) { told += isRemote ? "remote " : "own "; });
    }
    RemoteConfigurationController& Start(bool isDebug) {
        SceneObject& object = Put("Flags");
        object.Hide();
        auto& controller = object.Add<RemoteConfigurationController>();
        controller._configurableFeatures = {{"a", true}, {"b", false}, {"c", true}};
        controller._debugMode = isDebug;
        object.Show();
        return controller;
    }
    static std::string Flags() {
        std::string text = RemoteConfigurationController::RemoteConfigurationVersionString();
        return text.substr(text.find(':') + 1);
    }
    std::string told;
};
constexpr const char* kGroup = "RemoteConfiguration_CurrentDebugGroup";
}  // namespace

TEST_CASE_FIXTURE(FlagStage, "players get the game's own flags, and taps change nothing") {
    Store().SetInt(kGroup, 2);
    Start(false);
    CHECK(told == "own ");
    RemoteConfigurationController::MoveToNextDebugGroup();
    CHECK(told == "own ");
    CHECK(RemoteConfigurationController::IsFeatureEnabled("a"));
    CHECK_FALSE(RemoteConfigurationController::IsFeatureEnabled("unknown"));
}

TEST_CASE_FIXTURE(FlagStage, "developers step through all combinations") {
    Store().SetInt(kGroup, 5);
    Start(true);
    CHECK(told == "remote ");
    CHECK(Flags() == "1.0.1_debug");
    RemoteConfigurationController::MoveToNextDebugGroup();
    RemoteConfigurationController::MoveToNextDebugGroup();
    CHECK(Flags() == "1.1.1_debug");
    RemoteConfigurationController::MoveToNextDebugGroup();
    CHECK(Flags() == "0.0.0");
    RemoteConfigurationController::MoveToNextDebugGroup();
    CHECK(Flags() == "0.0.0_debug");
}

TEST_CASE_FIXTURE(FlagStage, "a flag hides its objects, or takes them away for good") {
    using enum ERemoteConfigurationInteractionType;
    Start(false);
    const struct {
        ERemoteConfigurationInteractionType type;
        const char* flag;
        bool exists, isShown;
    } cases[] = {
        {DestroyIfFeatureDisabled, "a", true, true},  {DestroyIfFeatureDisabled, "b", false, false},
        {DestroyIfFeatureEnabled, "a", false, false}, {DestroyIfFeatureEnabled, "b", true, true},
        {DisableIfFeatureDisabled, "a", true, true},  {DisableIfFeatureDisabled, "b", true, false},
        {DisableIfFeatureEnabled, "a", true, false},  {DisableIfFeatureEnabled, "b", true, true},
    };
    for (auto& c : cases) {
        CAPTURE(int(c.type));
        CAPTURE(c.flag);
        Ref<SceneObject> object = Put("Offer");
        auto& activator = object->Add<RemoteConfigurationObjectActivator>();
        activator._featureId = c.flag, activator._interactionType = c.type;
        Wait(0.1);
        CHECK(bool(object) == c.exists);
        if (object) CHECK(object->IsShown() == c.isShown);
    }
}
