/*
 * Holds a hospital's stars and level and carries the player from one level to the next. AddStar
 * raises the total and starts LevelUpAll once the target is met; that loop enters the level, hands
 * out the prize and lets the camera show what is new, one level at a time. The reached level and
 * its prize are stored before the first wait of LevelUp, so that a game that ends in between loses
 * neither. RestoreProgress brings the same state back and has to run before stars are added, as
 * the target comes from there.
 */
#include "mechanics/progress/ProgressBase.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/Text.h"
#include "engine/interface/PanelMark.h"
#include "mechanics/money/OwnershipBase.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/progress/LevelUpBase.h"
#include "mechanics/progress/QuestsBase.h"
#include "mechanics/progress/SaveBase.h"
#include "mechanics/screen/CameraDirector.h"
#include "mechanics/screen/HudBase.h"
#include "services/EventManager.h"
#include "services/remoteconfig/RemoteConfigurationController.h"

using Quillon::Extensions::RemoteConfiguration::RemoteConfigurationController;

void ProgressBase::OnCreated() {
    Hospital().Enter(*this);
    cannotPay = false;  // whoever set it in the last scene is gone
}

void ProgressBase::Describe(Report& report) const {
    report("level", currentLevel)("stars", currentStar)("target", targetStar);
    report("levelingUp", !LevelUpPanelFinished)("receptionists", receptionistCount);
    report("roomUpgradeOpen", roomUpgradeOpen)("roomUpgrade", roomPrefKeyString)("gem", gem);
}

std::string ProgressBase::GetTjName(int level) const { return GetHspName() + NumberText(level, "D2"); }

// Levels past the end of the list use its last entry: with needs {10, 25}, level 5 gives 25. Level
// -1 gives 0, which AddStar relies on at level 0.
float ProgressBase::NeedOf(int level) const {
    if (level < 0 || levelStarNeeds.empty()) return 0;
    return levelStarNeeds[std::min(size_t(level), levelStarNeeds.size() - 1)];
}

std::string ProgressBase::CacheKey() const { return "cachedLevel" + std::to_string(StateID); }

// ---- The start of the scene

void ProgressBase::RestoreProgress() {
    // Comes first, because CacheKey and DisplayStageColors depend on it.
    StateID = Hospital().Index();
    const SaveBase& save = Hospital().Save();
    BoosterSpawnPointIndex = save.LoadBoosterSpawnIndex();
    MoneySpawnPointIndex = save.LoadMoneySpawnIndex();
    RestoreLevel();
    DisplayStageColors(currentLevel);
    OpenProgressUnlocks();
}

void ProgressBase::RestoreLevel() {
    SaveBase& save = Hospital().Save();
    currentLevel = std::clamp(save.LoadLevel(), 0, maxLevel);
    // LevelUpAll notes the level it is heading for before that level is saved. With 4 saved and 5
    // noted, the player gets level 5 and its prize here, without a screen. Once EnterNextLevel has
    // saved 5 the two are equal, and this branch pays nothing.
    int reached = std::min(Store().GetInt(CacheKey()), maxLevel);
    if (currentLevel < reached) {
        // The stars were there, the prize wasn't yet.
        currentLevel = reached;
        save.SaveLevel(reached);
        Store().SetInt(CacheKey(), -1);
        Hospital().Wallet().UpdateCurrency(MoneyPrize(reached));
        Hospital().Wallet().UpdateToken(TokenPrize(reached));
    }
    currentStar = std::max(save.LoadStar(), 0.0f);
    // Needs the final level, so it can't move above the repair of a level-up that was cut off.
    targetStar = NeedOf(currentLevel);
    OnStarAmountChange(currentStar);
}

// ---- Stars

void ProgressBase::AddStar(float value) {
    OnStarAmountChange(currentStar + value);
    // At the last level listeners still hear of the stars, but the total stays as it is and
    // nothing is saved.
    if (currentLevel >= maxLevel) return;

    currentStar += value;
    OnStarAmountChange(currentStar);
    AnnounceNextLevel();
    // Noted before LevelUpIfDue, which may set `isLevelingUp` itself. It is true only for stars
    // that arrive while a level-up is already running; the loop there picks them up, as no second
    // one is started.
    starsCameMeanwhile = isLevelingUp;
    LevelUpIfDue();
    Hospital().Hud().RefreshStars();
    // The second value is the total at which the present level began, 0 for the first level.
    Hospital().Save().SaveStar(currentStar, NeedOf(currentLevel - 1));
}

