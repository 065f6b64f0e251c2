/*
 * Turns calls from all over the game into named events and hands them to the listeners of OnEvent
 * through Tell. Unlocks, upgrades and new areas also go to MyGameTj, under names put together from
 * the kind, the hospital's letter and a number. The running numbers and the completed levels lie
 * in the Store, so they go on after a restart. Most reports are static and work without an
 * instance; the delayed ones need it to run their routines, and the panel reports need it to
 * remember which panel was opened last.
 */
#include "services/EventManager.h"

#include <algorithm>
#include <vector>

#include "engine/Store.h"
#include "engine/World.h"
#include "porting/MyGameTj.h"
#include "services/CurrentHospital.h"
#include "services/TreatedPatientCounter.h"

using Quillon::Utility::TreatedPatientCounter;

namespace {
bool IsDigit(char letter) { return letter >= '0' && letter <= '9'; }

// "Room12" is of the kind "ROOM" ...
std::string KindOf(std::string_view source) {
    // All digits are dropped, wherever they stand, and only a to z are raised. Any other sign
    // stays, so "Room_1" becomes "ROOM_" and matches no counted kind.
    std::string kind;
    for (char letter : source)
        if (!IsDigit(letter)) kind += letter >= 'a' && letter <= 'z' ? char(letter - 'a' + 'A') : letter;
    return kind;
}

// ... and has the number "12"; one digit gets a 0 in front.
std::string NumberOf(std::string_view source) {
    // Only the first run of digits counts: "Room7Bed3" gives "07".
    auto first = std::find_if(source.begin(), source.end(), IsDigit);
    auto last = std::find_if_not(first, source.end(), IsDigit);
    // Without any digit the answer is a single "0", not "00".
    if (first == last) return "0";
    return NumberText(ParseInt(std::string_view(first, last)).value_or(0), "D2");
}

// The names under which purchases are counted, by kind.
struct CountedKind {
    // `kind` is written in capitals, as KindOf returns it. `upgrade` ends with its underscore, but
    // `unlock` has none, since it also begins the Store key of the count; UnlockEvent adds the
    // underscore for the statistics.
    std::string_view kind, unlock, upgrade;
};
constexpr CountedKind kCountedKinds[] = {
    {"ROOM", "unlockroom", "upgraderoom_"},
    {"HELPER", "unlocknurse", "upgradenurse_"},
    {"DOCTOR", "unlockdoctor", "upgradedoctor_"},
};
// The whole kind must match. The result points into the constant table and so stays valid; null
// means that purchases of this kind aren't counted.
const CountedKind* FindKind(std::string_view source) {
    auto found = std::ranges::find(kCountedKinds, KindOf(source), &CountedKind::kind);
    return found == std::end(kCountedKinds) ? nullptr : found;
}

// The next number of a count that begins with 1.
int CountUp(std::string_view key) {
    // The Store holds the number to give out next, not the last one given. Anything below 1 is
    // taken as 1: the first call returns 1 and stores 2, the second returns 2 and stores 3.
    int number = std::max(Store().GetCount(key), 1);
    Store().SetInt(key, number + 1);
    return number;
}

// In the hospital with index 1 "Money" is told as "Money2"; other currencies keep their name.
std::string CurrencyName(std::string_view currency) {
    if (currency != "Money") return std::string(currency);
    return "Money" + std::to_string(CurrentHospital::index + 1);  // each hospital has its own
}
}  // namespace

// The details and the texts they view belong to the caller's expression and are gone after the
// call, so a listener that needs them later has to copy them. The caller has built them before the
// check for listeners is made here.
void EventManager::Tell(std::string_view name, std::initializer_list<GameEvent::Detail> details) {
    if (OnEvent.HasListeners()) OnEvent({name, details});
}

// The Store counts completed levels, so with 4 completed the player is on mission 5.
int EventManager::GetMissionID() { return Store().GetCount("missionLevel") + 1; }

// The letter is also part of the Store keys for unlocks and areas: another letter for a hospital
// would begin its counts anew. Index 2 gives "C".
std::string EventManager::GetHspName() { return std::string(1, char('A' + CurrentHospital::index)); }

// The names stand in the order of the hospital indices. An index outside 0 to 2 takes the nearest
// name instead of reading past the table.
std::string_view EventManager::HospitalName() {
    static constexpr std::string_view kNames[] = {"Medical", "Beauty", "Veterinary"};
    return kNames[std::clamp(CurrentHospital::index, 0, 2)];
}

// ---- Life

