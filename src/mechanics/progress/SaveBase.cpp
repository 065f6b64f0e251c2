#include "mechanics/progress/SaveBase.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/Device.h"
#include "mechanics/money/WalletBase.h"
#include "services/EventManager.h"

namespace {
constexpr int kFirstAmmo = 1;
constexpr float kStarsOfStep = 10;

// A damaged or restored profile may hold a text there: then it is a first time, too.
bool HasNumber(std::string_view key) { return Store().GetInt(key, 0) == Store().GetInt(key, 1); }
}  // namespace

void SaveBase::OnCreated() {
    Hospital().Enter(*this);
    CheckFirstTime();
    Device::runInBackground = false;  // nobody shall miss an emergency behind another window
}

void SaveBase::CheckFirstTime() const {
    if (Store().GetInt(Key("FirstTime")) == 0) FirstTimeValues();
}

void SaveBase::FirstTimeValues() const {
    Store().SetInt(Key("FirstTime"), 1);
    Store().SetInt(Key("CleanPrice"), 1);
}

// ---- Balances

static constexpr const char* kBalanceKeys[] = {"",       "money",  "gem",       "token",
                                               "hearth", "ticket", "eventAmmo", "eventAmmoMaterial"};

void SaveBase::SaveBalance(Currency currency) const {
    const WalletBase& wallet = Hospital().Wallet();
    const char* key = kBalanceKeys[size_t(currency)];
    int64_t owned = int64_t(wallet.Balance(currency)) + wallet.Promised(currency);
    int balance = int(std::min<int64_t>(owned, std::numeric_limits<int>::max()));
    currency == Currency::Money ? Store().SetInt(Key(key), balance) : Store().SetInt(key, balance);
}

int SaveBase::LoadMoney() const {
    if (HasNumber(Key("money"))) return Store().GetInt(Key("money"));
    ReportFirstMoney(Grants().money);
    return Grants().money;
}

int SaveBase::LoadGem() const {
    if (HasNumber("gem")) return Store().GetInt("gem");
    ReportFirstGems(Grants().gems);
    return Grants().gems;
}

int SaveBase::LoadEventAmmo() const {
    if (HasNumber("eventAmmo")) return Store().GetInt("eventAmmo");
    ReportFirstAmmo(kFirstAmmo);
    return kFirstAmmo;
}

void SaveBase::KeepPrize(int money, int tokens) const {
    Store().SetInt(PrizeKey().money, money);
    Store().SetInt(PrizeKey().tokens, tokens);
}

void SaveBase::PayKeptPrize() const {
    int money = Store().GetInt(PrizeKey().money), tokens = Store().GetInt(PrizeKey().tokens);
    if (money != 0) Hospital().Wallet().UpdateCurrency(money);
    if (tokens != 0) Hospital().Wallet().UpdateToken(tokens);
    if (money != 0 || tokens != 0) KeepPrize(0, 0);
}

// ---- Progress

void SaveBase::SaveStar(float count, float oldCount) const {
    if (count >= kStarsOfStep) {
        int step = int(count - std::ceil(oldCount)) / int(kStarsOfStep);
        std::string key = "savedStarLevel" + std::to_string(Hospital().Index());
        if (step != Store().GetInt(key)) {
            Store().SetInt(key, step);
            EventManager::MiniLevelCompleted(false);
        }
    }
    Store().SetFloat(Key("starCount"), count);
}

int SaveBase::LoadBoosterSpawnIndex() const {
    if (!Store().Has(Key("boosterSpawnIndex"))) SaveBoosterSpawnIndex(Grants().boosterSpawnIndex);
    return Store().GetCount(Key("boosterSpawnIndex"));
}
