/*
 * Deals the daily quests, counts what the player does for them and pays the prizes. Game code
 * reports through AddProgressToDailyQuest; Count stores the new number, and Refresh updates the
 * notification and tells listeners through OnChanged. What must last is written to the store at
 * once, under keys that start with the hospital's index, and OnStarted reads it back. Progress is
 * kept by kind of quest rather than by row, so a row only looks up the number of its kind.
 */
#include "mechanics/progress/QuestsBase.h"

#include <fmt/format.h>

#include <algorithm>
#include <span>

#include "engine/KeyText.h"
#include "engine/Log.h"
#include "engine/Parts.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/screen/CameraDirector.h"
#include "services/EventManager.h"
#include "services/InterstitialsAndBannerController.h"
#include "services/MervikVibration.h"

namespace {

// The place in this list is the number of the QuestType, and that number is stored in profiles.
// Moving or inserting a name would turn saved quests into others.
constexpr std::string_view kForPeople[] = {
    "HelperUpgrade", "TakePatient",     "HealPatient",  "FillXRay",   "PatientXRayUse",
    "CleanRoom",     "CleanRoomObject", "UpgradeRoom",  "UnlockRoom", "SpecialQuests",
    "Booster",       "UpgradeLoader",   "SideMission",  "BuyNewRoom", "BoobJob",
    "GiveBirth",     "DropBattery",     "UnlockTattoo", "DyeHair"};
// Kinds 0 to 13 mean the same in every hospital; from 14 on the number is read from the hospital's
// own list.
constexpr size_t kShared = 14;
constexpr const char* kLaterDay = "QuestsOfLaterDay";  // which list was dealt
constexpr std::string_view kForPets[] = {"ServeCustomer", "PlayWithAnimal", "OpenGameArea", "BuyAssistant"};

// Every kind needs a name in the list for people, and the pets' names must not reach past the last
// kind: 14 + 4 fits.
static_assert(std::size(kForPeople) == QuestsBase::kKinds &&
              kShared + std::size(kForPets) <= QuestsBase::kKinds);

std::span<const std::string_view> OwnKinds(int hospital) {
    return hospital == kVeterinaryHospital ? std::span(kForPets) : std::span(kForPeople).subspan(kShared);
}

// In hospital 1, "Quest" and 0 give "1Quest0".
KeyText KeyOf(std::string_view word, int number) {
    return KeyText("{}{}{}", Hospital().Index(), word, number);
}

}  // namespace

std::string_view QuestsBase::NameOf(QuestType type, int hospital) {
    size_t number = size_t(type);
    if (number < kShared) return kForPeople[number];
    auto own = OwnKinds(hospital);
    // Number 16 is the third name of the hospital's own list. The pets' list is shorter, so the
    // highest kind has no name there and gives an empty one.
    return number - kShared < own.size() ? own[number - kShared] : "";
}

QuestsBase::QuestType QuestsBase::Named(std::string_view name, int hospital) {
    for (int kind = 0; kind < kKinds; kind++)
        if (NameOf(QuestType(kind), hospital) == name) return QuestType(kind);
    // An unknown name, or one that belongs to another hospital, falls back to this kind.
    return QuestType::SpecialQuests;
}

// ---- The day

void QuestsBase::OnCreated() { Single<QuestsBase>::BecomeInstance(); }

void QuestsBase::OnStarted() {
    // Without a list there is nothing to deal, and the stored progress isn't read either.
    if (firstDayQuests.empty()) return;
    for (size_t kind = 0; kind < dailyQuestProgress.size(); kind++)
        dailyQuestProgress[kind] = Store().GetCount(KeyOf("QuestProgress", int(kind)));
    // The key of the first row tells whether quests were ever dealt here.
    if (Store().Has(KeyOf("Quest", 0)))
        for (int row = 0; row < kBars; row++) LoadQuest(row);
    else
        NewQuests();
    Refresh();
}

