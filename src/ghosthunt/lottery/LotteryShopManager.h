// The heart shop. Most things can be bought a few times a week, the two characters once and for all.
#pragma once
#include <array>

#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "ghosthunt/lottery/RewardFeatures.h"

class TipManagerBase;

// One thing in the shop.
struct LotteryShopButton {
    RewardFeatures reward;
    int index = 0;  // its place, under which is stored how many are left
    int price = 0;  // in hearts
    int count = 0;  // left
    bool infinity = false;
    Ref<SceneObject> rewardTransform;  // its prize flies off here

    bool IsSoldOut() const { return count <= 0 && !infinity; }
};

class LotteryShopManager final : public Component, public Single<LotteryShopManager> {
public:
    static constexpr int kItems = 7;

    std::array<LotteryShopButton, kItems> buttons;
    Ref<TipManagerBase> tips;
    Event<> OnChanged;  // what there is, what it costs, or how much of it the player can pay
    Event<const RewardFeatures&> OnBought;
    Event<> OnTooFewHearts;

    void OpenPanel();  // prices and amounts are those of now
    void ButtonVoid(int index);
    bool CanPay(const LotteryShopButton& item) const;
    void Hack() const;

    void OnCreated() override;
    void Describe(Report& report) const override;

private:
    void Read(LotteryShopButton& item) const;
    void Pay(LotteryShopButton& item) const;
    bool HasRoom(const RewardFeatures& bought) const;
};