// ---- The next level

void ProgressBase::LevelUpIfDue() {
    if (IsLevelUpDue() && !isLevelingUp) Run(LevelUpAll());
}

// Stars that come in during a level-up may be enough for one more.
Routine ProgressBase::LevelUpAll() {
    isLevelingUp = true;
    // With targets 10 and 25 and 30 stars, two levels follow each other. Where LevelsFollowAtOnce
    // says no, the second one comes in this loop only if stars arrived during the first; otherwise
    // it waits for the next AddStar. The exchange clears the note, so that old stars don't count
    // for another round.
    do {
        Store().SetInt(CacheKey(), currentLevel + 1);
        co_await LevelUp();
    } while (IsLevelUpDue() && (std::exchange(starsCameMeanwhile, false) || LevelsFollowAtOnce()));
    isLevelingUp = false;
}

Routine ProgressBase::LevelUp() {
    // Saves level and prize before anything waits. An override of LevelUp has to keep this order,
    // or closing the game during a wait could cost the player the prize.
    EnterNextLevel();
    co_await Seconds(0.5);
    co_await HandOutPrize();
    co_await ShowWhatIsNew();
}

void ProgressBase::EnterNextLevel() {
    // Raised first: the target, the saved level and the prize below are those of the new level.
    currentLevel++;
    targetStar = NeedOf(currentLevel);
    SaveBase& save = Hospital().Save();
    save.SaveLevel(currentLevel);
    save.KeepPrize(MoneyPrize(currentLevel), TokenPrize(currentLevel));
    Hospital().Hud().RefreshStars();
    EventManager::LevelUp();
    // Statistics count levels from one: in hospital 0, `currentLevel` 6 is sent as "107".
    EventManager::LevelUpTj(GetTjName(currentLevel + 1));
}

Routine ProgressBase::HandOutPrize() {
    co_await Until([] { return !PanelMark::Uppermost(); });  // else two windows would lie on each other
    // From here until LevelUpFinished payingContinue is true, so pads take no money while the
    // prize is open.
    LevelUpPanelFinished = false;
    ShowLevel(currentLevel);
    ShowReception();
    // Sent after the objects were switched, so listeners find the new level's things already
    // shown.
    OnLevelUp(currentLevel);
    if (LevelUpBase* screen = Hospital().Hud().SpawnLevelUpPanel())
        co_await screen->StartAnimation();
    else
        Hospital().Save().PayKeptPrize();  // nobody to ask
    // The screen has done this itself; where there was none, the pause ends here.
    LevelUpFinished();
    DisplayStageColors(currentLevel);
}

Routine ProgressBase::ShowWhatIsNew(std::function<Routine()> last) {
    std::vector<Ref<SceneObject>> places;
    // A level without an entry leaves the list empty, but the camera is still called, so that
    // `last` reaches it.
    if (size_t(currentLevel) < levelUnlocks.size()) places = levelUnlocks[size_t(currentLevel)].unlockObjects;
    CameraDirector& camera = Hospital().Camera();
    co_await camera.Ended(camera.ShowNewGoals(places, std::move(last)));
}

static int Entry(const std::vector<int>& list, int level) {
    // A negative level becomes a huge number as size_t, so it gives 0 just like a level past the
    // end.
    return size_t(level) < list.size() ? list[size_t(level)] : 0;
}
int ProgressBase::MoneyPrize(int level) const {
    return Entry(RemoteConfigurationController::IsABTest() ? levelPrizes2 : levelPrizes, level);
}
int ProgressBase::TokenPrize(int level) const { return Entry(tokenPrizes, level); }

// ---- What levels open

