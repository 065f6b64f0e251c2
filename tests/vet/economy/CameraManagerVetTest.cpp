#include "engine/drawing/CameraBrain.h"
#include "engine/drawing/VirtualCamera.h"
#include "mechanics/Shop.h"
#include "vet/economy/CameraManagerVet.h"

namespace {
struct Clinic : Shop {
    CameraManagerVet& camera;
    SceneObject &first, &second;

    Clinic() : camera(MakeCamera()), first(Put("First")), second(Put("Second")) {
        second.SetPosition({9, 0, 0});
    }
    static CameraManagerVet& MakeCamera() {
        SceneObject& rig = Put("Cameras");
        rig.Add<CameraBrain>();
        auto& camera = rig.Add<CameraManagerVet>();
        for (int type : {0, 1}) camera.cameras[type] = Put("Camera", &rig).Add<VirtualCamera>();
        camera.cameras[1]->SetOn(false);
        return camera;
    }
    bool IsOut() const { return camera.cameras[CameraDirector::TutorialCamera]->IsOn(); }
};
}  // namespace

TEST_CASE("the first goal of a level pops up before the camera, once") {
    Clinic clinic;
    std::vector<Ref<SceneObject>> goals = {clinic.first, clinic.second};
    SceneObject& floor = Stage::Put("Floor");
    clinic.first.SetParent(&floor);
    SceneObject& mark = Stage::Put(CameraManagerVet::MarkOf(clinic.first).c_str(), &floor);
    mark.Hide();
    for (bool isFirstTime : {true, false}) {
        CAPTURE(isFirstTime);
        clinic.camera.ShowNewGoals(goals);
        Stage::Wait(0.5);
        CHECK(clinic.first.IsShown() != isFirstTime);
        CHECK(mark.IsShown() == isFirstTime);
        CHECK(clinic.second.IsShown());
        Stage::Wait(1);
        CHECK(clinic.first.IsShown());
        CHECK_FALSE(mark.IsShown());
        Stage::Wait(6);
        CHECK(clinic.camera.IsFree());
        CHECK_FALSE(clinic.player.moveBlocked);
    }
}

TEST_CASE("after the goals the camera flies on to what is new, and returns only then") {
    for (bool isSomethingNew : {true, false}) {
        CAPTURE(isSomethingNew);
        Clinic clinic;
        clinic.camera.ShowNewGoals({clinic.first});
        if (isSomethingNew) clinic.camera.ShowNewUnlocks({.stops = {{.unlockObject = clinic.second}}});
        Stage::Wait(3.5);
        CHECK(clinic.IsOut() == isSomethingNew);
        CHECK(clinic.player.moveBlocked == isSomethingNew);
        Stage::Wait(5);
        CHECK_FALSE(clinic.IsOut());
        CHECK(clinic.camera.IsFree());
        CHECK_FALSE(clinic.player.moveBlocked);
    }
}

TEST_CASE("what a purchase has opened hides only when the camera comes, unless it was bought meanwhile") {
    Clinic clinic;
    clinic.camera.ShowPoint({.target = clinic.second});
    clinic.camera.ShowNewUnlocks(
        {.stops = {{.unlockObject = clinic.first}, {.unlockObject = clinic.second}}, .hidesLate = true});
    Stage::Wait(1);
    CHECK(clinic.first.IsShown());
    clinic.second.SetTag("closed");
    Stage::Wait(2);
    CHECK_FALSE(clinic.first.IsShown());
    CHECK(clinic.second.IsShown());
    Stage::Wait(1.5);
    CHECK(clinic.first.IsShown());
}

TEST_CASE("a trip holds the camera during a level-up, but leaves the player alone until it ends") {
    Clinic clinic;
    Hospital().Progress().LevelUpPanelFinished = false;
    clinic.camera.ShowPoint({.target = clinic.second});
    Stage::Wait(1);
    CHECK(clinic.camera.cameraBusy);
    CHECK_FALSE(clinic.player.moveBlocked);
    CHECK_FALSE(clinic.IsOut());
    Hospital().Progress().LevelUpPanelFinished = true;
    Stage::Wait(0.5);
    CHECK(clinic.player.moveBlocked);
    CHECK(clinic.IsOut());
}
