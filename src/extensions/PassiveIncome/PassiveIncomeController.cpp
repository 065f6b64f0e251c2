#include "extensions/PassiveIncome/PassiveIncomeController.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/Report.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "mechanics/money/MoneyStorage.h"
#include "mechanics/money/OwnershipBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/rooms/RoomUpgradeBase.h"

namespace Quillon::Extensions::PassiveIncome {

namespace {
constexpr double kArrivalSeconds = 2;  // until the hospital has settled
constexpr float kSecondsOfHour = 3600;

int CountHospitals(const PassiveIncomeConfig& config) {
    return std::min(config.hospitalCount, int(config.maxPassedTimePerHospital.size()));
}

// Where a price or a rate is missing, there is no further level.
int LastLevel(const PassiveIncomeConfig& config) {
    return int(std::min({config.incomeRates.size(), config.incomeRatePricesByXp.size(),
                         config.incomeRatePricesByGem.size()})) -
           1;
}
}  // namespace

std::span<const AssetField> PassiveIncomeConfig::Fields() {
    using Config = PassiveIncomeConfig;
    constexpr size_t kHospitals = 3, kRoomLevels = 3;
    static constexpr AssetField fields[] = {Field<&Config::hospitalCount>,
                                            Field<&Config::saveCooldownInSeconds>,
                                            Field<&Config::maxRoomLevel>,
                                            Field<&Config::normalRoomLevelMultipliersInMinutes, kRoomLevels>,
                                            Field<&Config::specialRoomMoneyMultiplierInMinutes>,
                                            Field<&Config::specialAreaMoneyMultiplierInMinutes>,
                                            Field<&Config::maxPassedTimePerHospital, kHospitals>,
                                            Field<&Config::claimCostByGems>,
                                            Field<&Config::gemRewardMultiplier>,
                                            Field<&Config::incomeRates, 1>,
                                            Field<&Config::incomeRatePricesByXp, 1>,
                                            Field<&Config::incomeRatePricesByGem, 1>};
    return fields;
}

void PassiveIncomeController::OnCreated() {
    KitFeature::OnCreated();
    OwnershipBase::OnOwnershipPurchased.Add(
        this, [this](OwnershipBase& bought) { IncreaseRoomCountIfValid(bought.Kind()); });
    RoomUpgradeBase::OnRoomUpgrade.Add(this, [this](RoomUpgradeBase& upgrade) { UpgradeRoomLevel(upgrade); });
    HospitalSwitchController::OnLastActiveHospitalChange.Add(
        this, [this](int hospital) { SpawnMoneyOnReception(hospital); });
    MoneyStorage::OnPlayerEnter.Add(this, [this](bool isReception) { ResetTimer(isReception); });
    int period = Settings().saveCooldownInSeconds;
    CallEvery(period, period, [this] { CountTime(); });
}

// ---- What earns

void PassiveIncomeController::IncreaseRoomCountIfValid(const PadKind& bought) const {
    int hospital = Hospital().Index();
    if (bought.worth == PadKind::Worth::Room) Stored().UpdateNormalRoomAmount(hospital, 0);
    if (bought.worth == PadKind::Worth::Cabin) Stored().IncreaseUnlockedSpecialRoomAmount(hospital);
    if (bought.earnsIn == hospital) Stored().IncreaseUnlockedSpecialAreaAmount(hospital);
}

void PassiveIncomeController::UpgradeRoomLevel(const RoomUpgradeBase& upgrade) const {
    if (upgrade.upgradeLevel != 0) Stored().UpdateNormalRoomAmount(Hospital().Index(), upgrade.upgradeLevel);
}

// Play time, not that of the clock on the wall: a phone that is set forward earns nothing.
void PassiveIncomeController::CountTime() const {
    for (int hospital = 0; hospital < CountHospitals(Settings()); hospital++)
        if (hospital != HospitalSwitchController::LastActiveHospital() &&
            HospitalSwitchController::IsHospitalUnlocked(hospital))
            Stored().IncreasePassedTime(hospital, Settings().saveCooldownInSeconds);
}

// ---- How much

float PassiveIncomeController::CalculatePureIncome(int hospital) {
    const PassiveIncomeConfig& config = Settings();
    float income = 0;
    const std::vector<float>& rooms = config.normalRoomLevelMultipliersInMinutes;
    for (int level = 0; level < std::min(config.maxRoomLevel, int(rooms.size())); level++)
        income += float(Stored().GetRoomNormalAmount(hospital, level)) * rooms[size_t(level)];
    income += float(Stored().GetSpecialRoomAmount(hospital)) * config.specialRoomMoneyMultiplierInMinutes;
    income += float(Stored().GetSpecialAreaAmount(hospital)) * config.specialAreaMoneyMultiplierInMinutes;
    return income;
}

float PassiveIncomeController::IncomeAnHour(int hospital, int level) {
    return CalculatePureIncome(hospital) * Settings().incomeRates.at(size_t(level));
}

int PassiveIncomeController::CalculateIncome(int hospital) {
    return CalculateIncome(hospital, float(Stored().GetPassedTime(hospital)) / kSecondsOfHour);
}

int PassiveIncomeController::CalculateIncome(int hospital, float hours) {
    constexpr float kMost = 1e9f;
    float counted = std::min(hours, Settings().maxPassedTimePerHospital.at(size_t(hospital)));
    float income = IncomeAnHour(hospital, PassiveIncomeLevel()) * counted;
    return int(std::nearbyint(std::min(income, kMost)));  // halves to the even neighbour
}

int PassiveIncomeController::MostIncome(int hospital) {
    return CalculateIncome(hospital, Settings().maxPassedTimePerHospital.at(size_t(hospital)));
}

// ---- The payout

void PassiveIncomeController::GiveIncomeOnUI(int hospital, bool isGem) {
    const PassiveIncomeConfig& config = Settings();
    if (isGem && GemAmount() < config.claimCostByGems) return;
    lastClaimWithGems = isGem;
    int64_t amount = int64_t(CalculateIncome(hospital)) * (isGem ? config.gemRewardMultiplier : 1);
    int paid = int(std::min<int64_t>(amount, std::numeric_limits<int>::max()));
    AddMoney(hospital, paid);
    Stored().ResetPassedTime(hospital);
    if (isGem) Stored().UseGems(config.claimCostByGems);
    OnCurrencyChange(MoneyId(hospital), paid, GetCurrencyAmount(hospital));
    OnClaim();
    if (isGem) OnCurrencyChange("Gem", -config.claimCostByGems, GemAmount());
}

// The time is struck off in the frame in which the desk owes the money, so a killed game pays it once. Where
// no desk takes it, or the player has left already, it stays for the next visit.
void PassiveIncomeController::SpawnMoneyOnReception(int hospital) {
    CancelCall(arrival);
    arrival = CallLaterReal(kArrivalSeconds, [hospital] {
        if (!Hospital().IsOpen() || Hospital().Index() != hospital) return;
        int amount = CalculateIncome(hospital);
        if (amount == 0 || !OnRewardNeedsToSpawn.HasListeners()) return;
        OnRewardNeedsToSpawn(amount);
        Stored().ResetPassedTime(hospital);
    });
}

// Too little for a coin is forgotten with the first visit to the desk, but nothing that is still to come.
void PassiveIncomeController::ResetTimer(bool isReception) const {
    if (isReception && !IsScheduled(arrival))
        Stored().ResetPassedTime(HospitalSwitchController::LastActiveHospital());
}

// ---- The level that all share

int PassiveIncomeController::PassiveIncomeLevel() {
    return std::min(Stored().PassiveIncomeLevel(), LastLevel(Settings()));
}
bool PassiveIncomeController::IsPassiveIncomeMax() { return PassiveIncomeLevel() == LastLevel(Settings()); }

int PassiveIncomeController::UpgradePrice(bool isGem) {
    const PassiveIncomeConfig& config = Settings();
    return (isGem ? config.incomeRatePricesByGem : config.incomeRatePricesByXp)
        .at(size_t(PassiveIncomeLevel()));
}
bool PassiveIncomeController::CanUpgradeIncomeLevel(bool isGem) {
    return !IsPassiveIncomeMax() && (isGem ? GemAmount() : TokenAmount()) >= UpgradePrice(isGem);
}

void PassiveIncomeController::UpgradeIncomeLevel(bool isGem) {
    if (!CanUpgradeIncomeLevel(isGem)) return;
    int price = UpgradePrice(isGem);
    Stored().SavePassiveIncomeLevel(PassiveIncomeLevel() + 1);
    isGem ? Stored().UseGems(price) : Stored().UseTokens(price);
}

void PassiveIncomeController::Describe(Report& report) const {
    report("level", PassiveIncomeLevel());
    for (int hospital = 0; hospital < CountHospitals(Settings()); hospital++)
        report("earned" + std::to_string(hospital), CalculateIncome(hospital));
}

}  // namespace Quillon::Extensions::PassiveIncome
