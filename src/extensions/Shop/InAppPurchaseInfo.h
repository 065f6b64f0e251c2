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

    void ShowStarterPackInfo(bool restore) { Show({.type = StarterPack, .isRestored = restore}); }
    // `pack`: of those on sale, the smallest is 0.
    void ShowGemBuyInfo(int gemCount, int pack) { Show({Gems, std::to_string(gemCount), pack}); }
    void ShowSpecialInfo() { Show({SpecialPack}); }
    void ShowMoneyBuyInfo(std::string moneyCount, int pack) { Show({Money, std::move(moneyCount), pack}); }
    void ShowWeaponBuyInfo(std::string weaponCount) { Show({Weapons, std::move(weaponCount)}); }
    void ShowPremiumHelperInfo() { Show({PremiumHelper}); }
    void ShowX3Info() { Show({TripleReward}); }
    void Take() { isTaken = true; }

    // ---- From the scene
    Ref<SceneObject> panel;
    std::function<void(Type type, const std::string& count, int pack)> dress;

    void OnCreated() override { BecomeInstance(); }

private:
    struct News {
        Type type;
        std::string count{};
        int pack = 0;
        bool isRestored = false;
    };
    void Show(News news);
    Routine TellNews();
    void SendFeedback(const News& taken);
    Routine PresentPremiumHelper(Ref<HelperBase> helper);

    std::deque<News> waiting;  // the first is being told
    bool isTaken = false;
};
