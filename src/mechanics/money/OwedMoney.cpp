#include "mechanics/money/OwedMoney.h"

#include <algorithm>

#include "engine/Report.h"
#include "engine/Store.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/progress/RunningHospital.h"

namespace {
constexpr int kMost = 1'000'000'000;  // stored values may be damaged, and others add to it
}

std::string OwedMoney::NameOf(const SceneObject& place) {
    return (place.Parent() ? place.Parent()->Name() : std::string()) + place.Name();
}

void OwedMoney::OnCreated() {
    key = Hospital().Key("Owed").append(NameOf(Object()));
    amount = std::clamp(Store().GetInt(key), 0, kMost);
}

void OwedMoney::Owe(int value) {
    amount = std::min(WalletBase::Sum(amount, value), kMost);
    Store().SetInt(key, amount);
}

Ref<SceneObject> OwedMoney::PutOut(int value, Vector3 at, NoteLook look) {
    Owe(value);
    look.owedBy = this;
    return TakeNote(value, at, look);
}

void OwedMoney::Describe(Report& report) const { report("amount", amount); }
