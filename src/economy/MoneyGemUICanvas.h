// Icons that fly over the screen to their counter.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

// Each effect shows a prize. Some also pay it, one unit for each icon that lands; the others only show what
// the caller has paid already. `FlightTable` tells which.
class MoneyGemUICanvas : public Component, public Single<MoneyGemUICanvas> {
public:
    // ---- Money
    void UIMoneyEffect(SceneObject* spawnPos, float count, float duration = 1, float delay = 0.1f);
    void UIMoneyEffectPop(SceneObject* spawnPos, float count);
    Routine UIMoneyEffectPopForEmergency(Ref<SceneObject> spawnPos, float count);
    void UIMoneyEffectForLottery(SceneObject* spawnPos, float count);

    // ---- Gems
    void UIGemEffect(SceneObject* spawnPos, float count, float duration = 1, float delay = 0.1f);
    void UIGemEffectForDailyQuest(float count, SceneObject* gameCanvas, float duration, float delay,
                                  bool addGem, SceneObject* gemStart = nullptr);
    void UIHealingJourneyGemEffect(float count, SceneObject* startPosition, float duration, float delay);
    void UILottertySystemGemEffect(SceneObject* spawnPos, float count, bool giveCurreny);

    // ---- Stars, tokens, hearts, tickets
    void UIStarEffectForEmergency(float count, SceneObject* startPosition, float duration, float delay);
    void UIChipsEffect(float count, SceneObject* startPosition, float duration, float delay,
                       bool giveCurreny);
    void UITokenEffectPop(SceneObject* spawnPos, float count, bool giveCurreny);
    void UITokenEffectLotteryPop(SceneObject* spawnPos, float count, bool giveCurreny);
    void UILotteryHearthAdd(SceneObject* spawnPos, float count, bool giveCurreny);
    void UITicketPopEffect(bool giveCurreny);
    void UIHealingJourneyToken(float count, float duration, float delay);

    // ---- For the ghost hunt
    void UIWeaponEffectPop(SceneObject* spawnPos, float count, bool giveCurrency);
    void UIWeaponEffectPopSmall(SceneObject* spawnPos, float count, bool giveCurrency);
    void UIAmmoMaterialPopEffect(SceneObject* spawnPos, int count, bool giveCurreny);

    // ---- Where the icons go
    Ref<SceneObject> MoneyDestinationTransform, GemDestinationTransform, GemDestinationTransform_HJ,
        chipsDestination, chipsDestinationLottery, hearhDestination, ticketDestination, weaponDestination,
        weaponNewDestination, ammoMaterialTransform, journeyDestination;
    Ref<SceneObject> MoneyIconUI;  // bounces when money has arrived
    Ref<SceneObject> headerCanvas, weaponSpawnPoint;

    void OnCreated() override;

private:
    Routine BounceMoneyIcon();
    void PulseStart(SceneObject* start);
};
