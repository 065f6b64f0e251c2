#include "core/ProgressManager.h"

#include <algorithm>

#include "core/FakeLoading.h"
#include "economy/LevelUpPanel.h"
#include "economy/MoneyBagManager.h"
#include "economy/UIManager.h"
#include "engine/DeveloperMode.h"
#include "engine/Input.h"
#include "engine/Parts.h"
#include "engine/Store.h"
#include "engine/World.h"
#include "engine/drawing/ModelView.h"
#include "extensions/PiggyBank/PiggyBankController.h"
#include "features/CharacterManager.h"
#include "features/DailyQuests.h"
#include "floor/CustomerIndicator.h"
#include "guidance/TutorialManager.h"
#include "mechanics/CameraDirector.h"
#include "mechanics/EndGateBase.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/SaveBase.h"
#include "mechanics/ScreenHold.h"
#include "services/EventManager.h"
#include "services/TestGroupControl.h"

namespace {
constexpr float kAnnouncedStars = 7;  // so many before the next level its first customer comes

auto CameraIsFree() {
    return Until([] { return !Hospital().Camera().cameraBusy; });
}
}  // namespace

void ProgressManager::OnCreated() {
    BecomeInstance();
    ProgressBase::OnCreated();
    cannotPay = false;  // whoever set it in the last scene is gone
}

void ProgressManager::OnStarted() { Run(Restore()); }

void ProgressManager::OnFrame() {
    if (DeveloperMode::isOn && Input::IsKeyDown(Key::Up)) AddStar(5);
}

// ---- Stars

void ProgressManager::AddStar(float value) {
    OnStarAmountChange(currentStar + value);
    if (currentLevel >= LastLevel()) return;

    currentStar += value;
    OnStarAmountChange(currentStar);
    auto* indicator = CustomerIndicator::Instance();
    if (indicator && currentStar >= targetStar - kAnnouncedStars && currentLevel < maxLevel - 1)
        indicator->StartCustomerIndicator(currentLevel + 1);
    LevelUpIfDue();
    Hospital().Hud().RefreshStars();
    Hospital().Save().SaveStar(currentStar, NeedOf(currentLevel - 1));
}

// ---- The next level

bool ProgressManager::IsLevelUpDue() const { return currentStar >= targetStar && currentLevel < maxLevel; }

void ProgressManager::LevelUpIfDue() {
    if (IsLevelUpDue() && !isLevelingUp) Run(LevelUpAll());
}

// Stars that come in during a level-up may be enough for one more.
Routine ProgressManager::LevelUpAll() {
    isLevelingUp = true;
    while (IsLevelUpDue()) {
        Store().SetInt(CacheKey(), currentLevel + 1);
        co_await LevelUp();
    }
    isLevelingUp = false;
}

Routine ProgressManager::LevelUp() {
    co_await Until([] {
        auto* bags = MoneyBagManager::Instance();
        return !bags || !IsShown(bags->MoneyBagCanvas);
    });
    LevelUpPanelFinished = false;
    Hospital().Player().MoveBlock(true);
    co_await Seconds(1.3);
    co_await CameraIsFree();
    Hospital().Player().MoveBlock(true);
    co_await Seconds(0.5);
    EnterNextLevel();
    co_await HandOutPrize();  // in the same frame: no kill comes between the level and its prize
    co_await RunDelayedTutorial();
    co_await ShowWhatIsNew();
    Hospital().Player().MoveBlock(false);
    if (std::exchange(DelayDailyQuestTutorial, false))
        if (auto* quests = DailyQuests::Instance()) quests->CheckForTutorial();
}

void ProgressManager::EnterNextLevel() {
    currentLevel++;
    auto* characters = CharacterManager::Instance();
    if (characters) characters->UnlockCharacters(StateID, currentLevel);
    Hospital().Hud().RefreshStars();
    EventManager::LevelUp();
    EventManager::LevelUpTj(GetTjName(currentLevel + 1));
    targetStar = NeedOf(currentLevel);
    Hospital().Save().SaveLevel(currentLevel);
    if (characters) characters->Run(characters->SpeedIncreasingByLevel());
}

Routine ProgressManager::HandOutPrize() {
    if (auto* characters = CharacterManager::Instance())
        characters->FocusCharacterOnPanel(characters->currentIndex, false);
    ShowLevel(currentLevel);
    ShowReception();
    OnLevelUp(currentLevel);
    if (UIManager* hud = UIManager::Instance()) {
        panelLevelUp = currentLevel >= LastLevel() ? hud->SpawnEndLevelUpPanel() : hud->SpawnLevelUpPanel();
        co_await panelLevelUp->StartAnimation();
    } else {
        PayPrize(currentLevel);  // nobody to ask
    }
    LevelUpFinished();
    DisplayStageColors(currentLevel);
}

Routine ProgressManager::RunDelayedTutorial() {
    if (!DelayBloodTutorial) co_return;
    if (StateID == kMedicalHospital) {
        if (auto* tutorials = TutorialManager::Instance()) co_await tutorials->DelayBloodTutorial();
        Hospital().Player().MoveBlock(true);
    }
    DelayBloodTutorial = false;
    co_await Seconds(0.2);
    co_await CameraIsFree();
}