void EventManager::OnStarted() { Run(Begin()); }

// StartStarLevel waits once more by itself, so the star level is told about 0.8 seconds after the
// start, and always after the mission.
Routine EventManager::Begin() {
    co_await Seconds(0.4);
    MissionStart();
    co_await StartStarLevel();
}

// Collects what could still be bought, sorts it by price and tells the dearest and the cheapest
// with their prices, together with the cash of the open hospital.
void EventManager::OnQuitting() {
    std::vector<PriceWithNameAndObject> offers;  // the dearest first
    for (OpenOffer* offer : World::Get().FindAll<OpenOffer>()) {
        auto open = offer->OpenPrice();
        if (!open) continue;
        // Finds the first offer that is cheaper than the new one. The list is thus sorted after
        // each insertion, and equal prices stay in the order they were found: 300, 100, 200 ends
        // as 300, 200, 100.
        auto place =
            std::ranges::upper_bound(offers, open->price, std::greater(), &PriceWithNameAndObject::price);
        offers.insert(place, *open);
    }
    // front() and back() below need at least one offer; without any, nothing is told.
    if (offers.empty()) return;
    // Places count from 0, so name(2) is the third dearest; a place past the end gives the text
    // "null". Each call returns a string of its own, which lives until AppClosedEvent is done.
    auto name = [&](size_t number) { return number < offers.size() ? offers[number].name : "null"; };
    AppClosedEvent(offers.front().name, offers.back().name, name(2), name(3), name(4),
                   Store().GetInt(CurrentHospital::Key("money")), offers.front().price, offers.back().price);
}

// ---- Levels

void EventManager::MissionStart() {
    Tell("MissionStart", {{"Game started", GetMissionID()}, {"hospitalName", HospitalName()}});
}

Routine EventManager::MissionComplete() {
    // The number is taken before the wait and stored after the event. A listener that asks for
    // GetMissionID during the event therefore still gets the level just completed.
    int completed = GetMissionID();
    co_await Seconds(0.2);
    Tell("MissionComplete", {{"Mission complete", completed}, {"hospitalName", HospitalName()}});
    Store().SetInt("missionLevel", completed);
}

void EventManager::LevelUp() {
    EventManager* hub = Instance();
    if (!hub) return;
    hub->Run(MissionComplete());
    hub->Run(hub->StartMission());
}

Routine EventManager::StartMission() {
    co_await Seconds(0.4);
    MissionStart();
}

// Goes straight to the statistics; listeners of OnEvent don't hear of it.
void EventManager::LevelUpTj(std::string_view level) { Kx::MyGameTj::self_Upgrade(level); }

// Tells only the star level that begins next, so with `withOutStart` set nothing is told at all.
void EventManager::MiniLevelCompleted(bool withOutStart) {
    if (EventManager* hub = Instance(); hub && !withOutStart) hub->Run(hub->StartStarLevel());
}

Routine EventManager::StartStarLevel() {
    co_await Seconds(0.4);
    // Read after the wait, so a step saved in the meantime is counted. The hospital's index stands
    // behind the name here, not before it as in CurrentHospital::Key. A stored 3 is told as star
    // level 4.
    int step = Store().GetCount("savedStarLevel" + std::to_string(CurrentHospital::index));
    Tell("MiniLevelCompleted", {{"Star Level Started", step + 1}});
}

// ---- Purchases

void EventManager::UpgradeEvent(std::string_view source, std::string_view attribute, int levelUpgrade,
                                std::string_view roomName) {
    // Listeners get the level plus one, while the statistics below get it as it was passed.
    Tell("UpgradeEvent", {{"source", source},
                          {"attribute", attribute},
                          {"levelUpgrade", levelUpgrade + 1},
                          {"roomName", roomName},
                          {"missionID", GetMissionID()},
                          {"patientsTreated", TreatedPatientCounter::Count()}});
    // The parts follow each other without a separator: "Room7" with levelUpgrade 2 in hospital A
    // becomes "upgraderoom_A207", which is level 2 and room 07. Sources of other kinds end with
    // the event above.
    if (const CountedKind* kind = FindKind(source))
        Kx::MyGameTj::self_Continuity(std::string(kind->upgrade) + GetHspName() +
                                      std::to_string(levelUpgrade) + NumberOf(source));
}

