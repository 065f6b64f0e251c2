#include "mechanics/money/MoneyStorage.h"

#include <algorithm>
#include <utility>

#include "engine/Physics.h"
#include "engine/Report.h"
#include "mechanics/money/MoneyNotes.h"
#include "mechanics/money/OwedMoney.h"
#include "mechanics/money/Storage.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/progress/RunningHospital.h"

void MoneyStorage::OnCreated() {
    if (!moneyStorage) moneyStorage = Object().Get<Storage>();
    account = Object().Need<OwedMoney>();
    leftOverMoney = account->Amount();
}

void MoneyStorage::LayOut() {
    while (moneyStorage && !moneyStorage->is_StorageMax) {
        Ref<SceneObject> note = TakeOwed(noteSize, Object().Position(), {});
        if (!note) return;
        moneyStorage->Take(note);
    }
}

// ---- What it owes

void MoneyStorage::Owe(int value, int MoneyStorage::* owed) {
    FreePlaces();
    this->*owed = WalletBase::Sum(this->*owed, value);
    account->Owe(value);
}

Ref<SceneObject> MoneyStorage::TakeOwed(int value, Vector3 at, NoteLook look) {
    value = std::min(value, leftOverMoney);
    if (value <= 0) return nullptr;
    look.owedBy = account.Get();
    Ref<SceneObject> note = TakeNote(value, at, look);
    if (note) leftOverMoney -= value;
    return note;
}

// ---- The player comes

// Once a walk is worth it, and then to the last note.
std::optional<PlayerCall> MoneyStorage::CallPlayer() const {
    constexpr int kWorthAWalk = 6;
    int notes = moneyStorage ? moneyStorage->Count() : 0;
    if (notes < (playerIn ? 1 : kWorthAWalk)) return {};
    return PlayerCall{.place = Object().Position(), .urgency = Urgency::Money};
}

// A hidden pile hears no leave event, so forget the player here.
void MoneyStorage::OnHidden() {
    playerIn = false;
    if (moneyStorage) moneyStorage->playerIN = false;
}

void MoneyStorage::OnZoneEnter(Collider& other) {
    if (playerIn || other.Layer() != Layer::Player) return;

    OnPlayerEnter(isNextToReception);
    playerIn = true;
    if (moneyStorage) moneyStorage->playerIN = true;
    Run(CheckStorage());
    for (auto owed : {&MoneyStorage::leftOverMoney, &MoneyStorage::leftOverMoneyOfflineEarning})
        if (this->*owed > 0) Run(delayLeftOverMoney(owed));
}

void MoneyStorage::OnZoneLeave(Collider& other) {
    if (!playerIn || other.Layer() != Layer::Player) return;
    playerIn = false;
    if (moneyStorage) moneyStorage->playerIN = false;
}

Routine MoneyStorage::CheckStorage() {
    while (playerIn && moneyStorage) {
        co_await Seconds(0.1);
        FreePlaces();
    }
}

void MoneyStorage::FreePlaces() {
    if (!moneyStorage || !moneyStorage->SpawnPoints) return;
    auto& notes = moneyStorage->storedObjects;
    for (size_t i = 0; i < notes.size(); i++) {
        SceneObject* place = moneyStorage->SpawnPoints->Child(int(i));
        if (!notes[i] || !place || place->ChildCount() > 0) continue;
        notes[i] = nullptr;
        moneyStorage->storedCount--;
        moneyStorage->CheckStorage();
    }
}

Routine MoneyStorage::delayLeftOverMoney(int MoneyStorage::* owed) {
    co_await Seconds(1);
    // Cleared only when it is credited: a pile that is hidden meanwhile still owes it.
    int value = std::exchange(this->*owed, 0);
    if (value <= 0) co_return;
    account->Settle(value);
    Hospital().Wallet().UpdateCurrency(value);
}

void MoneyStorage::Describe(Report& report) const {
    report("playerIn", playerIn)("leftOverMoney", leftOverMoney)("isNextToReception", isNextToReception);
}