const std::vector<QuestsBase::Quest>& QuestsBase::QuestsOf(bool isLater) const {
    return isLater && !laterQuests.empty() ? laterQuests : firstDayQuests;
}

void QuestsBase::LoadQuest(int row) {
    DailyQuestBar& bar = questBars[size_t(row)];
    auto kind = QuestType(Store().GetInt(KeyOf("Quest", row)));
    bar.collected = Store().GetInt(KeyOf("QuestCollected", row)) != 0;
    // Those of the first day stay until the next one, though the panel is known by then. An old profile
    // doesn't say whose they are.
    bool isLater = Store().GetInt(Hospital().Key(kLaterDay)) != 0;
    // A fallback, in case the stored kind is in neither list.
    bar.currentQuest = QuestsOf(isLater)[size_t(row)];
    // The list that was dealt is searched last, so its entry wins when both have the kind. With
    // `isLater` set, the first day's list is searched first and then overwritten by the later one.
    for (bool day : {!isLater, isLater}) {
        auto quest = std::ranges::find(QuestsOf(day), kind, &Quest::type);
        if (quest != QuestsOf(day).end()) bar.currentQuest = *quest;
    }
    // The row then keeps the fallback together with that quest's own target.
    if (bar.currentQuest.type != kind) {
        Log::WarningTrace("There is no firstdayquest on given type{}", NameOf(kind, Hospital().Index()));
        return;
    }
    // The stored target goes before the one in the list, so a day that has begun keeps its goal
    // when the list changes.
    int target = Store().GetInt(KeyOf("QuestTarget", row));
    if (target > 0)
        bar.currentQuest.questTarget = target;
    else
        Log::WarningTrace("Broken Save Found{}{}", row, NameOf(kind, Hospital().Index()));
}

void QuestsBase::ResetProgresses() {
    for (size_t kind = 0; kind < dailyQuestProgress.size(); kind++) {
        dailyQuestProgress[kind] = 0;
        Store().SetInt(KeyOf("QuestProgress", int(kind)), 0);
    }
    for (int row = 0; row < kBars; row++) {
        questBars[size_t(row)].collected = false;
        Store().SetInt(KeyOf("QuestCollected", row), 0);
    }
    // The main prize belongs to the day as well and can be earned again.
    Store().SetInt(Hospital().Key("QuestFinalCollected"), 0);
    Refresh();
}

void QuestsBase::NewQuests() {
    if (firstDayQuests.empty()) return;
    bool isLater = Store().Has(Hospital().Key("DailyTutorial"));
    // Remembered for LoadQuest, because the key asked above may appear in the middle of the day.
    Store().SetInt(Hospital().Key(kLaterDay), isLater);
    const std::vector<Quest>& quests = QuestsOf(isLater);
    for (int row = 0; row < kBars; row++) {
        DailyQuestBar& bar = questBars[size_t(row)];
        // Both lists need at least `kBars` entries, as rows are taken by their index.
        bar.currentQuest = quests[size_t(row)];
        Store().SetInt(KeyOf("Quest", row), int(bar.currentQuest.type));
        Store().SetInt(KeyOf("QuestTarget", row), bar.currentQuest.questTarget);
    }
    Store().SetInt(Hospital().Key("setuppedQuests"), 1);
    // Comes last: it ends in Refresh, which compares the progress with the quests just dealt.
    ResetProgresses();
}

void QuestsBase::AddProgressToDailyQuest(QuestType type, int value) {
    QuestsBase* quests = QuestsBase::Instance();
    // Progress made while no quests are counting is dropped, not saved up.
    if (quests && quests->IsCounting()) quests->Count(type, value);
}

void QuestsBase::Count(QuestType type, int value) {
    int& progress = dailyQuestProgress[size_t(type)];
    // Capped by the store's limit, not by the target: the count goes on after a quest is done, and
    // also for kinds that no row asks for.
    progress = std::min(progress + value, SettingsStore::kMostCounted);
    Store().SetInt(KeyOf("QuestProgress", int(type)), progress);
    Refresh();
}

