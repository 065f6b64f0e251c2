#include "content/hospital/Services.h"

#include "content/FeatureFlags.h"
#include "content/KitFeatures.h"
#include "content/hospital/people/Staff.h"
#include "content/interface/CanvasOrder.h"
#include "content/interface/CompassView.h"
#include "content/interface/GemOfferView.h"
#include "content/interface/HudPanels.h"
#include "content/interface/LoadingView.h"
#include "content/interface/PrizeFlights.h"
#include "content/interface/QuestPanel.h"
#include "core/AdManager.h"
#include "core/CurrencyManager.h"
#include "core/FakeLoading.h"
#include "core/ProgressManager.h"
#include "core/SaveSystem.h"
#include "core/StateManager.h"
#include "core/behaviours/AutoPerformance.h"
#include "economy/ABTestManager.h"
#include "economy/CompleteWithGem.h"
#include "economy/RoomUpgradePanel.h"
#include "economy/TweenManager.h"
#include "economy/UIManager.h"
#include "engine/DeveloperMode.h"
#include "engine/interface/Canvas.h"
#include "engine/interface/Icons.h"
#include "engine/interface/UiRect.h"
#include "engine/interface/UiTweens.h"
#include "extensions/DebugTools/CheatCheck.h"
#include "extensions/DebugTools/DeveloperKeys.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "extensions/HospitalSwitch/HospitalSwitchHospitalUnlockNotifier.h"
#include "extensions/HospitalSwitch/HospitalSwitchMapLoadButton.h"
#include "features/DailyQuests.h"
#include "mechanics/progress/LevelTable.h"
#include "rooms/RoomManager.h"
#include "services/EventManager.h"
#include "services/MervikVibration.h"
#include "services/SoundManager.h"
#include "services/database/DatabaseController.h"
#include "staff/HelperManager.h"

using Quillon::Extensions::Database::DatabaseController;
using Quillon::Extensions::DebugTools::CheatChecker;
using Quillon::Extensions::HospitalSwitch::HospitalSwitchHospitalUnlockNotifier;
using Quillon::Extensions::HospitalSwitch::HospitalSwitchMapLoadButton;

namespace {

void ShowOn(const HudView& view, HudBase& hud) {
    hud.mainCanvas = view.canvas;
    hud.currencyTM = view.money.label;
    hud.gemTM = view.gems.label;
    hud.tokenTM = view.tokens.label;
    hud.eventAmmoTM = view.ammunition.label;
    hud.levelTM = view.level.level;
    hud.starProgressionTM = view.level.progress;
    hud.starProgressionFill = view.level.fill;
    hud.StarImage = view.level.stars.object;
}

// A line that is missing is made up for.
void ReadLevels(ProgressBase& progress, int hospital) {
    constexpr float kStep = 22;  // stars
    progress.maxLevel = LevelTable::LastOf(hospital);
    for (int level = 0; level <= progress.maxLevel; level++) {
        std::string id = LevelTable::LineOf(hospital, level);
        float need = DatabaseController::GetFloat(LevelTable::kName, id, "starNeed");
        if (need <= 0) need = kStep + (level > 0 ? progress.levelStarNeeds.back() : 0);
        progress.levelStarNeeds.push_back(need);
        progress.levelPrizes.push_back(DatabaseController::GetInt(LevelTable::kName, id, "prize"));
        progress.tokenPrizes.push_back(DatabaseController::GetInt(LevelTable::kName, id, "token"));
    }
    progress.levelPrizes2 = progress.levelPrizes;
    progress.levelUnlocks.resize(progress.levelStarNeeds.size() + 1);
}

HudBase& AddHumanHud(SceneObject& services) {
    auto& hud = services.Add<UIManager>();
    AddHumanPanels(hud);
    hud.completeWithGem =
        MakeGemOffer([](SceneObject& canvas) -> GemOffer& { return canvas.Add<CompleteWithGem>(); });
    RoomUpgradePanel::MakePattern(services.Get<StateManager>()->StateID);
    return hud;
}

ProgressBase& AddHumanProgress(SceneObject& services) {
    auto& progress = services.Add<ProgressManager>();
    AddCompassIntroduction(progress);
    return progress;
}

void AddHumanQuests(SceneObject& services, const HudView& view) {
    auto& quests = services.Add<DailyQuests>();
    services.Add<DailyQuestTimer>();
    AddQuestIntroduction(AddQuestPanel(view, services), quests);
}

constexpr ServiceClasses kForPeople{
    .addSave = [](SceneObject& services) -> SaveBase& { return services.Add<SaveSystem>(); },
    .addHud = AddHumanHud,
    .addWallet =
        [](SceneObject& services, const HudView&) {
            services.Add<CurrencyManager>();
            SceneObject::Make("MoneyFlights").Add<TweenManager>();
        },
    .addProgress = AddHumanProgress,
    .addRegistries =
        [](SceneObject& services) {
            services.Add<RoomManager>();
            ReadStaffLevels(services.Add<HelperManager>());
        },
    .addQuests = AddHumanQuests,
};

}  // namespace

