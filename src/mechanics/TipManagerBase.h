// The tip collector: hired for a while for a video or for gems, or won in the lottery.
//
// He comes once enough tips lie about, waits to be hired, works while his time runs and goes in a puff of
// smoke. A while later the next one comes.
#pragma once
#include <optional>
#include <vector>

#include "engine/SceneObject.h"
#include "mechanics/OfferPanel.h"
#include "mechanics/OfferView.h"

class Image;
class Label;
class RoomBase;
class TipCollector;

class TipManagerBase : public Component {
public:
    // ---- From the scene
    Ref<SceneObject> spawnPoint;
    Ref<SceneObject> tipManagerActivator;  // he comes once this is shown; none: at once
    float currentTimer = 60;               // seconds left; at first the length of his first service
    float totalTimer = 180;                // and of all later ones, and the most that can be added up
    float waitTime = 60;                   // seconds before he comes
    Ref<SceneObject> TipHelperCanvas, TipTimerParent, arrow;
    Ref<Image> TipFill;
    Ref<Label> TipTimerText, PrizeText;
    Ref<OfferPanel> offer;
    std::optional<OfferView> face;

    Ref<SceneObject> tipHelper;             // who is here now
    Ref<TipCollector> _tipHelper;           // the figure itself
    bool timerActive = false;               // his time runs
    float maxTimer = 60;                    // its whole length
    bool claimReward = true;                // false while a prize of the lottery is being shown
    std::vector<Ref<SceneObject>> VIPList;  // notes thrown by a rich patient

    // ---- For the lottery
    Routine RewardTipHelper(float time, bool lottery);
    Routine RewardTipHelper2(float time, bool lottery);  // without the camera

    void OpenOffer();
    void ClosePanel();
    void BuyTipHelperSingleButton(bool isRewarded);  // false: free
    void BuyTipHelperDoubleButton(bool isRewarded);  // false: for gems
    void TipHelperBoughtSuccessfully(bool isSuccess);
    void TipHelperActive(bool lottery);
    void TipHelperTimesUp();
    void SpawnTipHelper(bool RewardLottery);
    void VIPListCheck();
    int GetGemValue() const;
    float GetCooldown() const;
    Routine TipActive();

    // ---- Where the money lies
    virtual int TipCollectToMoney() const = 0;  // what it is worth
    virtual RoomBase* GetMoneyRoom() const = 0;
    virtual std::vector<Ref<SceneObject>>& MoneyIn(RoomBase& room) const = 0;
    virtual SceneObject* PlaceIn(RoomBase& room) const { return nullptr; }  // where he stands in it
    virtual SceneObject* CheckPoint(int stage) const = 0;                   // on the way to far departments

    void OnCreated() override;
    void OnStarted() override { Run(Begin()); }
    void OnFrame() override;
    void Describe(Report& report) const override;

protected:
    virtual const char* PoolKey() const = 0;
    virtual int LeastMoney() const { return 0; }  // that must lie about before the first one comes
    virtual bool HasGemOption() const = 0;
    virtual Routine Introduce() { return {}; }
    virtual void OfferOpened() {}
    virtual void OfferClosed(bool isHired) {}

private:
    Routine Begin();
    Routine Grant(float time, bool withCamera);
    void ShowTime() const;

    RunningRoutine nextOne;
};