void ProgressBase::ShowLevel(int level) {
    if (size_t(level) >= levelUnlocks.size()) return;
    // Showing comes before hiding: an object that stands in both kinds of list ends up hidden.
    for (const auto* list : {&levelUnlocks[level].unlockObjects, &levelUnlocks[level].features})
        for (auto& object : *list)
            if (object) object->Show();
    for (auto& object : levelUnlocks[level].lockObjects)
        if (object) object->Hide();
}

void ProgressBase::ShowReception() {
    // Past the end of the list, or at an empty entry, no furniture is shown at all.
    for (auto& object : ReceptionObjects)
        if (object) object->Hide();
    if (size_t(currentLevel) < ReceptionObjects.size() && ReceptionObjects[currentLevel])
        ReceptionObjects[currentLevel]->Show();
}

void ProgressBase::OpenProgressUnlocks() {
    // Goes upward from level 0, because a later level may put away what an earlier one opened. In
    // another order old objects could come back.
    for (int level = 0; level <= currentLevel; level++) ShowLevel(level);
    ShowReception();
}

void ProgressBase::DisplayStageColors(int stage) {
    // The colours of a level stand with the next one.
    size_t entry = size_t(stage == -1 ? cheatIndex : stage) + 1;
    // Stage 2 takes its colours from entry 3, and -1 takes those after `cheatIndex`. At the last
    // entry there is no next one, so the paint stays as it was.
    if (StateID != kMedicalHospital && entry < levelUnlocks.size()) paint.Show(levelUnlocks[entry].look);
}

// ---- Purchases

bool ProgressBase::payingContinue() const {
    return !LevelUpPanelFinished || CameraDirector::IsCameraBusy() || PanelMark::Uppermost();
}

void ProgressBase::AddProgress(OwnershipBase& ownership, std::string_view, bool) {
    std::string count = Hospital().Key(ownership.Kind().name);
    Store().SetInt(count, Store().GetCount(count) + 1);
    if (ownership.Kind().worth == PadKind::Worth::Receptionist) UnlockReception(true);
    if (ownership.Kind().worth == PadKind::Worth::Room)
        QuestsBase::AddProgressToDailyQuest(QuestsBase::QuestType::UnlockRoom, 1);
    Follow(ownership);
}

// Raised before saving, so the store gets the new place.
void ProgressBase::MoveRidesOn() { Hospital().Save().SaveBoosterSpawnIndex(++BoosterSpawnPointIndex); }
void ProgressBase::MoveBagsOn() { Hospital().Save().SaveMoneySpawnIndex(++MoneySpawnPointIndex); }

void ProgressBase::LastOpenPay(PayStation& upgrade, std::string_view prefKey, int gems) {
    roomUpgradeOpen = true;
    roomUpgrade = upgrade;
    roomPrefKeyString = prefKey;
    gem = gems;
}

void ProgressBase::UnlockReception(bool buy) {
    constexpr int kMost = 3;
    std::string key = Hospital().Key("reception");
    // Without a stored number a purchase counts from 0 and a plain call from 1, so both store 1.
    // Later purchases lead to 2 and 3, where the number stays.
    int places = Store().GetInt(key, buy ? 0 : 1);
    // A stored number outside 1 to 3 is left alone, and `receptionistCount` keeps its value too.
    if (Store().Has(key) && (places < 1 || places > kMost)) {
        Log::Warning("hata!");
        return;
    }
    receptionistCount = std::min(places + int(buy), kMost);
    Store().SetInt(key, receptionistCount);
}

// ---- Compass

std::vector<Ref<SceneObject>> ProgressBase::CompassMarkers(size_t most) const {
    std::vector<CompassList> goals;
    // Sorts by insertion. Goals of equal order keep the order of the list: 2, 1, 2 becomes 1, then
    // the first 2, then the second.
    for (const CompassList& goal : compassGoalList2)
        goals.insert(std::ranges::upper_bound(goals, goal.priorityOrder, {}, &CompassList::priorityOrder),
                     goal);
    std::vector<Ref<SceneObject>> markers;
    for (const CompassList& goal : goals) {
        SceneObject* marker = goal.compass ? goal.compass->Child(0) : nullptr;
        // Hidden markers are passed over and don't use up one of the `most` places.
        if (marker && marker->IsShown() && markers.size() < most) markers.push_back(marker);
    }
    return markers;
}