int QuestsBase::Progress(const DailyQuestBar& bar) const {
    // Cut to the target, which lets IsClaimable compare for equality: 8 of 5 counts as 5.
    return std::min(dailyQuestProgress[size_t(bar.currentQuest.type)], bar.currentQuest.questTarget);
}

bool QuestsBase::IsClaimable(const DailyQuestBar& bar) const {
    return !bar.collected && Progress(bar) == bar.currentQuest.questTarget;
}

int QuestsBase::CollectedBars() const {
    return int(std::ranges::count(questBars, true, &DailyQuestBar::collected));
}

bool QuestsBase::IsMainPrizeCollected() const {
    return Store().GetInt(KeyText("{}QuestFinalCollected", Hospital().Index())) != 0;
}

bool QuestsBase::HasPrize() const {
    return IsMainPrizeClaimable() ||
           std::ranges::any_of(questBars, [this](const DailyQuestBar& bar) { return IsClaimable(bar); });
}

void QuestsBase::Refresh() {
    // Reported only while the notification is still hidden, so further progress doesn't send the
    // event again. If only the main prize is waiting, no row is found and nothing is sent.
    if (HasPrize() && notification && !notification->IsShown()) {
        auto done =
            std::ranges::find_if(questBars, [this](const DailyQuestBar& bar) { return IsClaimable(bar); });
        if (done != questBars.end())
            EventManager::DailyQuestRewardAvailable("DailyQuest2", done->currentQuest.questString);
    }
    SetShown(notification, HasPrize());
    OnChanged();
}

// ---- The panel

void QuestsBase::OpenDailyPanel() {
    // Also refuses while the camera is on its way, since the panel would cover what it shows.
    if (isOpen || !panel || !Hospital().Camera().IsFree()) return;
    isOpen = true;
    BeforeOpening();
    Hospital().Player().PlayerBusy(true);
    EventManager::PopupOpenedEvent("DailyQuestPanel", "requiredClick", "mainUI", "dailyQuestButton");
    InterstitialsAndBannerController::AddBlockage(EInterstitialShowStatus::BlockedByScreen);
    panel->Show();
    OnChanged();
}

void QuestsBase::CloseDailyPanel() {
    // A second call ends here, so the block on interstitials is taken off once for each opening.
    if (!std::exchange(isOpen, false)) return;
    InterstitialsAndBannerController::RemoveBlockage(EInterstitialShowStatus::BlockedByScreen,
                                                     EInterstitialLocation::PopupClose);
    panel->Hide();
    EventManager::PopupClosedButtonEvent("DailyQuestPanel");
    Hospital().Player().PlayerBusy(false);
    Hospital().Player().MoveBlock(false);
}

// Stored before the prize is on its way, so that nobody gets it twice.
void QuestsBase::ClaimPrize(int row) {
    DailyQuestBar& bar = questBars[size_t(row)];
    if (!IsClaimable(bar)) return;
    bar.collected = true;
    Store().SetInt(KeyOf("QuestCollected", row), 1);
    MervikVibration::VibrateLight();
    // Rows are counted from one in statistics.
    EventManager::DailyQuestCompleteEvent(bar.currentQuest.questString, row + 1);
    Pay(bar, row);
    // Runs after paying, so the notification goes out if this was the last prize waiting.
    Refresh();
    if (IsMainPrizeClaimable()) Log::Info("quest done claim to true");
}

void QuestsBase::ClaimPrize() {
    // The main prize is a claim of its own; taking the last row's prize doesn't pay it.
    if (!IsMainPrizeClaimable()) return;
    // Stored before PayMainPrize, for the same reason as with the rows.
    Store().SetInt(Hospital().Key("QuestFinalCollected"), 1);
    MervikVibration::VibrateMedium();
    PayMainPrize();
    Refresh();
}

void QuestsBase::Describe(Report& report) const {
    report("active", isDailyActive)("collected", CollectedBars())("hasPrize", HasPrize())("open", isOpen);
    report("mainPrizeCollected", IsMainPrizeCollected());
}
