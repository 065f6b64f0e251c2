// Bags of money near the player, one at a time. A bag holds as much as the dearest thing that is for sale
// suggests, for a video or for gems.
//
// It waits for 25 seconds and for as long as the player is near; then it moves to where the player is. The
// money lands around the player's feet. Each bag pays once, however often somebody taps.
#pragma once
#include <optional>
#include <vector>

#include "engine/SceneObject.h"
#include "mechanics/MoneyBagConfig.h"
#include "mechanics/OfferPanel.h"
#include "mechanics/OfferView.h"

class MoneyBag;
class MoneyBagRvWatchObjectSwitcher;

class MoneyBagManagerBase : public Component {
public:
    // ---- From the scene
    MoneyBagConfig config;
    int FirstTime = 20;                       // seconds before the first bag
    std::vector<Ref<SceneObject>> spawnList;  // places, each called by its zone's number
    Ref<SceneObject> MoneyBagCanvas, ammoObject;
    Ref<OfferPanel> offer;
    std::optional<OfferView> face;
    Ref<MoneyBagRvWatchObjectSwitcher> variantSwitcher;

    // ---- The bag
    bool activeMoneyBag = false;                    // bags appear
    Ref<SceneObject> moneyBag;                      // the one that lies there
    Ref<SceneObject> oldPoint;                      // its place
    std::vector<Ref<SceneObject>> ActiveSpawnList;  // places in open zones, the nearest to the player first
    int selectBag = 0;                              // 0 bag, 1 wallet, 2 safe
    float moneyBagDuration = 0;                     // seconds until it may move
    bool timeUp = true;
    bool justTaked = false;  // it is being paid out

    int watchesAmount = 0;  // videos left in this period
    bool IsRvWatchAvailable() const { return !config.useWatchesLimit || watchesAmount > 0; }
    int CashAmount() const;  // what a bag holds now
    int GetGemValue() const;

    void SpawnMoneyBag();
    void OpenPanel();
    void ExitButton() { ClosePanel(false); }
    void BuyMoneyBagSingleButton(bool isRewarded);
    void BuyMoneyBagDoubleButton(bool isRewarded);  // false: for gems
    void MoneyBagBoughtSuccessfully(bool isSuccess);

    void LoadRvWatches();
    void BagUpdate();
    void SortSpawnPoints();
    static int TransformNameToInt(const SceneObject& point);
    // The player stands still, nothing else is going on, and no bag is being paid out.
    bool MayOpen() const;

    void OnStarted() override;
    void OnPhysicsStep() override;
    void OnPaused() override { PayOwed(); }
    void OnQuitting() override { PayOwed(); }
    void OnDestroyed() override { PayOwed(); }
    void Describe(Report& report) const override;

protected:
    struct Rules {
        const char* poolKey;
        const char* gemKey;  // stored once bags may be had for gems
        int note;            // what one of the notes is worth
        int (*baseValue)();
    };
    virtual const Rules& Rule() const = 0;
    virtual double SecondsToNextBag() const = 0;  // after one was taken
    virtual void ShowFace() {}                    // what a hospital adds to the panel
    virtual void PayExtras() {}                   // and to the prize

private:
    Routine BringBags(double after);
    Routine WaitUntilItMoves();
    Routine OpenAfterJourney();
    Routine PayOut(int amount);
    void PutAway();
    void ClosePanel(bool rewarded);
    void DropMoney();
    void PayOwed();
    SceneObject* NearestAllowedPoint();
    std::string Zone(int more) const;

    RunningRoutine bags;
    int owed = 0;  // claimed, but not on the floor yet
};
