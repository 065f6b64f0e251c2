// Hands over what the player has just bought.
#pragma once
#include <deque>
#include <functional>
#include <string>

#include "engine/SceneObject.h"

class HelperBase;

// Everything is credited already; the pop-up tells it, and taking it lets it fly to its counter. What comes
// together is told one after the other.
class InAppPurchaseInfo final : public Component, public Single<InAppPurchaseInfo> {
public:
    enum Type { StarterPack, Gems, Money, PremiumHelper, TripleReward, Weapons, SpecialPack };

    void ShowStarterPackInfo(bool restore) { Show({StarterPack, {}, restore}); }
    void ShowGemBuyInfo(int gemCount) { Show({Gems, std::to_string(gemCount)}); }
    void ShowSpecialInfo() { Show({SpecialPack}); }
    void ShowMoneyBuyInfo(std::string moneyCount) { Show({Money, std::move(moneyCount)}); }
    void ShowWeaponBuyInfo(std::string weaponCount) { Show({Weapons, std::move(weaponCount)}); }
    void ShowPremiumHelperInfo() { Show({PremiumHelper}); }
    void ShowX3Info() { Show({TripleReward}); }

    // ---- From the scene
    Ref<SceneObject> panel;
    std::function<void(Type type, const std::string& count)> dress;

    void OnCreated() override { BecomeInstance(); }

private:
    struct News {
        Type type;
        std::string count{};
        bool isRestored = false;
    };
    void Show(News news);
    Routine TellNews();
    void SendFeedback(const News& taken);
    Routine PresentPremiumHelper(Ref<HelperBase> helper);

    std::deque<News> waiting;  // the first is being told
};
