#include "content/hospital/MedicalHospital.h"
#include "mechanics/Shop.h"
#include "mechanics/progress/GuideSteps.h"
#include "services/Pool.h"
#include "services/database/DatabaseController.h"

namespace {
struct Teacher : Component {
    bool isDone = false, goesOn = false;

    Routine Teach() {
        StandStill still;
        co_await PointUntil({3, 0, 4}, kOverPad, [this] { return isDone; });
        goesOn = true;
    }
    Routine Remind() {
        co_await PlayerIsFree(0.5);
        goesOn = true;
    }
};
}  // namespace

TEST_CASE("a step gives back its arrow and frees the player, however it ends") {
    for (bool isCutOff : {false, true}) {
        CAPTURE(isCutOff);
        Shop shop;
        SceneObject& pool = Stage::Put("Pool");
        pool.Add<Pool>().AddKind(Stage::Put("Arrow"), 1);
        Stage::Frame();
        int ready = Pool::Instance()->CountOf("Arrow");
        auto& teacher = Stage::Put("Teacher").Add<Teacher>();

        teacher.Run(teacher.Teach());
        Stage::Wait(1);
        CHECK(shop.player.moveBlocked);
        shop.player.MoveBlock(false);  // a panel has closed
        CHECK(shop.player.StandsStill());
        CHECK(Pool::Instance()->CountOf("Arrow") == ready - 1);

        isCutOff ? teacher.Object().Hide() : void(teacher.isDone = true);
        Stage::Wait(1);
        CHECK(teacher.goesOn != isCutOff);
        CHECK_FALSE(shop.player.StandsStill());
        CHECK(Pool::Instance()->CountOf("Arrow") == ready);
    }
}

TEST_CASE("a reminder calls nobody away from work, nor in the moment in which they finish") {
    Shop shop;
    auto& teacher = Stage::Put("Teacher").Add<Teacher>();
    shop.player.PlayerBusy(true);
    teacher.Run(teacher.Remind());
    Stage::Wait(5);
    CHECK_FALSE(teacher.goesOn);
    shop.player.PlayerBusy(false);
    Stage::Wait(0.3);
    CHECK_FALSE(teacher.goesOn);
    Stage::Wait(0.5);
    CHECK(teacher.goesOn);
}

TEST_CASE("what is new is new once") {
    Stage stage;
    CHECK(FirstTime("Lottery"));
    CHECK_FALSE(FirstTime("Lottery"));
    CHECK(FirstTime("PiggyBank"));
}

TEST_CASE("the mark at the desk beats while the player should come, and keeps its size") {
    Stage stage;
    Store().SetInt("GameStoryShowed", 1);
    Quillon::Extensions::Database::DatabaseController::Open();
    World::Get().OpenNow({1, "ThematicHospitalScene", BuildMedicalHospital});
    SceneObject& desk = *World::Get().Find("DeskZone");
    auto size = [&desk] { return desk.Child("Mark")->LocalScale().x; };
    while (size() < 1.05f) Stage::Frame();
    Hospital().Player().PutAt(desk.Position());
    Stage::Wait(10);
    CHECK(size() == 1);
}
