#include "extensions/PiggyBank/PiggyBankPlayerPrefs.h"

#include "engine/Store.h"
#include "engine/WallClock.h"

namespace Quillon::Extensions::PiggyBank {

namespace {
constexpr const char *kActiveKey = "piggyBankIsActive", *kCooldownKey = "piggyBankIsCooldown",
                     *kIndexKey = "piggyBankIndex", *kAmountKey = "piggyBankAmount",
                     *kEndKey = "piggyEndDateTime";
}

bool PiggyBankPlayerPrefs::IsActive() const { return Store().GetInt(kActiveKey) == 1; }
void PiggyBankPlayerPrefs::SetActive(bool isActive) const { Store().SetInt(kActiveKey, isActive); }
bool PiggyBankPlayerPrefs::IsCooldown() const { return Store().GetInt(kCooldownKey) == 1; }
void PiggyBankPlayerPrefs::SetCooldown(bool isCooldown) const { Store().SetInt(kCooldownKey, isCooldown); }
int PiggyBankPlayerPrefs::Index() const { return Store().GetCount(kIndexKey); }
void PiggyBankPlayerPrefs::SetIndex(int index) const { Store().SetInt(kIndexKey, index); }
float PiggyBankPlayerPrefs::Amount() const { return Store().GetFloat(kAmountKey); }
void PiggyBankPlayerPrefs::SetAmount(float gems) const { Store().SetFloat(kAmountKey, gems); }

// As the player's own clock shows it.
int64_t PiggyBankPlayerPrefs::EndTime() const {
    auto date = ParseDate(Store().GetText(kEndKey));
    return date ? WallClock::FromLocal(*date) : WallClock::UnixSeconds();
}
void PiggyBankPlayerPrefs::SetEndTime(int64_t unixSeconds) const {
    Store().SetText(kEndKey, DateText(WallClock::ToLocal(unixSeconds)));
}

}  // namespace Quillon::Extensions::PiggyBank
