// The two tabs of the lottery's window. A badge calls the player to the one where something can be done, and
// to the button that opens the window.
#pragma once
#include <functional>

#include "engine/SceneObject.h"

class LotteryRewardSystem;
class LotteryShopManager;

class LotteryButtons final : public Component {
public:
    enum class Page { Wheel, Shop, Info };

    // ---- From the scene
    std::function<void(Page page)> showPage;
    Ref<LotteryRewardSystem> lotteryRewardSystem;
    Ref<LotteryShopManager> LotteryShopManager_;
    Ref<SceneObject> lotteryNotification, shopNotification, NotificationObject;  // the last one: on the HUD

    // ---- Pages
    bool lottery = true;  // the last tab was the wheel's
    void OpenLottery(bool withButton);
    void OpenShop();  // a wheel that turns hurries to its end first
    void OpenLast() { showPage(lottery ? Page::Wheel : Page::Shop); }

    // ---- Badges
    void LotteryNotification(bool active);
    void ShopNotification(bool active);
    void LotteryNotifActive();  // there are tickets

    void OnCreated() override;
    void Describe(Report& report) const override;

private:
    Routine TurnToShop();
    void ShowBadges() const;

    bool callsToWheel = false, callsToShop = false;
};
