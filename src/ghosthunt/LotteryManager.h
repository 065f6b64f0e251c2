// The ghost hunt is an event that lasts a week: from the day after the closed day until the next one.
#pragma once
#include "ghosthunt/lottery/LotteryScreens.h"

// Opens the event, keeps it going and closes it, in whichever hospital runs. What was won and collected for
// it belongs to its week: closing wipes that, once, and never takes anything of the next week. Characters
// that were won stay.
class LotteryManager final : public LotteryScreens, public Single<LotteryManager> {
public:
    enum Mode { NotYet, Running, Closed, FirstStart };
    // The weekly timer says which. Any other number does nothing.
    void StarterLottery(int mode);

    static int GetLotteryEventID();  // of the week that runs; the first is 1

    // ---- From the scene
    Ref<SceneObject> fillWeapon;            // the HUD's gauge of ammunition material
    Ref<SceneObject> gunDestinationObject;  // the HUD's counter of ammunition
    Ref<SceneObject> huntingSetPopUpButton, huntingSetMarket;
    Ref<SceneObject> FrankieDoctor, DrPriceDoctor, HuntBuster;  // buttons of the event's characters

    void OnCreated() override { BecomeInstance(); }
    void OnStarted() override;
};
