// A feature that lives through all scenes of a run. What designers set for it stands in an asset, what
// belongs to the player in a save module, and others hear of it by its static events:
//
//     class PiggyBankController final : public KitFeature<PiggyBankConfig, PiggyBankSaveModule> { ... };
//
// All that can be asked is static, and answers before the controller itself is in a scene.
#pragma once
#include <optional>
#include <string>

#include "engine/AssetFile.h"
#include "engine/Component.h"
#include "engine/Event.h"
#include "engine/StartOrder.h"
#include "engine/World.h"

struct KeepsNothing {};

// `Config::kName` names the asset. `Save` is a window onto the settings store and holds nothing itself, so a
// profile that is put in the place of another counts at once.
template <class Config, class Save = KeepsNothing>
class KitFeature : public Component {
public:
    static constexpr int kOrder = StartOrder::KitFeatures;

    static Config& Settings() {
        if (!*config) *config = LoadConfig<Config>();
        return **config;
    }
    static Save Stored() { return {}; }

    void OnCreated() override {
        Settings();  // a mistake in the file is reported at the start
        World::Get().KeepAcrossScenes(Object());
    }

private:
    static inline PerRun<std::optional<Config>> config;
};
