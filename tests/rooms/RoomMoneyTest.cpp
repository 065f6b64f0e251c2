#include "../engine/Stage.h"
#include "economy/RoomUpgradePanel.h"
#include "engine/Physics.h"
#include "mechanics/money/MoneyNotes.h"
#include "mechanics/money/OwedMoney.h"
#include "rooms/Room.h"
#include "rooms/RoomMoney.h"
#include "rooms/RoomObject.h"
#include "rooms/SurgeryPoint.h"
#include "services/Pool.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {

struct PaidRoom : Stage {
    PaidRoom() {
        DatabaseController::Open();
        SceneObject& services = Put("Pool");
        services.Hide();
        services.Add<Pool>().AddKind(Put("Money"), 5);
        services.Show();
        SceneObject& object = Put("Room 1");
        room = object.Add<Room>();
        money = object.Add<RoomMoney>();
        money->moneyPoints = {Put("MoneyPoint")};
        patient = Put("Patient");
        Frame();
    }
    Ref<Room> room;
    Ref<RoomMoney> money;
    Ref<SceneObject> patient;
};

}  // namespace

TEST_CASE_FIXTURE(PaidRoom, "one tip falls between two cleanings, and better rooms get better ones") {
    int tips[] = {2, 5, 8};
    for (int level = 0; level < 3; level++) {
        room->roomLevel = level;
        room->tipMoneyReady = true;
        money->ThrowMoneyInRoom(*patient);
        money->ThrowMoneyInRoom(*patient);
        CHECK(money->moneyList.size() == size_t(level));  // still in the air, where nobody can pick it up
        Wait(0.6);
        REQUIRE(money->moneyList.size() == size_t(level) + 1);
        SceneObject& tip = *money->moneyList.back();
        CHECK(NoteValue(tip) == tips[level]);
        CHECK(tip.Layer() == Layer::Money);
        CHECK(tip.Tag() == "Tip");
    }
}

TEST_CASE_FIXTURE(PaidRoom, "tips that nobody picks up keep their worth, but not a note each") {
    constexpr int kTips = 50;
    for (int i = 0; i < kTips; i++) {
        room->tipMoneyReady = true;
        money->ThrowMoneyInRoom(*patient);
        Wait(0.6);
    }
    int worth = 0;
    for (const Ref<SceneObject>& tip : money->moneyList) worth += NoteValue(*tip);
    CHECK(worth == kTips * 2);
    CHECK(money->moneyList.size() == 20);
}

TEST_CASE_FIXTURE(PaidRoom, "every room pays what its card says") {
    for (int kind = Room::BreastRoom; kind < Room::kKindCount; kind++) {
        bool isMedical = kind >= Room::PrimaryCareRoom && kind <= Room::IntensiveCare;
        RoomUpgradePanel::MakePattern(isMedical ? 0 : 1);
        room->roomType = Room::RoomType(kind);
        for (int level = 0; level < 3; level++)
            for (int card = 0; card < 3; card++) {
                room->roomLevel = level, room->roomButtonType = card;
                std::string row =
                    std::string(isMedical ? "0_" : "1_") + std::to_string(kind) + "_" + std::to_string(level);
                CAPTURE(row);
                int says = DatabaseController::GetInt("RoomCards", row, "price" + std::to_string(card));
                CHECK(says > 0);
                CHECK(money->moneyPriceMultiply() == says);
            }
    }
}

TEST_CASE_FIXTURE(PaidRoom, "a tip that somebody took is forgotten, wherever its note lies by then") {
    constexpr int kTips = 20;
    auto leaveTip = [&] {
        room->tipMoneyReady = true;
        money->ThrowMoneyInRoom(*patient);
        Wait(0.6);
    };
    for (int i = 0; i < kTips; i++) leaveTip();
    Ref<SceneObject> taken = money->moneyList[0];
    for (Ref<SceneObject> tip : {taken, money->moneyList[1]}) {
        SettleNote(*tip);
        ReturnNote(*tip);
    }
    bool isTakenAgain = false;
    for (int notes = 1000; notes > 0 && !isTakenAgain; notes--)
        isTakenAgain = TakeNote(10, {9, 0, 9}, {.tag = "Tip"}) == taken;
    REQUIRE(isTakenAgain);

    leaveTip();  // no other tip is laid on the note that lies elsewhere now
    CHECK(NoteValue(*taken) == 10);
    CHECK(money->moneyList.size() == kTips - 1);
    CHECK(money->WorthOfTips() == money->Object().Get<OwedMoney>()->Amount());
}
