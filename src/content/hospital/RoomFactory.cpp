#include "content/hospital/RoomFactory.h"

#include "content/furniture/Hall.h"
#include "content/furniture/Items.h"
#include "content/furniture/Tools.h"
#include "content/hospital/Doors.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/RoomMachine.h"
#include "content/hospital/RoomProps.h"
#include "content/hospital/SurgeryScreen.h"
#include "content/hospital/TakesPlaceOf.h"
#include "content/hospital/TaskBubble.h"
#include "economy/ObjectBox.h"
#include "mechanics/ObjectMaterialChanger.h"
#include "engine/Physics.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "guidance/SurgeryTutorial.h"
#include "people/Figure.h"
#include "people/Looks.h"
#include "people/StorkFigure.h"
#include "rooms/RoomCamera.h"
#include "rooms/RoomKind.h"
#include "rooms/RoomMoney.h"
#include "rooms/RoomObject.h"
#include "rooms/SurgeryPoint.h"
#include "rooms/props/DoorRigibodyController.h"
#include "rooms/props/DrPriceAnimationEvents.h"
#include "rooms/props/EasyScale.h"
#include "staff/ClinicDoc.h"
#include "stations/MaternityStork.h"

namespace {

constexpr Vector3 kGettingUp{0.9f, 0, -0.6f}, kArrival{0, 0, -1.4f};
constexpr Vector3 kWorkPlaces[] = {{1.3f, 0, 0.6f}, {-1.3f, 0, 0.6f}, {0, 0, 2.1f}};
constexpr Vector3 kWorkPlacesOfTwoBeds[] = {{-2.4f, 0, 0.3f}, {2.4f, 0, 0.3f}};
constexpr float kWideMat = 2.4f, kRollingWay = 1;  // times its width; metres from its middle

// A doctor works at one place after the other until the patient is well; beds side by side have one each.
int WorkPlaceCount(RoomChoice choice) {
    return std::max(BedCount(choice), RoomKind::Of(choice.kind).stations);
}

// New rooms of these kinds have a doctor of their own, who needs no help.
bool HasOwnDoctor(RoomChoice choice) {
    return choice.level == 0 && choice.kind >= Room::BreastRoom && choice.kind <= Room::GenderTransformRoom;
}

SoundEffects CleaningSound(const std::string& name) {
    if (name.find("Basket") != std::string::npos || name.find("Towel") != std::string::npos)
        return SoundEffects::Bed;
    if (name.find("Tray") != std::string::npos || name.find("Cart") != std::string::npos)
        return SoundEffects::SurgeryEquipment;
    return SoundEffects::Mopping;
}

// Everything of one room. Places are those of a room whose door is in the east; `At` mirrors them.
class Furnisher {
public:
    Furnisher(SceneObject& object, const RoomPlan& plan)
        : object(object), room(object.Add<Room>()), plan(plan), isMirrored(plan.door == DoorSide::West) {}

    Room& Furnish(SceneObject* bareWalls);

private:
    Vector3 At(Vector3 place) const { return InRoom(place, isMirrored); }
    SceneObject& AddPoint(SceneObject& parent, const char* name, Vector3 place, float yaw = 0) {
        SceneObject& point = SceneObject::Make(name, &parent, At(place));
        point.SetLocalEuler({0, yaw, 0});
        return point;
    }

    Vector3 SignPlace() const {  // beside the door, to be seen from the corridor
        return plan.door == DoorSide::South ? Vector3(-1.5f, kLowWall, -2.9f)
                                            : Vector3(3.2f, kHighWall, -1.7f);
    }

    void AddPlaces();
    void AddSigns();
    void AddMoney();
    void AddDoors();
    void PaintByCard(SceneObject& thing, int level);
    void AddPlanks(SceneObject& door);
    void AddBuildersThings();
    void AddWallToRepair();
    void AddSurgeryTool();
    void AddSets();
    RoomLevel AddSet(RoomChoice choice);
    static void PackIn(SceneObject& machine);
    void AddPiece(SceneObject& set, SceneObject& furniture, RoomLevel& level, RoomPiece& piece);
    void AddRoomObject(SceneObject& thing, RoomLevel& level, RoomPiece& piece);
    void AddBeds(SceneObject& set, RoomLevel& level, RoomChoice choice);
    void AddWorkPlaces(SceneObject& set, RoomLevel& level, RoomChoice choice);
    void AddStork(SceneObject& set, SurgeryPoint& point);
    void AddOwnDoctor(SceneObject& set, RoomLevel& level);