void EventManager::UnlockEvent(std::string_view source) {
    Tell("UnlockEvent", {{"source", source},
                         {"missionID", GetMissionID()},
                         {"patientsTreated", TreatedPatientCounter::Count()}});
    const CountedKind* kind = FindKind(source);
    if (!kind) return;
    // Numbered by the order of unlocking within the kind and hospital, not by the digits in the
    // source. If "Room12" is the first room unlocked in hospital A, the key "unlockroomA" gives 1
    // and the name is "unlockroom_A001".
    int number = CountUp(std::string(kind->unlock) + GetHspName());
    Kx::MyGameTj::self_Continuity(std::string(kind->unlock) + "_" + GetHspName() + NumberText(number, "D3"));
    // Rooms are counted a second time under one key for all hospitals.
    if (kind->kind == "ROOM") Kx::MyGameTj::self_Room(std::to_string(CountUp("unlockRoomTotal")));
}

void EventManager::UnlockArea() {
    // Counted for each hospital and not padded: the first area in B is "extension_B1". Only the
    // statistics hear of it.
    int number = CountUp("extension" + GetHspName());
    Kx::MyGameTj::self_Continuity("extension_" + GetHspName() + std::to_string(number));
}

// ---- Money

void EventManager::MoneyTransactionEvent(std::string_view currency, int amount, int balance,
                                         std::string_view category, std::string_view source) {
    // Tell checks for listeners too, but only after the details are built. Asking here first saves
    // the currency's text and the look into the Store.
    if (amount == 0 || !OnEvent.HasListeners()) return;
    Tell("MoneyTransactionEvent", {{"currency", CurrencyName(currency)},
                                   {"amount", amount},
                                   {"balance", balance},
                                   {"source", source},
                                   {"category", category},
                                   {"missionID", GetMissionID()}});
}

void EventManager::IncomeTransactionEvent(std::string_view currency, int amount, int balance,
                                          std::string_view category, std::string_view source) {
    // The same two conditions as for MoneyTransactionEvent. The category comes before the source
    // here and after it there, so details should be found by name, not by place.
    if (amount == 0 || !OnEvent.HasListeners()) return;
    Tell("IncomeTransactionEvent", {{"currency", CurrencyName(currency)},
                                    {"amount", amount},
                                    {"balance", balance},
                                    {"category", category},
                                    {"source", source},
                                    {"missionID", GetMissionID()}});
}

// ---- Panels and offers

void EventManager::PopupOpenedEvent(std::string_view popupName, std::string_view popupOpenType,
                                    std::string_view popupLocation, std::string_view entryPoint) {
    // The instance keeps copies, since the views may end with the call. They are set before the
    // event goes out, so a listener that answers with PopupAction already finds this panel.
    // Without an instance the event is still told, but nothing is remembered.
    if (EventManager* hub = Instance()) {
        hub->lastActionPopupName = popupName;
        hub->last_popupOpenType = popupOpenType;
        hub->last_popupLocation = popupLocation;
        hub->last_entryPoint = entryPoint;
    }
    Tell("PopupOpenedEvent", {{"popupName", popupName},
                              {"popupOpenType", popupOpenType},
                              {"popupLocation", popupLocation},
                              {"entryPoint", entryPoint}});
}

// Type, location and entry point come from the panel opened last, whatever popupName says. Without
// an instance there is nothing to add, and the action isn't told.
void EventManager::PopupAction(std::string_view popupName, std::string_view popupResult) {
    EventManager* hub = Instance();
    if (!hub) return;
    Tell("PopupAction", {{"popupName", popupName},
                         {"popupResult", popupResult},
                         {"popupOpenType", hub->last_popupOpenType},
                         {"popupLocation", hub->last_popupLocation},
                         {"entryPoint", hub->last_entryPoint}});
}

// Being an opening like any other, it also becomes the panel that later actions and purchases are
// told with.
void EventManager::StarterPackButtonEvent() {
    PopupOpenedEvent("staterPack", "requiredClick", "offerButtonTopLeft", "mainUI");
}

void EventManager::IAPButtonEvent(std::string_view popupLocation) {
    std::string_view pieces[2];
    int count = 0;
    // "shop * mainUI" gives the location "shop" and the entry point "mainUI". Without a star the
    // entry point stays empty; pieces after the second are ignored.
    Split(popupLocation, '*', [&](std::string_view piece) {
        if (count < 2) pieces[count++] = Trim(piece);
    });
    PopupOpenedEvent("iapPanel", "requiredClick", pieces[0], pieces[1]);
}

