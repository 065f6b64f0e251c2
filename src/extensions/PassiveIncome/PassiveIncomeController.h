// Income of the other hospitals while the player is away.
#pragma once
#include <string>

#include "extensions/PassiveIncome/PassiveInComeSaveModule.h"
#include "extensions/PassiveIncome/PassiveIncomeConfig.h"
#include "mechanics/guests/ReceptionLine.h"
#include "services/KitFeature.h"

struct PadKind;
class RoomUpgradeBase;

namespace Quillon::Extensions::PassiveIncome {

// Every open hospital but the one entered last goes on earning while the game runs, until its till is full.
// How much depends on what was bought there, and on a level of income that all share. The player takes it on
// the map, or finds it at the desk: once, whichever comes first.
class PassiveIncomeController final : public KitFeature<PassiveIncomeConfig, PassiveInComeSaveModule> {
public:
    // ---- What happened
    static inline Event<int>& OnRewardNeedsToSpawn = ReceptionLine::OnIncomeFromElsewhere;
    // The currency (`MoneyId` or "Gem"), the change and the new balance.
    static inline Event<const std::string&, int, int> OnCurrencyChange;
    static inline Event<> OnClaim;

    // ---- What can be asked
    static float CalculatePureIncome(int hospital);  // money an hour at the lowest level of income
    static float IncomeAnHour(int hospital, int level);
    static int CalculateIncome(int hospital);  // earned so far
    static int CalculateIncome(int hospital, float hours);
    static int MostIncome(int hospital);  // that fits into the till
    static int PassiveIncomeLevel();
    static bool IsPassiveIncomeMax();
    static int UpgradePrice(bool isGem);  // of the next level, in gems or tokens
    static bool CanUpgradeIncomeLevel(bool isGem);
    static int GetCurrencyAmount(int hospital) { return Stored().GetMoney(hospital); }
    static std::string MoneyId(int hospital) { return "Money" + std::to_string(hospital + 1); }
    static int TokenAmount() { return Stored().TokenAmount(); }
    static int GemAmount() { return Stored().GemAmount(); }
    static bool LastClaimWithGems() { return lastClaimWithGems; }

    // ---- What it does
    static void GiveIncomeOnUI(int hospital, bool isGem);  // gems multiply it
    static void UpgradeIncomeLevel(bool isGem);
    static void UseMoney(int hospital, int amount) { Stored().UseMoneyAndSave(hospital, amount); }
    static void AddMoney(int hospital, int amount) { Stored().AddMoneyAndSave(hospital, amount); }

    void OnCreated() override;
    void Describe(Report& report) const override;

private:
    void IncreaseRoomCountIfValid(const PadKind& bought) const;
    void UpgradeRoomLevel(const RoomUpgradeBase& upgrade) const;
    void CountTime() const;
    void SpawnMoneyOnReception(int hospital);
    void ResetTimer(bool isReception) const;

    CallId arrival = 0;  // what was earned lies at the desk a little later

    static inline PerRun<bool> lastClaimWithGems;
};

}  // namespace Quillon::Extensions::PassiveIncome

using Quillon::Extensions::PassiveIncome::PassiveIncomeController;
