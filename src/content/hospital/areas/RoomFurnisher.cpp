#include "content/hospital/areas/RoomFurnisher.h"

#include "content/furniture/Items.h"
#include "content/furniture/Tools.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/TaskBubble.h"
#include "engine/Animator.h"
#include "engine/Physics.h"
#include "engine/Tween.h"
#include "engine/drawing/ModelView.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/rooms/RoomMoneyBase.h"
#include "mechanics/rooms/RoomObjectBase.h"
#include "rooms/props/EasyScale.h"

namespace {
SoundEffects CleaningSound(const std::string& name) {
    if (name.find("Basket") != std::string::npos || name.find("Towel") != std::string::npos)
        return SoundEffects::Bed;
    if (name.find("Tray") != std::string::npos || name.find("Cart") != std::string::npos)
        return SoundEffects::SurgeryEquipment;
    return SoundEffects::Mopping;
}
}  // namespace

ModelView& AddDirt(SceneObject& thing, Model dirt) {
    Model none;
    none.Add(dirt, glm::scale(Matrix4(1), Vector3(0.001f)));
    auto& view = SceneObject::Make("Pee", &thing).Add<ModelView>(std::move(none));
    view.AddBlendShape(std::move(dirt));
    view.SetOn(false);
    return view;
}

namespace {
// Draws itself to when its animator says "close".
class BedCurtain final : public Component {
public:
    void OnCreated() override {
        auto& view = *Object().Get<ModelView>();
        view.SetBlendShape(0, 100);
        Object().Get<Animator>()->clipEntered.Add(this, [this, &view](const std::string& clip) {
            TweenValue(*this, view.BlendShape(0), clip == "Open" ? 100 : 0, 0.5,
                       [&view](float now) { view.SetBlendShape(0, now); });
        });
    }
};
}  // namespace

void DrawDuringTreatment(SceneObject& curtain, RoomLevelBase& level) {
    constexpr const char* kController = "Curtain";
    if (!AnimatorController::Find(kController))
        AnimatorController::Add({.name = kController,
                                 .clips = {{"Open"}, {"Closed"}},
                                 .rules = {{"close", 1, "Closed"}, {"close", 0, "Open"}}});
    Animator& animator = curtain.Add<Animator>();
    animator.SetController(kController);
    curtain.Add<BedCurtain>();
    level.curteinAnimators.push_back(animator);
}

namespace {
// The player may walk into the room while the video that pays for it is still on its way. New furniture would
// lock them in between a bed and the wall, so they stand in the door then.
class KeepsPlayerFree final : public Component {
public:
    KeepsPlayerFree(SceneObject& room, Vector3 doorstep) : room(room), doorstep(doorstep) {}

    void OnShown() override {
        if (!Hospital().IsOpen()) return;
        PlayerBase& player = Hospital().Player();
        Vector3 fromMiddle = glm::abs(player.Object().Position() - room->Position());
        if (fromMiddle.x < kRoomSize.x / 2 && fromMiddle.z < kRoomSize.y / 2)
            player.PutAt(room->Position() + doorstep);
    }

private:
    OwnRef<SceneObject> room;
    Vector3 doorstep;  // from its middle
};
}  // namespace

RoomFurnisher::RoomFurnisher(RoomBase& room, const RoomPlan& plan)
    : object(room.Object()), room(room), plan(plan) {
    room.roomType = plan.kind;
    room.rightRoom = plan.door == DoorSide::West;
}

SceneObject& RoomFurnisher::AddPoint(SceneObject& parent, const char* name, Vector3 place, float yaw) const {
    return HospitalBuilder::AddPoint(parent, name, At(place), yaw);
}

Vector3 RoomFurnisher::SignPlace() const {
    return plan.door == DoorSide::South ? Vector3(-1.5f, kLowWall, -2.9f) : Vector3(3.2f, kHighWall, -1.7f);
}

Vector3 RoomFurnisher::DoorPlace() const {
    return plan.door == DoorSide::South ? Vector3(0, 0, -2.9f) : Vector3(3.2f, 0, 0);
}

void RoomFurnisher::AddPlaces(Vector3 arrival, Vector3 bed) {
    room.customerWayPoint = AddPoint(object, "WayPoint", arrival, kFacingSouth);
    room.sleepPoint = AddPoint(object, "SleepPoint", bed, kFacingSouth);
    room.roomUpgradePanelCamTarget = AddPoint(object, "CameraTarget", {0, 0, 0});
}