    SceneObject& object;
    Room& room;
    const RoomPlan& plan;
    bool isMirrored;
};

Room& Furnisher::Furnish(SceneObject* bareWalls) {
    room.roomType = Room::RoomType(plan.kind);
    room.rightRoom = isMirrored;
    room.roomMoney = object.Add<RoomMoney>();
    room.roomCamera = object.Add<RoomCamera>();
    room._surgeryTutorial = object.Add<SurgeryTutorial>();
    if (bareWalls) object.Add<TakesPlaceOf>(std::vector<Ref<SceneObject>>{*bareWalls});
    AddPlaces();
    AddSigns();
    AddMoney();
    AddDoors();
    AddBuildersThings();
    bool isMedical = room.Kind().hospital == kMedicalHospital;
    if (isMedical) AddWallToRepair();  // elsewhere nobody sees the builders at work
    if (room.Kind().hasScreen) AddSurgeryTool();
    AddSets();
    if (!isMedical)
        room.firstBoxes[0]->SetParent(room.roomLevels[size_t(plan.kind)][0].roomLevel->Child(
            "Everything"));  // and they take their boxes along
    room.OnRoomUpgradeFinished.Add(room, [&room = room] { room.Run(room.RoomSpawnAnimation()); });
    return room;
}

void Furnisher::AddSets() {
    auto& sets = room.roomLevels[size_t(plan.kind)];
    sets.push_back(AddSet({plan.kind}));
    // While a room is rebuilt, and in the best level for good, the set before stays shown below the new one:
    // the new one hides what is in it.
    for (int level : {1, 2}) {
        std::vector<Ref<SceneObject>> older;
        for (const RoomLevel& set : sets) older.push_back(set.roomLevel->Child("Everything"));
        for (int option : {0, 1, 2}) {
            sets.push_back(AddSet({plan.kind, level, option}));
            sets.back().roomLevel->Add<TakesPlaceOf>(older);
        }
    }
}

void Furnisher::AddPlaces() {
    room.TipHelperPoint = AddPoint(object, "TipHelperPoint", {2.2f, 0, -1.9f});
    room.sideMissionPatientTransform = AddPoint(object, "MissionPatient", {-1, 0, -1}, kFacingSouth);
    room.sideMissionItemTransform = AddPoint(object, "MissionItem", {0.5f, 0, -1.3f});
    room.customerWayPoint = AddPoint(object, "WayPoint", kArrival, kFacingSouth);
    room.sleepPoint = AddPoint(object, "SleepPoint", kBedPlace, kFacingSouth);
    room.roomUpgradePanelCamTarget = AddPoint(object, "CameraTarget", {0, 0, 0});
}

// Both stand beside the door, where they are seen from the corridor.
void Furnisher::AddSigns() {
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
    room.cleanSign =
        HospitalBuilder::AddModel(object, "CleanSign", std::move(board),
                                  At(isSouth ? Vector3(1.5f, 0, -2.2f) : Vector3(2.3f, 0, -1.3f)));
    room.doctorSign = HospitalBuilder::AddModel(
        object, "DoctorSign", std::move(lamp),
        At(isSouth ? Vector3(1.3f, kLowWall, -2.9f) : Vector3(3.2f, kHighWall, -2.5f)));
    room.doctorSign->Add<EasyScale>().ScalePercentage = 25;  // calls for somebody
    room.cleanSign->Hide();
    room.doctorSign->Hide();
}

void Furnisher::AddMoney() {
    for (Vector3 place : {Vector3{0, 0, -1.4f}, {0.8f, 0, -1.4f}})
        room.roomMoney->moneyPoints.push_back(AddPoint(object, "MoneyPoint", place));
}

void Furnisher::AddDoors() {
    if (room.Kind().isInfectious) return;
    bool isSouth = plan.door == DoorSide::South;
    for (int level = 0; level < 3; level++) {
        SceneObject& door =
            AddPoint(object, "Door", isSouth ? Vector3(0, 0, -2.9f) : Vector3(3.2f, 0, 0), isSouth ? 0 : 90);
        RoomDoor& opener = HangDoor(
            door, kDoorWidth, RoomDoorLeaf(level, kDoorWidth / 2 - 0.02f, RoomScheme({plan.kind}).accent));
        opener.room = room;
        if (level > 0)
            for (SceneObject* leaf : opener.roomTransform->Children()) PaintByCard(*leaf, level);
        if (level == 0) AddPlanks(door);
        door.Hide();
        room.doorList.push_back(door);
    }
}

// The door wears the colour of whatever the player chose for the room.
void Furnisher::PaintByCard(SceneObject& thing, int level) {
    auto& painter = thing.Add<ObjectMaterialChanger>();
    painter.meshRenderer = thing.Get<ModelView>();
    for (int card : {0, 1, 2}) {
        Color color = RoomScheme({plan.kind, level, card}).accent;
        painter.materialLists.push_back({{kDoorPaint, std::make_shared<Material>(color)}});
    }
}

// What is left of the first door when a better one comes.
void Furnisher::AddPlanks(SceneObject& door) {
    auto& wreck = door.Add<DoorRigibodyController>();
    for (float side : {-0.6f, 0.0f, 0.6f}) {
        SceneObject& plank =
            HospitalBuilder::AddModel(object, "Plank", Model().Box({0, 0, 0}, {0.3f, 1.2f, 0.08f}, kWood),
                                      door.LocalPosition() + Vector3(At({0.5f, 0.8f, side})));
        plank.Hide();
        wreck.rigiList.push_back(plank);
    }
}

// Gone when the room has been done up.
void Furnisher::AddBuildersThings() {
    SceneObject& boxes =
        HospitalBuilder::AddModel(object, "Boxes", BuildersBoxes(), At({-2.6f, 0, 0.2f}), 90);
    room.firstBoxes = {boxes};
    room.cleanRenderers = {boxes.Get<ModelView>()};
    SceneObject& burst = AddPoint(object, "Confetti", {0, 1.2f, 0});
    room.roomUpgradeConfetti = burst.Add<Particles>("confetti");
    SceneObject& diploma = HospitalBuilder::AddModel(
        object, "Diploma", Diploma(RoomScheme({plan.kind, 2, 0})), At(kDiplomaPlace), isMirrored ? 90 : -90);
    diploma.Hide();
    room.Panel = diploma;

    // On the room's sign, one for each level.
    for (int level : {1, 2}) {
        SceneObject& star =
            HospitalBuilder::AddModel(object, "LevelStar", RoomSignStar(level), At(SignPlace()));
        star.Hide();
        room.afterCleanObjects.push_back(star);
    }
}

// Bare bricks slide away, and panelling comes. The best rooms have a golden strip above it.
void Furnisher::AddWallToRepair() {
    constexpr float kWidth = 6, kModelPart = 0.01f;  // panelling grows to a hundred times its model
    constexpr Vector3 kNorthWall{0, 0, 2.78f};
    room.scaleDownWall = HospitalBuilder::AddModel(object, "Bricks", BareBricks(1.6f),
                                                   At(kNorthWall + Vector3(-1.4f, 0.08f, 0)));
    Model panelling, strip;
    panelling.Add(Panelling(kWidth), glm::scale(Matrix4(1), {kModelPart, 1, 1}));
    SceneObject& wall = HospitalBuilder::AddModel(object, "Panelling", std::move(panelling), kNorthWall);
    wall.SetLocalScale({0, 1, 1});
    wall.Hide();
    PaintByCard(wall, 1);
    room.scaleUpWall = wall;
    strip.Box({0, 0.71f, 0}, {kWidth, 0.05f, 0.06f}, kGold, 0.02f, {0.4f, 0.3f});
    room.WallTexture = HospitalBuilder::AddModel(object, "GoldenStrip", std::move(strip), kNorthWall);
    room.WallTexture->Hide();
}

// A lamp that rolls from the wall to the table for the time of an operation.
void Furnisher::AddSurgeryTool() {
    // What its pushes and pulls are measured from. They are turned by half a circle where the door is in the
    // west.
    Vector3 start{0.62f, 0, isMirrored ? -1.21f : 1.11f};
    SceneObject& way = AddPoint(object, "SurgeryToolWay", start, isMirrored ? 180 : 0);
    SceneObject& tool = SceneObject::Make("SurgeryTool", &way);
    HospitalBuilder::AddModel(tool, "Lamp", ExamLamp(RoomScheme({plan.kind})), {}, 90);
    room.surgeryTool = tool;
    room.PushSurgeryTool();
}

RoomLevel Furnisher::AddSet(RoomChoice choice) {
    std::string name = "Level" + std::to_string(choice.level) + "Option" + std::to_string(choice.option);
    SceneObject& root = SceneObject::Make(name, &object);
    SceneObject& set = SceneObject::Make("Everything", &root);
    SceneObject& furniture = SceneObject::Make("RoomObjects", &set);
    RoomLevel level;
    level.roomLevel = root;

    RoomSet pieces = FurnishRoom(choice, isMirrored);
    SceneObject& walls = HospitalBuilder::AddModel(set, "Walls",
                                                   RoomShell(pieces.scheme, {.door = plan.door,
                                                                             .northHeight = plan.northHeight,
                                                                             .doorWidth = kDoorWidth,
                                                                             .premium = choice.IsPremium()}));
    level.roomWalls = {walls, walls};
    HospitalBuilder::AddModel(set, "RoomSign", RoomSign(pieces.scheme, RoomEmblem(choice)), At(SignPlace()));
    if (HasOwnDoctor(choice)) AddOwnDoctor(set, level);
    for (RoomPiece& piece : pieces.pieces) AddPiece(set, furniture, level, piece);
    for (auto& machine : level.Machine)
        if (machine && choice.level > 0) PackIn(machine->Object());
    AddBeds(set, level, choice);
    if (!HasOwnDoctor(choice)) AddWorkPlaces(set, level, choice);
    AddRoomProps(set, level, choice);
    root.Hide();
    return level;
}

// The camera leans in for it, and still sees the whole room: there are others to compare it with.
void Furnisher::PackIn(SceneObject& machine) {
    auto& box = machine.Add<ObjectBox>();
    box.cameraPoint = box.cameraParentShow = true;
    box.gap = {0, 9.2f, -6.5f};
}

void Furnisher::AddPiece(SceneObject& set, SceneObject& furniture, RoomLevel& level, RoomPiece& piece) {
    if (piece.name == "Panel") return;  // the diploma belongs to the room
    if (piece.role == PieceRole::Machine)
        return level.Machine.push_back(AddRoomMachine(furniture, room, piece).Get<Animator>());
    SceneObject& parent = piece.role == PieceRole::Finish ? set : furniture;
    bool isInTheWay = piece.role != PieceRole::Finish && piece.model.Extent().high.y > 0.3f;
    Model model;
    bool isWide = piece.role == PieceRole::Bed && room.Kind().hasLongMat;
    model.Add(piece.model, glm::scale(Matrix4(1), {isWide ? kWideMat : 1, 1, 1}));
    SceneObject& thing = (isInTheWay ? HospitalBuilder::AddSolid : HospitalBuilder::AddModel)(
        parent, piece.name, model, piece.position, piece.yaw);
    switch (piece.role) {
        case PieceRole::Bed: {
            Model below = std::move(piece.lying);  // as it is below somebody
            if (below.parts.empty()) below.Add(model, glm::scale(Matrix4(1), {1.03f, 0.86f, 1.03f}));
            auto* bed = thing.Get<ModelView>();
            bed->AddBlendShape(std::move(below));
            level.ExtraSkinnedMeshRenderers.push_back(bed);
            if (level.chairParent) thing.SetParent(level.chairParent.Get());
            break;
        }
        case PieceRole::Object:
            AddRoomObject(thing, level, piece);
            break;
        default:
            break;
    }
}

void Furnisher::AddRoomObject(SceneObject& thing, RoomLevel& level, RoomPiece& piece) {
    SceneObject& dirt = SceneObject::Make("Pee", &thing);
    Model none;
    none.Add(piece.dirt, glm::scale(Matrix4(1), Vector3(0.001f)));
    auto& view = dirt.Add<ModelView>(std::move(none));
    view.AddBlendShape(std::move(piece.dirt));
    view.SetOn(false);

    SceneObject& zone = SceneObject::Make("Zone", &thing);
    auto& object = thing.Add<RoomObject>();
    object.cleanCollider = Collider::AddSphere(zone, 1.0f, {0, 0.5f, 0});
    object.skinRenderer = view;
    object.effect = CleaningSound(piece.name);
    object.fillImage = AddTaskBubble(thing, object.Work(), "broom", 0.72f, 1.35f);
    // Not right in front of it: they would hide from the camera what they clean.
    float towardsMiddle = piece.position.x > 0 ? -0.55f : 0.55f;
    object.helperPosition = SceneObject::Make("HelperPosition", &thing, {towardsMiddle, 0, -0.7f});
    level.roomObjects.push_back(object);
}

void Furnisher::AddBeds(SceneObject& set, RoomLevel& level, RoomChoice choice) {
    for (float x : BedsAside(choice)) {
        Vector3 aside{x, 0, 0};
        level.customerPoints.push_back(AddPoint(set, "CustomerPoint", kArrival + aside, kFacingSouth));
        Vector3 lying = kBedPlace + aside;
        if (room.Kind().hasLongMat) lying.x = kRollingWay;
        level.sleepPoints.push_back(AddPoint(set, "SleepPoint", lying, kFacingSouth));
        Vector3 up = BedCount(choice) == 1 ? kGettingUp : aside + Vector3(0, 0, -0.7f);
        level.endCustomerPoints.push_back(AddPoint(set, "GettingUp", up, kFacingSouth));
    }
}

void Furnisher::AddWorkPlaces(SceneObject& set, RoomLevel& level, RoomChoice choice) {
    for (int place = 0; place < WorkPlaceCount(choice); place++) {
        Vector3 where = BedCount(choice) == 2 ? kWorkPlacesOfTwoBeds[place] : kWorkPlaces[place];
        if (room.Kind().hasLongMat) where = {0, 0, -0.55f};
        SceneObject& object = AddPoint(set, "SurgeryPoint", where);
        auto& point = object.Add<SurgeryPoint>();
        point.index = place;
        point._collider = Collider::AddSphere(object, 0.6f, {0, 0.5f, 0});
        point.fillImage = AddTaskBubble(object, point.work, "pill", 0.55f, 1.5f);
        if (room.Kind().hasScreen) AddSurgeryScreen(set, kBedPlace, point);
        if (room.Kind().hasStork) AddStork(set, point);
        object.Hide();
        level.surgeryPoints.push_back(point);
        room.surgeryPoints.push_back(point);
        if (!room.surgeryPoint) room.surgeryPoint = point;
    }
}

// Takes the notes, works, and puts them away while the room says "peak".
const char* ClinicDoctorController() {
    if (!AnimatorController::Find("ClinicDoctor"))
        AnimatorController::Add({.name = "ClinicDoctor",
                                 .clips = {{"Stand"},
                                           {"Treat",
                                            3,
                                            false,
                                            "",
                                            {{0.1, "PanelTake"},
                                             {0.9, "IKopen"},
                                             {1.2, "ParticlePlay"},
                                             {2.2, "ParticleStop"},
                                             {2.25, "IKclose"},
                                             {2.4, "PanelDrop"}}}},
                                 .rules = {{"peak", 1, "Treat", "Stand"}, {"peak", 0, "Stand"}}});
    return "ClinicDoctor";
}

void Furnisher::AddStork(SceneObject& set, SurgeryPoint& point) {
    SceneObject& visit = SceneObject::Make("Stork", &set, kBedPlace);
    SceneObject& stork = SceneObject::Make("Bird", &visit);
    stork.SetLocalEuler({0, 90, 0});
    stork.SetLocalScale(0);
    stork.Add<StorkFigure>();
    auto& bringer = visit.Add<MaternityStork>();
    bringer.Stork = stork;
    bringer.babyPosition = SceneObject::Make("Beak", &stork, {0, -0.1f, 0.74f});
    bringer.surgeryPoint = point;
    visit.Hide();
    point.MaternityStork = visit;
}

// The chair rests at 90 degrees, and turns to 0 or 180 towards the doctor.
void Furnisher::AddOwnDoctor(SceneObject& set, RoomLevel& level) {
    SceneObject& chair = SceneObject::Make("ChairParent", &set, kBedPlace);
    chair.SetLocalEuler({0, 90, 0});
    level.chairParent = chair;

    SceneObject& doctor = SceneObject::Make("ClinicDoctor", &set, At({-1.5f, 0, 0.9f}));
    doctor.SetLocalEuler({0, isMirrored ? -90.0f : 90.0f, 0});
    doctor.Add<Figure>(Looks::At(Looks::kDoctors, plan.kind));
    Animator& animator = doctor.Add<Animator>();
    animator.SetController(ClinicDoctorController());
    level.clinicDoc = animator;

    // One hand is at the patient's shoulder meanwhile.
    auto& reach = doctor.Add<PlayerIK>();
    reach.leftHandObj = SceneObject::Make("Shoulder", &chair, {0, 0.75f, 0});
    reach.SetOn(false);
    doctor.Add<ClinicDoc>();

    auto& notes = doctor.Add<DrPriceAnimationEvents>();
    notes.rig = SceneObject::Make("Belt", &doctor, {0.22f, 0.5f, 0.1f});
    notes.handRig = SceneObject::Make("Hand", &doctor, {0.2f, 0.7f, 0.34f});
    notes.dropPoint = SceneObject::Make("Pocket", &doctor, {-0.2f, 0.5f, 0.1f});
    notes.syringe =
        HospitalBuilder::AddModel(*notes.rig, "Notes", Model().Box({0, 0, 0}, {0.18f, 0.24f, 0.03f}, kCream));
    notes.particle = SceneObject::Make("Effect", &doctor, {0, 0.9f, 0.7f}).Add<Particles>("glitter");
}

}  // namespace

Room& AddTreatmentRoom(SceneObject& parent, Vector3 center, const RoomPlan& plan, SceneObject* bareWalls) {
    SceneObject& object = SceneObject::Make("Room " + std::to_string(plan.number), &parent, center);
    return Furnisher(object, plan).Furnish(bareWalls);
}
