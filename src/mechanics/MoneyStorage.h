// The zone around a pile of notes. Nothing is credited until the player walks into it; what found no room on
// the pile is paid out then too.
#pragma once
#include "engine/Component.h"
#include "engine/Event.h"

class Storage;

class MoneyStorage final : public Component {
public:
    static inline Event<bool> OnPlayerEnter;  // true: the pile lies at the reception

    bool isNextToReception = false;
    bool playerIn = false;
    Ref<Storage> moneyStorage;
    // Owed, but the pile was full.
    int leftOverMoney = 0, leftOverMoneyOfflineEarning = 0;

    Routine CheckStorage();  // keeps the pile's places in step while notes fly off
    Routine delayLeftOverMoney(int MoneyStorage::* owed);

    void OnCreated() override;
    void OnHidden() override;
    void OnZoneEnter(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
    void OnCloned(const CloneMap& copies) override;
    void Describe(Report& report) const override;
};
