// What the player sees of the ghost hunt's event on the screen: the lottery's window with its pages, the two
// pop-ups that announce things, and the prizes that are shown on the floor of the hospital.
#pragma once
#include <string>

#include "engine/Component.h"
#include "engine/SceneObject.h"

// A window or a pop-up waits for a free screen. Then the player stands still, the HUD makes way and the
// camera is taken until it is closed.
class LotteryScreens : public Component {
public:
    bool openPanel = false;          // the window is open
    bool openPopUpPanel = false;     // a pop-up is open, or has got the screen and is about to
    bool handTutorialAfter = false;  // the HUD's button opens the window
    bool firstOpenBoolean = true;    // it hasn't been open in this scene

    // ---- The window
    void OpenPanel();      // by the HUD's button; nothing happens while the screen is taken
    void OpenPanelVoid();  // at once
    void ClosePanel();     // once the first lottery lesson is over
    void OpenInfoPanel();
    void CloseInfoPanel();
    // A hand leads through the window and its shop. Ends when the player has followed it.
    Routine LotteryTutorial();

    // ---- Pop-ups, one at a time
    void HuntingPopUpButton();
    Routine OpenHuntingSetPopUp(float delay, bool withButton);
    void ClosePanelHuntingSetPopUp();
    Routine OpenHauntedHospitalPopUp();
    void ClosePanelHauntedHospitalPopUp();  // and the first ghost is shown

    // ---- Prizes that are seen on the floor. `fastForward`: the player has left the window, so it stays
    // closed.
    int BoosterCount = 0;  // seconds on a ride that were won and not yet granted
    bool BoosterRewardComplete = true, TipHelperRewardComplete = true;  // none is being shown
    bool TipHelperAndBoosterRewardComplete = true;
    Routine BoosterReward(int count, Ref<SceneObject> rewardImage, bool shopPanel, bool fastForward);
    Routine TipHelperReward(Ref<SceneObject> rewardImage, bool shopPanel, bool fastForward);
    Routine TipHelperAndBoosterReward(bool fastForward);

    // ---- Badges
    void SetButtonsSufficient();   // the hearts are enough for something in the shop
    void Notification(bool open);  // on the HUD's button; stays while one of the tabs has one

    // ---- Texts
    static std::string ConvertToKFormat(int number);        // 1500: "1.5K"
    static std::string ConvertToMinutes(int totalSeconds);  // 150: "2m"

    // ---- From the scene
    Ref<SceneObject> BG, LotteryParent, LotteryPanel, LotteryShop, InfoPanel;
    Ref<SceneObject> NotificationObject, lotteryNotification, shopNotification;
    Ref<SceneObject> heartDestinationObject, ticketDestinationObject;  // counters of the window
    Ref<SceneObject> HauntedHospitalPopUp, HuntingSetPopUp;
    Ref<SceneObject> tipHelper;  // the camera goes there
    int downPrice = 0;           // hearts for the cheapest thing once a ride was bought
};
