#include "../engine/Stage.h"
#include "engine/Animator.h"
#include "engine/Physics.h"
#include "engine/drawing/FillSprite.h"
#include "features/CharacterManager.h"
#include "floor/PlayerMovement.h"
#include "rooms/Room.h"
#include "rooms/RoomObject.h"
#include "rooms/SurgeryPoint.h"
#include "staff/HelperManager.h"

namespace {

struct DirtyRoom : Stage {
    DirtyRoom() {
        Put("Characters").Add<CharacterManager>().currentCharacterTreatmentSpeed = kWholeWork;
        staff = Put("Staff").Add<HelperManager>();
        room = Put("Room 1").Add<Room>();
        player = Put("Player");
        player->SetLayer(Layer::Work);
        player->SetPosition(kAway);
        player->Add<PlayerMovement>().SetOn(false);  // walks nowhere by itself
        Collider::AddSphere(*player, 0.3f).isBody = true;
        bin = AddObject({0, 0, 0});
        room->currentRoom.roomObjects = {bin};
        Wait(0.1);
    }

    RoomObject& AddObject(Vector3 place) {
        SceneObject& object = Put("Bin", &room->Object());
        object.SetLocalPosition(place);
        SceneObject& dirt = Put("Pee", &object);
        auto& result = object.Add<RoomObject>();
        result.skinRenderer = dirt.Add<ModelView>(Model().Box({}, {1, 1, 1}, {}));
        result.cleanCollider = Collider::AddSphere(Put("Zone", &object), 0.5f);
        return result;
    }
    void Stand(Vector3 place, double seconds) {
        player->SetPosition(place);
        Wait(seconds);
    }
    bool IsJob(const RoomObject& object) const {
        return std::find(staff->jobs.begin(), staff->jobs.end(), &object) != staff->jobs.end();
    }

    static constexpr float kWholeWork = 3;
    static constexpr Vector3 kHere{0}, kAway{20, 0, 20};
    Ref<Room> room;
    Ref<RoomObject> bin;
    Ref<SceneObject> player;
    Ref<HelperManager> staff;
};

}  // namespace

TEST_CASE_FIXTURE(DirtyRoom, "who walks off while cleaning goes on later where it was left") {
    bin->ObjectUsed();
    Wait(1);
    CHECK(IsJob(*bin));
    Stand(kHere, 1);
    Stand(kAway, 0.1);
    float half = bin->work.progress;
    CHECK(half > 0.3f);
    Wait(5);
    CHECK(bin->work.progress == half);
    Stand(kHere, kWholeWork * (1 - half) - 0.2);
    CHECK_FALSE(bin->cleaned);
    Wait(0.4);
    CHECK(bin->cleaned);
    CHECK_FALSE(IsJob(*bin));
}

TEST_CASE_FIXTURE(DirtyRoom, "who stands there when it gets dirty needn't step out and in again") {
    Stand(kHere, 1);
    bin->ObjectUsed();
    Wait(kWholeWork + 1);
    CHECK(bin->cleaned);
}

TEST_CASE_FIXTURE(DirtyRoom, "what gets dirty late waits until the player steps up to it") {
    bin->canDelay = true, bin->delayValue = 0.8f;
    Stand(kHere, 1);
    bin->ObjectUsed();
    Wait(kWholeWork + 2);
    CHECK(bin->work.progress == 0);
    Stand(kAway, 0.1);
    Stand(kHere, kWholeWork + 1);
    CHECK(bin->cleaned);
}

TEST_CASE_FIXTURE(DirtyRoom, "who leaves while the dirt comes up isn't taken for somebody who cleans") {
    Stand(kHere, 1);
    bin->ObjectUsed();
    Stand(kAway, 1);
    CHECK_FALSE(bin->playerIn);
    CHECK_FALSE(bin->cleaned);
}

TEST_CASE_FIXTURE(DirtyRoom, "a nurse cleans, and what was just cleaned stays clean for a second") {
    bin->ObjectUsed();
    struct Nurse : Component {};
    Put("Nurse").Add<Nurse>().Run(bin->HelpeCleaning(false));
    Wait(1.9);
    CHECK_FALSE(bin->cleaned);
    Wait(0.2);
    CHECK(bin->cleaned);
    bin->ObjectUsed();
    CHECK(bin->cleaned);
    Wait(1);
    bin->ObjectUsed();
    CHECK_FALSE(bin->cleaned);
}

TEST_CASE_FIXTURE(DirtyRoom, "a puddle goes with the thing it belongs to, never alone") {
    RoomObject& puddle = AddObject({10, 0, 0});
    puddle.extra = true;
    bin->extraClear = {puddle};
    bin->ObjectUsed();
    puddle.ObjectUsed();
    CHECK_FALSE(IsJob(puddle));
    Stand({10, 0, 0}, kWholeWork + 1);
    CHECK_FALSE(puddle.cleaned);
    Stand(kHere, kWholeWork + 1);
    CHECK(bin->cleaned);
    CHECK(puddle.cleaned);
}

TEST_CASE_FIXTURE(DirtyRoom, "a plain ring is there as long as there is something to clean") {
    SceneObject& holder = Put("Holder", &bin->Object());
    bin->fillImage = Put("Ring", &holder).Add<FillSprite>();
    bin->ObjectUsed();
    CHECK(holder.IsShown());
    Stand(kHere, kWholeWork + 1);
    CHECK(bin->cleaned);
    CHECK_FALSE(holder.IsShown());
}

TEST_CASE_FIXTURE(DirtyRoom, "who cleans puts the mop away when somebody rich takes the room") {
    auto& cleaner = *player->Get<PlayerMovement>();
    cleaner.animator = Put("Body").Add<Animator>();
    bin->ObjectUsed();
    Stand(kHere, 1.5);
    CHECK(cleaner.animator->Flag("clean"));
    CHECK(cleaner.playerBusy);
    room->RemovePatientAndCleanVIP();
    CHECK(bin->cleaned);
    CHECK_FALSE(cleaner.animator->Flag("clean"));
    CHECK_FALSE(cleaner.playerBusy);
}