Routine ProgressManager::ShowWhatIsNew() {
    std::function<Routine()> last;
    if (std::exchange(DelayXRAYTutorial, false))
        last = [] {
            auto* tutorials = TutorialManager::Instance();
            return tutorials ? tutorials->DelayXRAYTutorial() : Routine();
        };
    OpenBeds();
    std::vector<Ref<SceneObject>> places;
    if (size_t(currentLevel) < levelUnlocks.size()) places = levelUnlocks[size_t(currentLevel)].unlockObjects;
    std::erase_if(places, [](const Ref<SceneObject>& place) { return place && place->Get<EndGateBase>(); });
    CameraDirector& camera = Hospital().Camera();
    co_await camera.Ended(camera.ShowNewGoals(places, last));
}

// The emergency ward gets its second and third bed with levels 2 and 3.
void ProgressManager::OpenBeds() {
    if (StateID != kMedicalHospital || World::Get().ActiveScene().name == "ThematicHospitalSceneControl")
        return;
    if (currentLevel < 2) return;
    SetShown(bed2Lock, false);
    SetShown(bed2ownership, true);
    SetShown(bed3Lock, currentLevel == 2);
    if (currentLevel > 2) SetShown(bed3ownership, true);
}

// ---- Colours

namespace {
void Recolor(const std::vector<SharedMaterial>& materials, const std::vector<Color>& colors) {
    for (size_t i = 0; i < std::min(materials.size(), colors.size()); i++) materials[i]->color = colors[i];
}
}  // namespace

void ProgressManager::DisplayStageColors(int stage) {
    size_t entry = size_t(stage == -1 ? cheatIndex : stage) + 1;
    if (StateID == kMedicalHospital || entry >= levelUnlocks.size()) return;
    const LevelUnlocks& look = levelUnlocks[entry];
    for (size_t i = 0; i < floorMesh.size(); i++)
        if (!isBeauty)
            floorMesh[i]->SetSharedMaterial(floorPart, look.floorMaterial);
        else if (i < look.floorMaterials.size())
            floorMesh[i]->SetSharedMaterial(floorPart, look.floorMaterials[i]);
    if (isBeauty)
        for (auto& rug : rugMeshes)
            for (size_t i = 0; i < std::min(std::size(rugParts), look.rugMaterials.size()); i++)
                rug->SetSharedMaterial(rugParts[i], look.rugMaterials[i]);
    if (doorMaterial) doorMaterial->color = look.doorColor;
    Recolor(wallBodyMaterials, look.wallBodyColors);
    Recolor(wallLowerMaterials, look.wallLowerColors);
}

// ---- The start of the scene

Routine ProgressManager::Restore() {
    StateID = Hospital().Index();
    auto* testGroup = StateID == kMedicalHospital ? TestGroupControl::Instance() : nullptr;
    if (testGroup) testGroup->SetTestGroup();
    const SaveBase& save = Hospital().Save();
    BoosterSpawnPointIndex = save.LoadBoosterSpawnIndex();
    MoneySpawnPointIndex = save.LoadMoneySpawnIndex();
    RestoreLevel();
    OpenBeds();
    if (currentLevel >= 2 || StateID != kMedicalHospital) Store().SetInt("EventsGemOptionActive", 1);
    DisplayStageColors(currentLevel);
    OpenProgressUnlocks();
    co_await Seconds(0.5);

    if (testGroup) testGroup->StaffPositionChangeControl();
    if (StateID == kBeautyHospital) Store().SetInt("MapLevelIndex", 1);
    // Its introduction may have been cut off.
    if (StateID == kMedicalHospital && Hospital().Save().LoadOwnership("StarField4")) FirstOpenCompass();
    if (!compassGoalList2.empty()) ShowCompassGoals();
    ShowKeptMarks();
    co_await Seconds(3);
    if (StateID == kBeautyHospital && IsShown(SpecialRoomStorange)) SetShown(LoaderParent, true);
    PiggyBankController::SessionStart();
    // The last game may have ended between two levels that were due.
    Ref<FakeLoading> picture = World::Get().FindFirst<FakeLoading>();
    co_await Until([picture] { return !picture || !picture->IsActive(); });
    LevelUpIfDue();
}

// What a single purchase opened for good.
void ProgressManager::ShowKeptMarks() {
    if (Store().GetInt("Trash" + std::to_string(StateID)) == 1) SetShown(Trash_, true);
}

// ---- Paying

bool ProgressManager::payingContinue() const {
    return !LevelUpPanelFinished || Hospital().Camera().cameraBusy || !IsMet(ScreenNeed::MayPay);
}

// ---- Compass

// The camera visits the four most important things to buy.
void ProgressManager::ShowCompassGoals() {
    constexpr size_t kMost = 4;
    if (!Hospital().Camera().IsFree()) return;
    std::vector<CompassList> goals;
    for (const CompassList& goal : compassGoalList2)
        goals.insert(std::ranges::upper_bound(goals, goal.priorityOrder, {}, &CompassList::priorityOrder),
                     goal);
    std::vector<Ref<SceneObject>> markers;
    for (const CompassList& goal : goals) {
        SceneObject* marker = goal.compass ? goal.compass->Child(0) : nullptr;
        if (marker && marker->IsShown() && markers.size() < kMost) markers.push_back(marker);
    }
    unlockActiveExceptionIndex = -1;
    if (!markers.empty()) Hospital().Camera().ShowNewGoals(markers);
}
