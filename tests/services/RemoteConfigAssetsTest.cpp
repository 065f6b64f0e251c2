#include "Stage.h"
#include "services/remoteconfig/RemoteConfigAssetsController.h"

using namespace Quillon::Extensions::RemoteConfigAssets;

namespace {
enum class Season { Spring, Summer };
struct EconomyConfig {
    int price = 5;
    float rate = 1.5f;
    bool isOpen = true;
    Season season = Season::Spring;
    std::vector<int> steps{1, 2};
    Vector3 place{0};

    static std::span<const AssetField> Fields() {
        static constexpr AssetField fields[] = {Field<&EconomyConfig::price>,  Field<&EconomyConfig::rate>,
                                                Field<&EconomyConfig::isOpen>, Field<&EconomyConfig::season>,
                                                Field<&EconomyConfig::steps>,  Field<&EconomyConfig::place>};
        return fields;
    }
};
}  // namespace

TEST_CASE("a remote text changes a field only when it fits") {
    struct {
        const char *field, *remote, *result;
    } cases[] = {
        {"price", " 12 ", "12"},         {"price", "TRUE", "1"},    {"price", "0.0", "0"},
        {"price", "12.5", "5"},          {"rate", "-2.5e1", "-25"}, {"rate", "False", "0"},
        {"rate", "1,5", "1.5"},          {"isOpen", "1.0", "true"}, {"isOpen", "yes", "false"},
        {"season", " summer", "Summer"}, {"season", "1", "Summer"}, {"season", "7", "Spring"},
        {"steps", "3;true;5", "3;1;5"},  {"steps", "3;;5", "1;2"},
    };
    for (auto& c : cases) {
        CAPTURE(c.remote);
        EconomyConfig economy;
        AnyAsset asset("Economy", economy);
        const AssetField& field = *asset.Find(c.field);
        RemoteConfigAssetsController::SetField(asset, field, c.remote);
        CHECK(field.read(&economy) == c.result);
    }
}

TEST_CASE("a developer sees which fields would be asked for") {
    EconomyConfig economy;
    for (bool runs : {false, true}) {
        Stage stage;
        auto& controller = Stage::Put("Remote").Add<RemoteConfigAssetsController>();
        controller._config.remotelyControlledConfigAssets = {{"Economy", economy}};
        controller._config.printDebugs = true;
        controller._config.runOnStart = runs;
        controller._config.checkFloats = false;
        controller._config.excludedParameters = {"price", "Economy_steps"};
        Stage::Frame();
        CHECK(Log::Contains(" CHECKED FIELD: Economy_price HAS NO OVERRIDE") == runs);
        for (auto left : {"Economy_rate", "Economy_steps", "Economy_place"}) CHECK_FALSE(Log::Contains(left));
    }
}
