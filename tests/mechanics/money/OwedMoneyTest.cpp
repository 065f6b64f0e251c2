#include "content/hospital/PoolKinds.h"
#include "content/hospital/Services.h"
#include "content/hospital/pads/MoneyPile.h"
#include "economy/MoneyCollector.h"
#include "engine/Physics.h"
#include "engine/Stage.h"
#include "engine/drawing/Particles.h"
#include "mechanics/money/MoneyStorage.h"
#include "mechanics/money/OwedMoney.h"
#include "mechanics/money/Storage.h"
#include "mechanics/money/WalletBase.h"
#include "rooms/Room.h"
#include "rooms/RoomMoney.h"
#include "rooms/RoomObject.h"
#include "rooms/SurgeryPoint.h"
#include "services/GameTables.h"

namespace {
// A pile and a room with tips, and a player who isn't there yet. Built again, it is the game's next start.
struct Ward {
    Ward() {
        World::Get().Restart();
        OpenTables({"Rewards"});
        AddServices(0);
        AddPool();
        pile = AddMoneyPile(Stage::Put("Hall"), "Money", {0, 0, 0}, {.stacksInRow = 2, .rows = 1});
        SceneObject& object = Stage::Put("Room 1");
        object.Add<Room>();
        room = object.Add<RoomMoney>();
        room->moneyPoints = {Stage::Put("MoneyPoint")};
        Stage::Frame();
    }
    void BringPlayer() const {
        SceneObject& player = Stage::Put("Player");
        player.SetLayer(Layer::Player);
        Collider::AddBox(player, Vector3(1)).isBody = true;
        SceneObject& reach = Stage::Put("Collector", &player);
        reach.SetLayer(Layer::Pickup);
        Collider::AddCapsule(reach, 3, 2).isBody = true;
        reach.Add<MoneyCollector>().moneyPickUpParticles = Stage::Put("Glitter").Add<Particles>("glitter");
    }
    int Lying() const {
        int worth = 0;
        auto add = [&](const auto& notes) {
            for (const Ref<SceneObject>& note : notes) worth += LiesThere(note) ? NoteValue(*note) : 0;
        };
        add(pile->storedObjects), add(room->moneyList);
        return worth;
    }
    // The player's money in the profile, if the game is killed now.
    static int Kept() {
        return Store().GetInt("0money") + Store().GetInt("0OwedHallMoney") + Store().GetInt("0OwedRoom 1");
    }
    Ref<Storage> pile;
    Ref<RoomMoney> room;
};
}  // namespace

TEST_CASE("money on the floor lies there again at the next start, and is paid once whenever the game ends") {
    Stage stage;
    constexpr int kPile = 245, kTip = 2;
    int before = 0;
    {
        Ward ward;
        before = Ward::Kept();
        ward.pile->Object().Get<MoneyStorage>()->Owe(kPile - 10);
        PayIntoPile(*ward.pile, 10, {1, 0, 1});
        ward.room->room->tipMoneyReady = true;
        ward.room->ThrowMoneyInRoom(ward.pile->Object());
        CHECK(Ward::Kept() == before + kPile + kTip);  // the tip is still in the air
    }
    for (int start = 0; start < 40; start++) {
        CAPTURE(start);
        Ward ward;
        if (start == 0) CHECK(ward.Lying() == 10 * ward.pile->maxCapacity + kTip);
        ward.BringPlayer();
        // Each time the game is killed, or another scene opened, a little later.
        for (int frame = 0; frame < start * 3; frame++) {
            Stage::Frame();
            REQUIRE(Ward::Kept() == before + kPile + kTip);
        }
        if (start % 2 == 0) continue;
        World::Get().OpenNow({1, "Another scene", [] {}});
        Stage::Frame();
        REQUIRE(Ward::Kept() == before + kPile + kTip);
    }
    CHECK(Store().GetInt("0money") == before + kPile + kTip);
    CHECK(Ward().Lying() == 0);
}

TEST_CASE("money lies there again in notes of the same worth") {
    Stage stage;
    for (bool isFirstStart : {true, false}) {
        World::Get().Restart();
        AddServices(0);
        AddPool();
        Storage& pile = AddMoneyPile(Stage::Put("Parlour"), "Money", {0, 0, 0}, {.note = 30});
        Stage::Frame();
        if (isFirstStart)
            for (int i = 0; i < 3; i++) PayIntoPile(pile, 30, {});
        REQUIRE(pile.Count() == 3);
        CHECK(pile.Top()->Name() == "30");
    }
}
