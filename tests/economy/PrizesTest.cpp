// Prizes fly to their counters. Some of these flights pay what they show, others only show what was paid
// before, and no picture tells which.
#include "../ghosthunt/HauntedHospital.h"
#include "core/DailyGift.h"
#include "economy/MoneyGemUICanvas.h"
#include "economy/UIManager.h"
#include "extensions/Shop/DailyOffersButton.h"
#include "features/DailyQuests.h"
#include "features/DepartmentPanelControl.h"
#include "features/HealingJourneyManager.h"
#include "ghosthunt/WeaponBoxManager.h"
#include "ghosthunt/lottery/LotteryPrizes.h"
#include "mechanics/money/PayStation.h"
#include "mechanics/progress/LevelUpBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "services/Reward.h"

namespace {

using Purse = std::array<int, size_t(Currency::JourneyPoints) + 1>;  // by currency

Purse Counted() {
    Purse purse{};
    for (size_t i = size_t(Currency::Money); i < size_t(Currency::JourneyPoints); i++)
        purse[i] = Hospital().Wallet().Balance(Currency(i));
    purse.back() = HealingJourneyManager::Instance()->currentXP;
    return purse;
}

using Prize = std::vector<std::pair<Currency, int>>;

DailyQuests& Quests() { return *DailyQuests::Instance(); }
DepartmentPanelControl& CompleteDepartment(int number) {
    auto& panel = *DepartmentPanelControl::Instance();
    Department& department = panel.departments[size_t(number)];
    DepartmentPanelControl::DeparmentOpen(number);
    department.buyPurchase = department.totalPurchase = 3;
    panel.Open();
    return panel;
}
Prize Win(RewardType type, Currency currency, int count) {
    RewardFeatures prize{.Type = type, .count = count};
    LotteryPrizes::Book(prize, "Test");
    LotteryPrizes::Show(prize, Stage::Put("Field of the wheel"));
    return {{currency, count}};
}

}  // namespace

TEST_CASE("whatever prize flies to its counter is paid once, and nothing else is") {
    struct {
        const char* story;
        Prize (*claim)();  // says what is due
    } cases[] = {
        {"a quest",
         [] {
             auto& bar = Quests().questBars[0];
             DailyQuests::AddProgressToDailyQuest(bar.currentQuest.type, 99);
             Quests().ClaimPrize(0);
             return Prize{{Currency::Tokens, bar.currentQuest.prize}};
         }},
        {"all quests",
         [] {
             for (int row = 1; row < QuestsBase::kBars; row++)
                 Quests().questBars[size_t(row)].collected = true;
             Quests().ClaimPrize();
             return Prize{{Currency::Gems, Quests().mainPrize}};
         }},
        {"a complete department",
         [] {
             auto& panel = CompleteDepartment(0);
             panel.claim(0);
             return Prize{{Currency::Tokens, panel.departments[0].gemPrice}};
         }},
        {"a complete department, for a video",
         [] {
             auto& panel = CompleteDepartment(1);
             panel.claim2x(1);
             ScriptedPhone::EndAdvert("mission_mfzs", 0);
             return Prize{{Currency::Gems, 2 * panel.departments[1].gemPrice}};
         }},
        {"the season's points",
         [] { return HealingJourneyManager::Instance()->EarnXP(3), Prize{{Currency::JourneyPoints, 3}}; }},
        {"the season's first prize",
         [] {
             return HealingJourneyManager::Instance()->CollectButton(0, false), Prize{{Currency::Tokens, 8}};
         }},
        {"the season's first premium prize",
         [] {
             HealingJourneyManager::Instance()->BuyPremiumButton();
             HealingJourneyManager::Instance()->CollectButton(0, true);
             ScriptedPhone::EndAdvert("skin", 0);
             return Prize{{Currency::Gems, 4}};
         }},
        {"cash from the wheel", [] { return Win(RewardType::Cash, Currency::Money, 700); }},
        {"gems from the wheel", [] { return Win(RewardType::Diamond, Currency::Gems, 3); }},
        {"tokens from the wheel", [] { return Win(RewardType::Chips, Currency::Tokens, 5); }},
        {"hearts from the wheel", [] { return Win(RewardType::Heart, Currency::Hearts, 4); }},
        {"a crate of charges",
         [] {
             auto& boxes = *WeaponBoxManager::Instance();
             boxes.OpenPanel();
             boxes.offer->PressFree();
             return Prize{{Currency::Ammunition, boxes.prize}};
         }},
        {"material with a purchase",
         [] { return PayStation::OnAmmunition(Stage::Put("Pad"), 7), Prize{{Currency::Material, 7}}; }},
        {"a ghost's ticket",
         [] { return MoneyGemUICanvas::Instance()->UITicketPopEffect(true), Prize{{Currency::Tickets, 1}}; }},
        {"the gift of the day",
         [] {
             auto& gift = Stage::Put("Gift").Add<DailyGift>();
             gift.take = gift.Object();
             gift.Take();
             return Prize{{Currency::Gems, Reward::For("daily_gift").gems}};
         }},
        {"an offer of the day",
         [] {
             auto offers = World::Get().FindAll<DailyOffersButton>(true);
             auto offer =
                 std::ranges::find(offers, DailyOffersButton::OfferType::Gem, &DailyOffersButton::type);
             (*offer)->OnShown();
             (*offer)->GetButton();
             return Prize{{Currency::Gems, (*offer)->prizeAmount}};
         }},
        {"a level",
         [] {
             ProgressBase& progress = Hospital().Progress();
             int level = progress.currentLevel = 1;
             LevelUpBase& panel = *UIManager::Instance()->SpawnLevelUpPanel();
             panel.Run(panel.StartAnimation());
             panel.CollectPrices();
             return Prize{{Currency::Money, progress.MoneyPrize(level)},
                          {Currency::Tokens, progress.TokenPrize(level)},
                          {Currency::Ammunition,  // made of the material
                           Reward::For("level_up").ammunition / WalletBase::kMaterialOfOneAmmo}};
         }},
    };
    HauntedHospital hospital;
    hospital.phone.answers["IsAdReady"] = true;
    hospital.Come("03/11 10:00");
    HealingJourneyManager::Instance()->FirstStartingHealingJourney();
    Quests().isDailyActive = true;
    Quests().DailyButtonBg->Show();
    hospital.Wait(5);
    for (auto& c : cases) {
        CAPTURE(c.story);
        Purse expected = Counted();
        for (auto [currency, count] : c.claim()) {
            REQUIRE(count > 0);
            expected[size_t(currency)] += count;
        }
        hospital.Wait(6);
        for (size_t currency = 1; currency < expected.size(); currency++) {
            CAPTURE(currency);
            CHECK(Counted()[currency] == expected[currency]);
        }
    }
}

TEST_CASE("a level's prize that nobody took is in the next game's purse, all of it") {
    HauntedHospital hospital;
    hospital.Come("03/11 10:00");
    ProgressBase& progress = Hospital().Progress();
    int money = progress.MoneyPrize(1), tokens = progress.TokenPrize(1);
    Purse expected = Counted();
    progress.AddStar(progress.targetStar);
    hospital.Wait(5);
    REQUIRE(World::Get().FindFirst<LevelUpBase>());
    CHECK(Counted() == expected);
    hospital.Come("03/11 10:05");
    expected[size_t(Currency::Money)] += money;
    expected[size_t(Currency::Tokens)] += tokens;
    expected[size_t(Currency::Ammunition)] +=  // made of the material
        Reward::For("level_up").ammunition / WalletBase::kMaterialOfOneAmmo;
    CHECK(Counted() == expected);
}
