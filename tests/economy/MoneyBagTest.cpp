#include "content/hospital/PoolKinds.h"
#include "content/hospital/Services.h"
#include "content/hospital/panels/FloorOffers.h"
#include "content/hospital/people/People.h"
#include "content/veterinary/PetPatients.h"
#include "content/veterinary/PetServices.h"
#include "economy/LevelUpPanel.h"
#include "economy/MoneyBagManager.h"
#include "economy/UIManager.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "sdk/ScriptedPhone.h"
#include "services/GameTables.h"
#include "services/TestGroupControl.h"
#include "vet/economy/MoneyBagManagerVet.h"

namespace {
// A corridor with a player, and bags that come after a second.
struct Corridor : Stage {
    ScriptedPhone phone;
    MoneyBagManager* bags = nullptr;

    explicit Corridor(int watches = 3) {
        phone.answers["IsAdReady"] = true;
        Store().SetInt("bagopen", 1);
        Store().SetInt("EventsGemOptionActive", 1);
        Store().SetInt("0highMoney", 250);
        OpenTables({"Rewards", "Times"});
        HudView hud = AddServices(0);
        AddPool();
        static constexpr HospitalPlan kBareFloor{};
        HospitalBuilder builder(kBareFloor, hud);
        AddMoneyBags(builder);
        AddPlayer({0, 0, -20}, hud.joystick);
        bags = MoneyBagManager::Instance();
        bags->FirstTime = 1;
        Frame();
        bags->watchesAmount = watches;
        Hospital().Wallet().UpdateGem(10 - Hospital().Wallet().totalGem);
        Wait(2);
    }
    static int Money() { return Hospital().Wallet().totalCurrency; }
    static int Gems() { return Hospital().Wallet().totalGem; }
    static void StandAt(Vector3 place) {
        Hospital().Player().PutAt(place);
        Wait(0.5);
    }
    void Press(bool isVideo) const { bags->BuyMoneyBagDoubleButton(isVideo); }
    static void EndVideo(int result = 0) { ScriptedPhone::EndAdvert("box_mfzs", result); }
};
}  // namespace

TEST_CASE("a bag of money pays once, whatever is tapped and however late a video answers") {
    struct {
        const char* story;
        int watches;
        void (*play)(Corridor&);
        int money, gems, watchesLeft;
    } cases[] = {
        {"for gems, tapped twice", 3, [](Corridor& c) { c.Press(false), c.Press(false); }, 250, 7, 2},
        {"for a video that is reported twice", 3,
         [](Corridor& c) { c.Press(true), c.EndVideo(), c.EndVideo(); }, 250, 10, 2},
        {"the video fails", 3, [](Corridor& c) { c.Press(true), c.EndVideo(1); }, 0, 10, 3},
        {"a tap on the gems while the video comes", 3,
         [](Corridor& c) { c.Press(true), c.Press(false), c.EndVideo(); }, 250, 10, 2},
        {"closed while the video runs", 3,
         [](Corridor& c) { c.Press(true), c.bags->ExitButton(), c.EndVideo(); }, 250, 10, 2},
        {"closed and broken off", 3, [](Corridor& c) { c.Press(true), c.bags->ExitButton(), c.EndVideo(1); },
         0, 10, 3},
        {"too few gems", 3, [](Corridor& c) { Hospital().Wallet().UpdateGem(-8), c.Press(false); }, 0, 2, 3},
        {"no video left: dearer and larger, to the last coin", 0, [](Corridor& c) { c.Press(false); }, 375, 7,
         -1},
        {"the game is paused before the money lies there", 3,
         [](Corridor& c) { c.Press(false), c.Wait(0.4), c.bags->OnPaused(); }, 250, 7, 2},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Corridor corridor(c.watches);
        corridor.StandAt(corridor.bags->spawnList[0]->Position());
        REQUIRE(corridor.bags->offer->IsOpen());
        int before = Corridor::Money();
        c.play(corridor);
        Stage::Wait(5);
        CHECK(Corridor::Money() - before == c.money);
        CHECK(Corridor::Gems() == c.gems);
        CHECK(corridor.bags->watchesAmount == c.watchesLeft);
        CHECK(bool(corridor.bags->moneyBag) == (c.money == 0));
    }
}

TEST_CASE("a bag that was paid for is the player's, in whatever frame the phone ends the game") {
    Corridor corridor;
    corridor.StandAt(corridor.bags->spawnList[0]->Position());
    int before = Corridor::Money();
    corridor.Press(false);
    for (int frame = 0; frame < 300; frame++) {
        CAPTURE(frame);
        Stage::Frame();
        REQUIRE(Store().GetInt("0money") == before + 250);  // all that the next start knows
        REQUIRE(Store().GetInt("gem") == 7);
        REQUIRE(Store().GetInt("MoneyBag_Watches") == 2);
    }
    CHECK(Corridor::Money() == before + 250);
}

