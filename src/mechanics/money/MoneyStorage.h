// The zone around a pile of notes. Nothing is credited until the player walks into it; what found no room on
// the pile is paid out then too. What lay here when the game ended lies here again.
#pragma once
#include "engine/Component.h"
#include "engine/Event.h"
#include "mechanics/player/CallsPlayer.h"

class OwedMoney;
class Storage;
struct NoteLook;

class MoneyStorage final : public Component, public CallsPlayer {
public:
    static inline Event<bool> OnPlayerEnter;  // true: the pile lies at the reception

    int noteSize = 10;  // worth of the notes that lie here again after a restart
    bool isNextToReception = false;
    bool playerIn = false;
    OwnRef<Storage> moneyStorage;
    // Owed without a note: the pile was full, or the payment has only just begun.
    int leftOverMoney = 0, leftOverMoneyOfflineEarning = 0;

    // Every payment begins here, in whole. Then as much of it as finds room is put out as notes.
    void Owe(int value, int MoneyStorage::* owed = &MoneyStorage::leftOverMoney);
    // A note for a part of what is owed; none when nothing is.
    Ref<SceneObject> TakeOwed(int value, Vector3 at, NoteLook look);
    void LayOut();  // all that is owed, as far as there is room

    // Of notes that flew off. The player's reach is longer than the zone, so they leave without a visit, too.
    void FreePlaces();
    Routine CheckStorage();  // keeps the pile's places in step while notes fly off
    Routine delayLeftOverMoney(int MoneyStorage::* owed);

    std::optional<PlayerCall> CallPlayer() const override;

    void OnCreated() override;
    void OnStarted() override { LayOut(); }
    void OnHidden() override;
    void OnZoneEnter(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
    void Describe(Report& report) const override;

private:
    Ref<OwedMoney> account;
};