HudView AddServices(int hospital, const ServiceClasses& classes) {
    // All that is put together from here on is dressed, painted and stored as this hospital's.
    Hospital().SetIndex(hospital);
    // Already there unless the game was opened right in a hospital.
    AddFeatureFlags();
    AddKitFeatures();
    SetCoin(HospitalSwitchController::GetCurrencyIcon(hospital));
    SceneObject& services = SceneObject::Make("Services");
    services.Add<StateManager>().StateID = hospital;
    services.Add<HospitalSwitchHospitalUnlockNotifier>().index = hospital;
    classes.addSave(services).StateID = hospital;
    services.Add<EventManager>();
    HudView view = HudView::Make();
    HudBase& hud = classes.addHud(services);
    ShowOn(view, hud);
    AddPrizeFlights(view, hud);
    AddHudPanels(view, hud);
    classes.addWallet(services, view);
    ProgressBase& progress = classes.addProgress(services);
    ReadLevels(progress, hospital);
    AddCompass(view, progress);
    Kit::SideButton map = Kit::AddSideButton(view.tools, "Map", "map", "地图", Kit::Tone::Blue);
    map.button.Object().Add<HospitalSwitchMapLoadButton>();
    classes.addQuests(services, view);
    classes.addRegistries(services);
    services.Add<ABTestManager>();
    services.Add<AdManager>().playerJoystick = view.joystick;
    constexpr const char* kTunes[] = {"HospitalMusic", "BeautyMusic", "PetMusic"};
    services.Add<SoundManager>(kTunes[hospital]);
    services.Add<MervikVibration>();
    services.Add<AutoPerformance>().CheckMemory();
    services.Add<CheatChecker>().isCheatActive = DeveloperMode::isOn;
    if (DeveloperMode::isOn) services.Add<Quillon::Extensions::DebugTools::DeveloperKeys>();
    return view;
}

HudView AddServices(int hospital) { return AddServices(hospital, kForPeople); }

namespace {
// The hospital comes out of a light when the picture over it leaves.
class Afterglow final : public Component {
public:
    void OnStarted() override { Run(Fade()); }

private:
    Routine Fade() {
        constexpr double kSeconds = 0.45;
        co_await FakeLoading::Gone();
        FadeTo(*Object().Get<UiRect>(), 0, kSeconds);
        co_await RealSeconds(kSeconds);  // a panel may stop the game just now
        Object().Hide();
    }
};
}  // namespace

void AddLoadingPicture(int hospital) {
    if (FakeLoading::isSkipped) return;
    SceneObject& canvas = MakeCanvas("Afterglow canvas", CanvasOrder::kLoading - 1);
    SceneObject& light = MakeRect("Afterglow", &canvas, {0, 0});
    light.Get<UiRect>()->Fill();
    light.Add<Image>().color = Color::Hex(0xF4FAFF);
    light.Add<Afterglow>();
    constexpr float kFilledBefore = 0.4f;  // by the scene that led here
    LoadingView view = LoadingView::Make(kFilledBefore, hospital);
    view.object.Add<FakeLoading>().fillImage = view.bar;
}
