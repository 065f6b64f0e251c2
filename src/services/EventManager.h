// Everything worth knowing about how the game is played, in one place.
#pragma once
#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <utility>

#include "engine/Component.h"
#include "engine/Event.h"
#include "engine/StartOrder.h"
#include "engine/Text.h"

// One thing that happened, with its named details. It lives as long as the call that tells it.
struct GameEvent {
    using Detail = std::pair<std::string_view, TextValue>;
    std::string_view name;
    std::initializer_list<Detail> details;
};

// A thing that the player could buy right now. Pads and upgrade points tell it when the game is closed.
struct PriceWithNameAndObject {
    int price = 0;  // what is still to pay
    std::string name;
};
class OpenOffer {
public:
    virtual ~OpenOffer() = default;
    virtual std::optional<PriceWithNameAndObject> OpenPrice() const = 0;  // none once it is bought
};

// Levels, purchases and upgrades go on to the statistics. All else is told to whoever listens, and nothing
// is kept. Everybody may report at any time; what needs the hospital is dropped while there is none.
class EventManager : public Component, public Single<EventManager> {
public:
    static constexpr int kOrder = StartOrder::Statistics;
    static inline Event<const GameEvent&> OnEvent;

    // ---- Levels
    static void MissionStart();
    static Routine MissionComplete();
    static void LevelUp();
    static void LevelUpTj(std::string_view level);
    static void MiniLevelCompleted(bool withOutStart);
    static int GetMissionID();        // levels completed in all hospitals, and one more
    static std::string GetHspName();  // "A", "B", "C"

    // ---- Purchases
    static void UpgradeEvent(std::string_view source, std::string_view attribute, int levelUpgrade,
                             std::string_view roomName);
    static void UnlockEvent(std::string_view source);
    static void UnlockArea();

    // ---- Money
    static void MoneyTransactionEvent(std::string_view currency, int amount, int balance,
                                      std::string_view category, std::string_view source);
    static void IncomeTransactionEvent(std::string_view currency, int amount, int balance,
                                       std::string_view category, std::string_view source);

    // ---- Panels and offers
    static void PopupOpenedEvent(std::string_view popupName, std::string_view popupOpenType,
                                 std::string_view popupLocation, std::string_view entryPoint);
    static void PopupAction(std::string_view popupName, std::string_view popupResult);
    static void PopupClosedButtonEvent(std::string_view popupName) { PopupAction(popupName, "close"); }
    static void StarterPackButtonEvent();
    static void IAPButtonEvent(std::string_view popupLocation);  // "location * entry point"
    static void IAPLocationPurchased(std::string_view iapProduct);
    static void RVAppearEvent(std::string_view rvname, int resourceAmount, std::string_view area);
    static void ShowRewardedEvent(std::string_view rvname, int resourceAmount, std::string_view area);
    static void UIInteraction(std::string_view ui_action, std::string_view ui_location,
                              std::string_view ui_name, std::string_view ui_type);

    // ---- Features
    static void LotterySpin(int eventID, std::string_view eventName, std::string_view spinButton, int spinID,
                            std::string_view spinReward);
    static void LotteryShop(int eventID, std::string_view eventName, int shopID, std::string_view shopName);
    static void CharacterChosenEvent(int characterID, std::string_view characterName);
    static void CharacterUpgrades(int level);
    static void CharacterUpgradesAvailable(int level);
    static void TutorialEvent(std::string_view tutorialName, int stepID, std::string_view stepName,
                              std::string_view stepStatus);
    static void AfkEvent(int afk_seconds);
    static void FreeBoosterEvent();
    static void LoadingTimeEvent(int seconds);
    static void DailyQuestCompleteEvent(std::string_view taskName, int taskID);
    static void DailyQuestRewardAvailable(std::string_view taskID, std::string_view taskName);
    static void DailyRewardEvent(std::string_view result, int rewardID, std::string_view rewardName);
    static void OfflineEarningEvent(std::string_view result, int amount);
    static void SpecialRoomEvent(int dropCount, std::string_view cabinName, std::string_view area,
                                 std::string_view itemName, int minPassed);
    static void SpecialTaskEvent(std::string_view area, std::string_view itemName,
                                 std::string_view stepStatus);
    static void EmergencyEvent(int savedPatients, int totalPatients, int secPassed, std::string_view status,
                               std::string_view visitedEmergency);
    static void HealingJourneyRewardClaimed(std::string_view result, std::string_view rewardID,
                                            std::string_view rewardName);
    static void HealingJourneyRewardAvailable(std::string_view rewardID, std::string_view rewardName);
    static void LiveOps_Start(int eventID, std::string_view eventName);
    static void LiveOps_Progressed(int eventID, std::string_view eventName, int amount, int balance);
    static void LiveOps_Finished(int eventID, std::string_view eventName, int ghostBalance, int ticketBalance,
                                 int weaponBalance, int potionBalance);
    static void AppClosedEvent(std::string_view expensiveOption, std::string_view cheapOption,
                               std::string_view option3, std::string_view option4, std::string_view option5,
                               int cashBalance, int expensiveOptionCost, int cheapOptionCost);
    static void ShowRateUsPopupAfterLevelComplete() {}

    // The panel that was opened last: what the player does next is told together with it.
    std::string lastActionPopupName, last_popupOpenType, last_popupLocation, last_entryPoint;

    void OnCreated() override { BecomeInstance(); }
    void OnStarted() override;
    void OnQuitting() override;

private:
    static std::string_view HospitalName();
    static void Tell(std::string_view name, std::initializer_list<GameEvent::Detail> details);
    Routine Begin();
    Routine StartMission();
    Routine StartStarLevel();
};
