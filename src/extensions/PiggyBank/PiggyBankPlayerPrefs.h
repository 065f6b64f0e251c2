// The piggy bank's keys in the profile.
#pragma once
#include <cstdint>

namespace Quillon::Extensions::PiggyBank {

struct PiggyBankPlayerPrefs {
    bool IsActive() const;
    void SetActive(bool isActive) const;
    bool IsCooldown() const;
    void SetCooldown(bool isCooldown) const;
    int Index() const;
    void SetIndex(int index) const;
    float Amount() const;
    void SetAmount(float gems) const;
    int64_t EndTime() const;  // Unix seconds; where nothing readable is kept, it is now
    void SetEndTime(int64_t unixSeconds) const;
};

}  // namespace Quillon::Extensions::PiggyBank