// Puts the purchase down to the panel opened last. PopupAction doesn't clear that memory, so a
// purchase reported after the panel's closing still carries its name.
void EventManager::IAPLocationPurchased(std::string_view iapProduct) {
    EventManager* hub = Instance();
    if (!hub) return;
    Tell("IAPLocationPurchased", {{"iapProduct", iapProduct},
                                  {"popupName", hub->lastActionPopupName},
                                  {"popupOpenType", hub->last_popupOpenType},
                                  {"missionID", GetMissionID()}});
}

void EventManager::RVAppearEvent(std::string_view rvname, int resourceAmount, std::string_view area) {
    Tell("RVAppearEvent", {{"rvname", rvname}, {"resourceAmount", resourceAmount}, {"area", area}});
}

// Has the same details as RVAppearEvent, so that offers seen and videos shown can be compared by
// name and area.
void EventManager::ShowRewardedEvent(std::string_view rvname, int resourceAmount, std::string_view area) {
    Tell("ShowRewardedEvent", {{"rvname", rvname}, {"resourceAmount", resourceAmount}, {"area", area}});
}

void EventManager::UIInteraction(std::string_view ui_action, std::string_view ui_location,
                                 std::string_view ui_name, std::string_view ui_type) {
    Tell(
        "UIInteraction",
        {{"ui_action", ui_action}, {"ui_location", ui_location}, {"ui_name", ui_name}, {"ui_type", ui_type}});
}

// ---- Features

void EventManager::LotterySpin(int eventID, std::string_view eventName, std::string_view spinButton,
                               int spinID, std::string_view spinReward) {
    Tell("LotterySpin", {{"missionID", GetMissionID()},
                         {"eventID", eventID},
                         {"eventName", eventName},
                         {"spinButton", spinButton},
                         {"spinID", spinID},
                         {"spinReward", spinReward}});
}

void EventManager::LotteryShop(int eventID, std::string_view eventName, int shopID,
                               std::string_view shopName) {
    Tell("LotteryShop", {{"missionID", GetMissionID()},
                         {"eventID", eventID},
                         {"eventName", eventName},
                         {"shopID", shopID},
                         {"shopName", shopName}});
}

void EventManager::CharacterChosenEvent(int characterID, std::string_view characterName) {
    Tell("CharacterChosenEvent",
         {{"characterID", characterID}, {"characterName", characterName}, {"missionID", GetMissionID()}});
}

// The level is told as passed; unlike in UpgradeEvent, nothing is added.
void EventManager::CharacterUpgrades(int level) {
    Tell("CharacterUpgrades", {{"missionID", GetMissionID()}, {"levelUpgrade", level}});
}

void EventManager::CharacterUpgradesAvailable(int level) {
    Tell("CharacterUpgradesAvailable", {{"missionID", GetMissionID()}, {"levelUpgrade", level}});
}

void EventManager::TutorialEvent(std::string_view tutorialName, int stepID, std::string_view stepName,
                                 std::string_view stepStatus) {
    Tell("TutorialEvent", {{"missionID", GetMissionID()},
                           {"tutorialName", tutorialName},
                           {"stepID", stepID},
                           {"stepName", stepName},
                           {"stepStatus", stepStatus}});
}

void EventManager::AfkEvent(int afk_seconds) {
    Tell("AfkEvent", {{"missionID", GetMissionID()}, {"afk_seconds", afk_seconds}});
}

void EventManager::FreeBoosterEvent() { Tell("FreeBoosterEvent", {{"missionID", GetMissionID()}}); }

// Told without a mission number, and the detail is called "loadingTime", not "seconds".
void EventManager::LoadingTimeEvent(int seconds) { Tell("LoadingTimeEvent", {{"loadingTime", seconds}}); }

void EventManager::DailyQuestCompleteEvent(std::string_view taskName, int taskID) {
    Tell("DailyQuestCompleteEvent",
         {{"taskName", taskName}, {"taskID", taskID}, {"missionID", GetMissionID()}});
}

// taskID is text here but a number in DailyQuestCompleteEvent; a listener to both must take
// either.
void EventManager::DailyQuestRewardAvailable(std::string_view taskID, std::string_view taskName) {
    Tell("DailyQuestRewardAvailable",
         {{"taskID", taskID}, {"taskName", taskName}, {"missionID", GetMissionID()}});
}

void EventManager::DailyRewardEvent(std::string_view result, int rewardID, std::string_view rewardName) {
    Tell("DailyRewardEvent", {{"missionID", GetMissionID()},
                              {"result", result},
                              {"rewardID", rewardID},
                              {"rewardName", rewardName}});
}

