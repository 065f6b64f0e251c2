// A hospital with nothing but a player, a purse and pads.
#pragma once
#include <signal.h>
#include <unistd.h>

#include "Stage.h"
#include "core/SaveSystem.h"
#include "engine/Physics.h"
#include "engine/ProfileFolder.h"
#include "engine/Store.h"
#include "mechanics/money/GemOffer.h"
#include "mechanics/money/PayStation.h"
#include "mechanics/money/PaymentPoint.h"
#include "mechanics/money/PaymentVFX.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/screen/CameraDirector.h"
#include "mechanics/screen/HudBase.h"

struct Walker : PlayerBase {
    int LastWalkLevel() const override { return 7; }
    void OnFrame() override {}  // stands where the test puts it
};

struct TestOffer : GemOffer {
    bool HasGemLayout() const override { return true; }
};

// Dies, when it is told to, in the middle of a payment: the purse is lighter and the pad doesn't know yet.
struct FragileHud : HudBase {
    static inline bool isDeadly = false;
    void ShowBalance(Currency currency) override {
        if (isDeadly && currency == Currency::Money) kill(getpid(), SIGKILL);
    }
};

struct TestPad : PayStation {
    PaySettings settings;
    Ref<PaymentPoint> point;
    int bought = 0;
    bool wasForMoney = false;

    PointFace Face() const override { return {}; }
    const PaySettings& Settings() const override { return settings; }
    std::string Source() const override { return "Test"; }
    void LoadDatabaseProperties(const std::string&, const std::string&) override {}

protected:
    std::string SaveId() const override { return Object().Name(); }
    PaymentPoint& Point() const override { return *point; }
    void Complete(bool fromMoney) override { owned = true, bought++, wasForMoney = fromMoney; }
};

struct Shop : Stage {
    WalletBase& purse;
    Walker& player;

    // With a profile the game begins where the last one has ended.
    explicit Shop(const std::string& profile = {}) : purse(Services(profile)), player(MakePlayer()) {
        Put("Stream").Add<PaymentVFX>();
    }

    static WalletBase& Services(const std::string& profile) {
        if (!profile.empty()) ReplaceStore(OpenProfile(profile).store);
        SceneObject& services = Put("Services");
        services.Add<SaveSystem>();
        services.Add<FragileHud>();
        services.Add<ProgressBase>();
        services.Add<CameraDirector>();
        return services.Add<WalletBase>();
    }
    static Walker& MakePlayer() {
        SceneObject& object = Put("Player");
        object.SetLayer(Layer::Player);
        Collider::AddBox(object, {0.5f, 1, 0.5f}).isBody = true;
        object.SetPosition({20, 0, 0});
        return object.Add<Walker>();
    }
    static TestPad& AddPad(const char* name, int price, Vector3 place = {}) {
        SceneObject& object = Put(name);
        object.SetPosition(place);
        SceneObject& face = Put("PaymentPoint", &object);
        Collider::AddBox(face, {1.5f, 1, 1.5f});
        auto& pad = object.Add<TestPad>();
        pad.point = face.Add<PaymentPoint>();
        pad.totalPrice = price;
        pad.SetTexts();
        return pad;
    }
    void StandAt(Vector3 place) { player.Object().SetPosition(place); }
    // Frames in which money moved, from now to the purchase.
    int TicksToBuy(TestPad& pad) {
        StandAt(pad.Object().Position());
        int ticks = 0;
        for (int frame = 0; frame < 1000 && !pad.owned; frame++) {
            int before = pad.PayedMoney;
            Frame();
            ticks += pad.PayedMoney != before;
        }
        return ticks;
    }
};