TEST_CASE("a new level closes the offer of a bag, and the bag offers itself again") {
    Corridor corridor;
    Vector3 bag = corridor.bags->spawnList[0]->Position();
    corridor.StandAt(bag);
    REQUIRE(corridor.bags->offer->IsOpen());
    UIManager::Instance()->SpawnLevelUpPanel()->Object().Destroy(1);
    Stage::Wait(0.5);
    CHECK_FALSE(corridor.bags->MoneyBagCanvas->IsShown());
    CHECK_FALSE(Hospital().Hud().mainCanvas->IsShown());  // the new level has the screen
    Stage::Wait(1);
    corridor.StandAt(bag + Vector3(5, 0, 0));
    corridor.StandAt(bag);
    CHECK(corridor.bags->MoneyBagCanvas->IsShown());
    CHECK(corridor.bags->offer->IsOpen());
}

TEST_CASE("a bag waits for the player, and then comes after them") {
    Corridor corridor;
    SceneObject& far = Stage::Put("0");
    far.SetPosition({0, 0, -20});
    far.Hide();
    corridor.bags->spawnList.push_back(far);
    Ref<SceneObject> first = corridor.bags->oldPoint;
    corridor.StandAt(first->Position() + Vector3(0, 0, 2.5f));
    far.Show();
    Stage::Wait(40);
    CHECK(corridor.bags->oldPoint == first);  // somebody is near
    corridor.StandAt({0, 0, -17});
    Stage::Wait(4);
    CHECK(corridor.bags->oldPoint == &far);
    CHECK(corridor.bags->moneyBag->Position().z == doctest::Approx(-20));
}

TEST_CASE("videos for bags are counted by the day") {
    constexpr int64_t kNow = 1'773'583'200;  // 03/15/2026 14:00:00
    struct {
        const char* story;
        const char* end;
        int stored, watches;
    } cases[] = {
        {"first start", "", 0, 3},
        {"the same day", "03/15/2026 20:00:00", 1, 1},
        {"used up", "03/15/2026 20:00:00", -2, -2},
        {"the next day", "03/15/2026 13:59:59", 0, 3},
        {"written in another language", "15. März 2026 20 Uhr", 0, 3},
        {"a clock that was set back", "05/01/2026 20:00:00", 0, 3},
        {"more than there are", "03/15/2026 20:00:00", 99, 3},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Corridor corridor;
        WallClock::SetZone(0);
        WallClock::Set(kNow);
        Store().SetText("MoneyBag_WatchesRefreshData", c.end);
        Store().SetInt("MoneyBag_Watches", c.stored);
        corridor.bags->LoadRvWatches();
        CHECK(corridor.bags->watchesAmount == c.watches);
    }
}

TEST_CASE("a bag looks like what it holds") {
    struct {
        int highest, look;
    } cases[] = {{450, 0}, {500, 1}, {1250, 1}, {1300, 2}};
    Corridor corridor;
    for (auto& c : cases) {
        CAPTURE(c.highest);
        Store().SetInt("0highMoney", c.highest);
        corridor.bags->BagUpdate();
        CHECK(corridor.bags->selectBag == c.look);
    }
}

TEST_CASE("the pets' hospital gives a beginner the first bag, where that is tested") {
    struct {
        const char* story;
        bool isTested, hadOne;
        int level;
        bool isGift;
    } cases[] = {{"not tested", false, false, 0, false},
                 {"the first one", true, false, 2, true},
                 {"the second one", true, true, 0, false},
                 {"no beginner", true, false, 3, false}};
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        ScriptedPhone phone;
        OpenTables({"Rewards", "Times"});
        HudView hud = AddPetServices(kVeterinaryHospital);
        AddPetPool();
        static constexpr HospitalPlan kBareFloor{};
        HospitalBuilder builder(kBareFloor, hud);
        auto& bags = Stage::Put("Bags").Add<MoneyBagManagerVet>();
        AddMoneyBags(builder, bags, {{0, {0, 0, 3}}});
        AddPlayer({0, 0, 0}, hud.joystick);
        Stage::Put("Test groups").Add<TestGroupControl>();
        Stage::Frame();
        TestGroupControl::Instance()->firstMoneyBagFree = c.isTested;
        if (c.hadOne) Store().SetInt("FirstMoneyBag", 1);
        Hospital().Progress().currentLevel = c.level;
        bags.OpenPanel();
        CHECK(bags.face->free.Object().IsShown() == c.isGift);
        CHECK(bags.face->video.Object().IsShown() != c.isGift);
        if (!c.isGift) continue;
        bags.BuyMoneyBagSingleButton(false);
        CHECK(Store().Has("FirstMoneyBag"));
    }
}