void EventManager::OfflineEarningEvent(std::string_view result, int amount) {
    Tell("OfflineEarningEvent", {{"missionID", GetMissionID()}, {"result", result}, {"amount", amount}});
}

// The mission number runs on through all hospitals and doesn't show which one is open, so the
// hospital's name is told too.
void EventManager::SpecialRoomEvent(int dropCount, std::string_view cabinName, std::string_view area,
                                    std::string_view itemName, int minPassed) {
    Tell("SpecialRoomEvent", {{"dropCount", dropCount},
                              {"cabinName", cabinName},
                              {"area", area},
                              {"itemName", itemName},
                              {"missionID", GetMissionID()},
                              {"hospitalName", HospitalName()},
                              {"minPassed", minPassed}});
}

void EventManager::SpecialTaskEvent(std::string_view area, std::string_view itemName,
                                    std::string_view stepStatus) {
    Tell("SpecialTaskEvent", {{"area", area},
                              {"itemName", itemName},
                              {"missionID", GetMissionID()},
                              {"hospitalName", HospitalName()},
                              {"stepStatus", stepStatus}});
}

void EventManager::EmergencyEvent(int savedPatients, int totalPatients, int secPassed,
                                  std::string_view status, std::string_view visitedEmergency) {
    // Every call takes a new number and stores it, even when nobody listens, so an emergency
    // should be reported once. Here the Store holds the last number given, unlike in CountUp: a
    // stored 4 makes this one 5. All hospitals share the count.
    int wave = Store().GetCount("emergencyEventID") + 1;
    Store().SetInt("emergencyEventID", wave);
    Tell("EmergencyEvent", {{"missionID", GetMissionID()},
                            {"eventID", wave},
                            {"savedPatients", savedPatients},
                            {"totalPatients", totalPatients},
                            {"secPassed", secPassed},
                            {"status", status},
                            {"visitedEmergency", visitedEmergency}});
}

// rewardID is text here, while DailyRewardEvent has a number.
void EventManager::HealingJourneyRewardClaimed(std::string_view result, std::string_view rewardID,
                                               std::string_view rewardName) {
    Tell("HealingJourneyRewardClaimed", {{"missionID", GetMissionID()},
                                         {"result", result},
                                         {"rewardID", rewardID},
                                         {"rewardName", rewardName}});
}

void EventManager::HealingJourneyRewardAvailable(std::string_view rewardID, std::string_view rewardName) {
    Tell("HealingJourneyRewardAvailable",
         {{"missionID", GetMissionID()}, {"rewardID", rewardID}, {"rewardName", rewardName}});
}

void EventManager::LiveOps_Start(int eventID, std::string_view eventName) {
    Tell("LiveOps_Start", {{"missionID", GetMissionID()}, {"eventID", eventID}, {"eventName", eventName}});
}

// An amount of 0 is told as well, unlike in the money events.
void EventManager::LiveOps_Progressed(int eventID, std::string_view eventName, int amount, int balance) {
    Tell("LiveOps_Progressed", {{"missionID", GetMissionID()},
                                {"eventID", eventID},
                                {"eventName", eventName},
                                {"amount", amount},
                                {"balance", balance}});
}

// The four balances have the same type and stand side by side, so the compiler won't notice if a
// caller swaps two.
void EventManager::LiveOps_Finished(int eventID, std::string_view eventName, int ghostBalance,
                                    int ticketBalance, int weaponBalance, int potionBalance) {
    Tell("LiveOps_Finished", {{"missionID", GetMissionID()},
                              {"eventID", eventID},
                              {"eventName", eventName},
                              {"ghostBalance", ghostBalance},
                              {"ticketBalance", ticketBalance},
                              {"weaponBalance", weaponBalance},
                              {"potionBalance", potionBalance}});
}

// OnQuitting fills this in. Only the dearest and the cheapest offer come with a price; the options
// between them are names alone, or "null" where there are too few offers.
void EventManager::AppClosedEvent(std::string_view expensiveOption, std::string_view cheapOption,
                                  std::string_view option3, std::string_view option4,
                                  std::string_view option5, int cashBalance, int expensiveOptionCost,
                                  int cheapOptionCost) {
    Tell("AppClosedEvent", {{"expensiveOption", expensiveOption},
                            {"cheapOption", cheapOption},
                            {"option3", option3},
                            {"option4", option4},
                            {"option5", option5},
                            {"cashBalance", cashBalance},
                            {"expensiveOptionCost", expensiveOptionCost},
                            {"cheapOptionCost", cheapOptionCost}});
}
