// Keeps what earns money in each hospital, how long it has earned, and the balances that this changes.
#pragma once

namespace Quillon::Extensions::PassiveIncome {

struct PassiveInComeSaveModule {
    // ---- Seconds since the last payout
    int GetPassedTime(int hospital) const;
    void IncreasePassedTime(int hospital, int seconds) const;
    void ResetPassedTime(int hospital) const;

    // ---- What earns. A hospital begins with one room.
    int GetRoomNormalAmount(int hospital, int level) const;      // levels are counted from 0 to 2
    void UpdateNormalRoomAmount(int hospital, int level) const;  // a new room, or one raised to this level
    int GetSpecialRoomAmount(int hospital) const;
    void IncreaseUnlockedSpecialRoomAmount(int hospital) const;
    int GetSpecialAreaAmount(int hospital) const;
    void IncreaseUnlockedSpecialAreaAmount(int hospital) const;

    // ---- Balances where no wallet looks after them: on the map, and of hospitals that are closed.
    int GetMoney(int hospital) const;
    void AddMoneyAndSave(int hospital, int amount) const;
    void UseMoneyAndSave(int hospital, int amount) const { AddMoneyAndSave(hospital, -amount); }
    int TokenAmount() const;
    void UseTokens(int amount) const;
    int GemAmount() const;
    void UseGems(int amount) const;

    int PassiveIncomeLevel() const;
    void SavePassiveIncomeLevel(int level) const;
};

}  // namespace Quillon::Extensions::PassiveIncome