// Both stand near the door, where they are seen from the corridor.
void RoomFurnisher::AddSigns(Vector3 wetFloor) {
    Model panel;  // "wet floor"
    panel.Box({0, 0, 0}, {0.5f, 0.62f, 0.06f}, kYellow, 0.06f);
    panel.Ball({0, -0.05f, -0.04f}, {0.24f, 0.26f, 0.06f}, kBlue, 0.12f);
    panel.Ball({0, 0.1f, -0.04f}, {0.1f, 0.22f, 0.06f}, kBlue, 0.05f);
    Model board;
    board.Box({0, 0.04f, 0}, {0.56f, 0.08f, 0.4f}, kOrange, 0.04f);
    board.Add(panel, Tilted({0, 0.4f, 0}));
    Model lamp;
    lamp.Cylinder({0, 0.04f, 0}, 0.17f, 0.1f, kWhite, 0.03f);
    lamp.Ball({0, 0.2f, 0}, {0.26f, 0.3f, 0.26f}, kCoral, 0.12f, kLit);

    bool isSouth = plan.door == DoorSide::South;
    room.cleanSign = HospitalBuilder::AddModel(object, "CleanSign", std::move(board), At(wetFloor));
    room.doctorSign = HospitalBuilder::AddModel(
        object, "DoctorSign", std::move(lamp),
        At(isSouth ? Vector3(1.3f, kLowWall, -2.9f) : Vector3(3.2f, kHighWall, -2.5f)));
    room.doctorSign->Add<EasyScale>().ScalePercentage = 25;  // calls for somebody
    room.cleanSign->Hide();
    room.doctorSign->Hide();
}

void RoomFurnisher::AddMoney(Vector3 place) {
    auto* money = object.Get<RoomMoneyBase>();
    for (Vector3 aside : {Vector3(0), Vector3(0.8f, 0, 0)})
        money->moneyPoints.push_back(AddPoint(object, "MoneyPoint", place + aside));
}

RoomFurnisher::Furniture RoomFurnisher::AddSet(std::string name, const Scheme& scheme, Model sign,
                                               bool isPremium, RoomLevelBase& set) {
    constexpr float kInside = 0.75f;  // share of the way from the middle to the door
    SceneObject& root = SceneObject::Make(std::move(name), &object);
    SceneObject& everything = SceneObject::Make("Everything", &root);
    SceneObject& pieces = SceneObject::Make("RoomObjects", &everything);
    RoomShellLook look{
        .door = plan.door, .northHeight = plan.northHeight, .doorWidth = kDoorWidth, .premium = isPremium};
    SceneObject& walls = HospitalBuilder::AddModel(everything, "Walls", RoomShell(scheme, look));
    HospitalBuilder::AddModel(everything, "RoomSign", std::move(sign), At(SignPlace()));
    set.roomLevel = root;
    set.roomWalls = {walls, walls};
    root.Add<KeepsPlayerFree>(object, At(DoorPlace() * kInside));
    root.Hide();
    return {everything, pieces};
}

SceneObject& RoomFurnisher::AddThing(SceneObject& parent, const RoomPiece& piece, Model model) {
    bool isInTheWay = piece.role != PieceRole::Finish && piece.model.Extent().high.y > 0.3f;
    return (isInTheWay ? HospitalBuilder::AddSolid : HospitalBuilder::AddModel)(
        parent, piece.name, std::move(model), piece.position, piece.yaw);
}

Collider& RoomFurnisher::LetGetDirty(RoomObjectBase& thing, RoomPiece& piece) {
    thing.skinRenderer = AddDirt(thing.Object(), std::move(piece.dirt));
    thing.effect = CleaningSound(piece.name);
    thing.fillImage = AddTaskBubble(thing.Object(), thing.work, "broom", 0.72f, 1.35f);
    // Not right in front of it: they would hide from the camera what they clean. Nobody fits between it and
    // the south wall.
    constexpr float kBesideSouthWall = -1.6f;
    float towardsMiddle = piece.position.x > 0 ? -0.55f : 0.55f;
    float depth = piece.position.z < kBesideSouthWall ? 0.6f : -0.7f;
    thing.helperPosition = SceneObject::Make("HelperPosition", &thing.Object(), {towardsMiddle, 0, depth});
    // Nobody reaches it through the wall.
    return Collider::AddSphere(SceneObject::Make("Zone", &thing.Object()), 1.0f, {towardsMiddle, 0.5f, 0});
}

void RoomFurnisher::AddSurgeryTool(SceneObject& parent, const Scheme& scheme) {
    // Shown with its furniture: the room moves the one that is there.
    class Rolling final : public Component {
    public:
        explicit Rolling(RoomBase& room) : room(room) {}
        void OnShown() override {
            room->surgeryTool = Object();
            room->PushSurgeryTool();
        }

    private:
        OwnRef<RoomBase> room;
    };
    // Pushes and pulls are measured from here. They are turned by half a circle where the door is in the
    // west.
    Vector3 start{0.62f, 0, room.rightRoom ? -1.21f : 1.11f};
    SceneObject& way = AddPoint(parent, "SurgeryToolWay", start, room.rightRoom ? 180 : 0);
    SceneObject& tool = SceneObject::Make("SurgeryTool", &way);
    HospitalBuilder::AddModel(tool, "Lamp", ExamLamp(scheme), {}, 90);
    tool.Add<Rolling>(room);
}
