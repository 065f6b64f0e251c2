#include "content/hospital/areas/BeautyCabins.h"

#include <algorithm>

#include "content/furniture/BeautyCabinParts.h"
#include "content/furniture/CabinParts.h"
#include "content/hospital/HospitalBuilder.h"
#include "engine/Physics.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "people/HeldThing.h"
#include "stations/XRayRoom.h"
#include "stations/machines/HairGrower.h"
#include "stations/machines/LipsRobot.h"
#include "stations/machines/Masseur.h"
#include "stations/machines/Photographer.h"
#include "stations/machines/Sauna.h"
#include "stations/machines/ShakingTreadmill.h"
#include "stations/machines/SkinReader.h"
#include "stations/machines/SmoothingCapsule.h"
#include "stations/machines/TimeTurner.h"
#include "stations/machines/ToothScrubber.h"

namespace {
constexpr Vector3 kSeat{0, 0, -0.1f};
constexpr float kBeside = 1.75f;                 // what stands next to the platform
constexpr Vector3 kOnTheMouth{0, -0.62f, 0.3f};  // from the top of the head

class Assembly {
public:
    Assembly(SceneObject& cabin, SceneObject& device, CabinKind kind, bool isMirrored)
        : cabin(cabin),
          device(device),
          stage(SceneObject::Make("Stage", &device, {0, kCabinStep - 0.01f, 0})),
          scheme(CabinScheme(kind)),
          isMirrored(isMirrored) {}

    BeautyCabinPlaces AddPhotographer();
    BeautyCabinPlaces AddHairGrower();
    BeautyCabinPlaces AddShakingTreadmill();
    BeautyCabinPlaces AddTimeTurner();
    BeautyCabinPlaces AddMasseur();
    BeautyCabinPlaces AddLipsRobot();
    BeautyCabinPlaces AddSmoothingCapsule();
    BeautyCabinPlaces AddToothScrubber();
    BeautyCabinPlaces AddSkinReader();
    BeautyCabinPlaces AddSauna();

private:
    static SceneObject& Put(SceneObject& parent, const char* name, Model model, Vector3 place = {}) {
        return HospitalBuilder::AddModel(parent, name, std::move(model), place);
    }
    SceneObject& PutBeside(const char* name, Model model, float z) {
        SceneObject& object = Put(device, name, std::move(model), InRoom({kBeside, 0, z}, isMirrored));
        Collider::AddBox(object, {0.8f, 1, 0.5f}, {0, 0.5f, 0}).isSolid = true;
        return object;
    }
    // Parts below it turn around its axes.
    static SceneObject& AddFrame(SceneObject& parent, Vector3 place, Vector3 degrees) {
        SceneObject& frame = SceneObject::Make("Frame", &parent, place);
        frame.SetLocalEuler(degrees);
        return frame;
    }
    Ref<Particles> AddEffect(const char* style, Vector3 place) {
        return SceneObject::Make("Effect", &stage, place).Add<Particles>(style);
    }
    static Ref<ModelView> AddPhoto(SceneObject& rack);
    Ref<SceneObject> AddHidden(SceneObject& parent, const char* name, Model model, Vector3 place) {
        SceneObject& object = Put(parent, name, std::move(model), place);
        object.Hide();
        return object;
    }
    void AddTowels();
    void AddSelfieCorner(XRayRoom& room);

    SceneObject &cabin, &device, &stage;
    Scheme scheme;
    bool isMirrored;
};

Ref<ModelView> Assembly::AddPhoto(SceneObject& rack) {
    SceneObject& photo = SceneObject::Make("Photo", &rack);
    ModelView& picture = *Put(photo, "Picture", PhotoPaper()).Get<ModelView>();
    picture.tint.a = 0;
    return picture;
}

// On a rail beside the platform; the guest on it wears one.
void Assembly::AddTowels() {
    SceneObject& rail = PutBeside("TowelRail", TowelRail(scheme), 0.4f);
    for (Vector3 place : kRailPlaces)
        cabin.Get<XRayCabin>()->towels.push_back(Put(rail, "Towel", HangingTowel(scheme), place));
}

BeautyCabinPlaces Assembly::AddPhotographer() {
    auto& machine = cabin.Add<Photographer>();
    ModelView& curtain = *Put(stage, "Curtain", ExamCurtain(scheme, false), {0, 0, -0.62f}).Get<ModelView>();
    curtain.AddBlendShape(ExamCurtain(scheme, true));
    curtain.SetBlendShape(0, 100);
    machine.BreastCurtain = curtain;
    machine.windowRenderer = device.Get<ModelView>();
    machine.backdrop = machine.windowRenderer->ColorOf("light");
    machine.lightMaterials = {kYellow, kPink, kLilac, kMint};
    machine.lightParticle = AddEffect("glitter", {0, 1.3f, 0});
    SceneObject& stand = PutBeside("PhotoStand", PhotoStand(scheme), 0.4f);
    SceneObject& rack = SceneObject::Make("Photos", &stand, kPhotoSlot);
    SceneObject::Make("Slot", &rack);  // the photos are the second and third child
    machine.photoParent = rack;
    machine.mesh2 = AddPhoto(rack);
    machine.mesh3 = AddPhoto(rack);
    machine.paper = PhotoPaper();
    return {{0, kCabinStep, -0.1f}};
}

BeautyCabinPlaces Assembly::AddHairGrower() {
    auto& machine = cabin.Add<HairGrower>();
    machine.movingBed = machine.patientSofaTransform = Put(stage, "Chair", BarberChair(scheme), kSeat);
    machine.hairImplantMachineCO = Put(stage, "Hood", HairHood(scheme), kHoodHinge);
    machine.hairImplantMachineCO->SetLocalEuler({kHoodUp, 0, 0});
    machine.UltraviolePhotonVFX = AddEffect("sparkle", {0, 1.5f, -0.1f});
    machine.BubbleVFX = AddEffect("bubbles", {0, 1.5f, -0.1f});
    machine.surprise = AddEffect("glitter", {0, 1.6f, -0.1f});
    machine.handMirror = AddHidden(stage, "Mirror", HandMirror(scheme), {});
    SceneObject& table = PutBeside("TowelTable", TowelTable(scheme), 0.4f);
    const Color colors[] = {kMint, kWhite, kPink, kYellow};
    for (int i = 0; i < 4; i++)
        machine.hairImp_DeskTowels.push_back(Put(table, "Towel", RolledTowel(colors[i]), kTowelPlaces[i]));
    machine.flyingTowel = AddHidden(table, "Towel", RolledTowel(kWhite), kTowelPlaces[3]);
    // A charge is a towel, and they come by the pile.
    auto& charges = *cabin.Get<XRayCabin>();
    charges.maxItemForCabin = charges.itemLoadCount = int(machine.hairImp_DeskTowels.size());
    charges.chargesPerLight = 1;
    return {.inside = kSeat + Vector3(0, kCabinStep, 0), .wishHeight = 3.5f};
}

BeautyCabinPlaces Assembly::AddShakingTreadmill() {
    auto& machine = cabin.Add<ShakingTreadmill>();
    machine.runBand = Put(stage, "Belt", TreadmillBelt(scheme));
    machine.CableAnim = AddHidden(stage, "Strap", ShakingStrap(scheme), {0, 0.72f, 0.05f});
    machine.emoji1 = AddHidden(stage, "Emoji", Model().Add(PeachFace(), Tilted({})), {0.92f, 1.7f, 0.4f});
    return {{0, kCabinStep + 0.2f, -0.1f}, 0};
}

BeautyCabinPlaces Assembly::AddTimeTurner() {
    auto& machine = cabin.Add<TimeTurner>();
    machine.AntiAgingChairAnimator = Put(stage, "Chair", TimeChair(scheme), kSeat);
    SceneObject& dial = AddFrame(stage, kClockCenter, {kClockLean, 0, 0});
    machine.hourHand = Put(dial, "HourHand", ClockHand(0.4f, scheme.Deep()), {0, 0, -0.1f});
    machine.minuteHand = Put(dial, "MinuteHand", ClockHand(0.58f, kRose), {0, 0, -0.15f});
    machine.hourHand->SetLocalEuler({0, 0, kHourHandStart});
    SceneObject& stand = PutBeside(
        "HourglassStand", Model().Cylinder({0, 0.26f, 0}, 0.3f, 0.52f, scheme.Deep(), 0.1f, kShiny), 0.4f);
    SceneObject& frame = AddFrame(stand, {0, 1.0f, 0}, kSignLean);
    machine.AntiAgingRobotAnimator = Put(frame, "Hourglass", TurningHourglass(scheme));
    if (!isMirrored) machine.towardsDoor *= -1;
    machine.AntiAgingVFX = AddEffect("sparkle", {0, 1.2f, -0.1f});
    machine.AntiAgingVFX2 = AddEffect("treasure", {0, 0.8f, -0.1f});

    AddSelfieCorner(*cabin.GetInParents<XRayRoom>());
    return {kSeat + Vector3(0, kCabinStep, 0)};
}

// Where the guest takes a photo of the child in the mirror.
void Assembly::AddSelfieCorner(XRayRoom& room) {
    constexpr Vector3 kMirror{4.2f, 0, 1.3f};
    auto at = [&](Vector3 place) { return InRoom(kMirror + place, isMirrored); };
    HospitalBuilder::AddSolid(cabin, "Mirror", SelfieMirror(scheme), at({}));
    SceneObject& spot = SceneObject::Make("FrontOfMirror", &cabin, at({0, 0, -0.9f}));
    spot.SetLocalEuler({0, 180, 0});
    room.AntiAgingFrontOfMirrorTransform = spot;
    SceneObject& flash = SceneObject::Make("Flash", &cabin, at({0, 1, -0.3f}));
    flash.Add<Particles>("glitter", true);
    SceneObject::Make("Light", &flash).Add<Particles>("glint", true);
    flash.Hide();
    room.AntiAgingPhotoVFX = flash;
}

BeautyCabinPlaces Assembly::AddMasseur() {
    auto& machine = cabin.Add<Masseur>();
    SceneObject& chair = Put(stage, "Chair", MassageChair(scheme), kSeat);
    machine.ChairAnimator = chair;
    machine.hands = Put(chair, "Hands", KneadingHands(scheme), {0, 1.14f, 0.2f});
    for (float side : {-1.0f, 1.0f}) {
        ModelView& cuff =
            *Put(chair, "Cuff", FootCuff(scheme, false), kCuffPlace * Vector3(side, 1, 1)).Get<ModelView>();
        cuff.AddBlendShape(FootCuff(scheme, true));
        (side < 0 ? machine.footL : machine.footR) = cuff;
    }
    return {kSeat + Vector3(0, kCabinStep, -0.06f)};
}

BeautyCabinPlaces Assembly::AddLipsRobot() {
    auto& machine = cabin.Add<LipsRobot>();
    Put(stage, "Chair", LipsChair(scheme), kSeat);
    SceneObject& frame = AddFrame(stage, kLipstickHinge, {0, 56, 0});
    machine.lipsRobotCO = Put(frame, "Arm", LipstickArm(scheme));
    machine.lipsRobotCO->SetLocalEuler({0, kLipstickAway, 0});
    machine.lipstick = machine.lipsRobotCO->Get<ModelView>();
    machine.lipsColor = {kRose, kRed, kViolet, Color::Hex(0xE0487C), kCoral};
    machine.kisses = AddEffect("hearts", {0, 1.3f, -0.4f});
    machine.handMirror = AddHidden(stage, "Mirror", HandMirror(scheme), {});
    AddTowels();
    return {kSeat + Vector3(0, kCabinStep, 0)};
}

BeautyCabinPlaces Assembly::AddSmoothingCapsule() {
    auto& machine = cabin.Add<SmoothingCapsule>();
    machine.CabinAnimator = Put(stage, "Lid", SmoothCapsuleLid(scheme), kCapsuleHinge);
    machine.CabinAnimator->SetLocalEuler({kCapsuleOpen, 0, 0});
    machine.laser = Put(stage, "Laser", LaserFrame(), kLaserStart);
    machine.hairball = AddHidden(stage, "Hairball", Hairball(), {0.3f, 1.1f, -0.1f});
    machine.fluff = AddEffect("hair", {0, 0.9f, 0});
    return {{0, 0.06f, 0.04f}, 90};
}

BeautyCabinPlaces Assembly::AddToothScrubber() {
    auto& machine = cabin.Add<ToothScrubber>();
    SceneObject& rail = AddFrame(stage, kBrushRail, {0, -90, 0});
    machine.dentalRobotPart = Put(rail, "Robot", ToothbrushArm(scheme));
    machine.brush = Put(*machine.dentalRobotPart, "Brush", ToothbrushHead(scheme), {0, 0, 0.28f});
    machine.brush->SetLocalScale(1.25f);
    SceneObject& screen = AddFrame(stage, kToothScreen, kSignLean);
    machine.dentalMonitor = Put(screen, "Tooth", ToothPicture(false), {0, 0, -0.1f});
    machine.cleanMonitor = AddHidden(screen, "CleanTooth", ToothPicture(true), {0, 0, -0.1f});
    machine.foam = AddHidden(stage, "Foam", FoamBeard(), {});
    auto& beard = machine.foam->Add<HeldThing>();
    beard.isWorn = true, beard.place = kOnTheMouth;
    machine.dentalLaser = AddEffect("bubbles", {0.1f, 1.1f, -0.5f});
    machine.shine = AddEffect("glint", {});
    AddTowels();
    return {{0, kCabinStep, -0.2f}};
}

BeautyCabinPlaces Assembly::AddSkinReader() {
    auto& machine = cabin.Add<SkinReader>();
    constexpr Vector3 kBed{0, 0, -0.05f};
    machine.BedAnim = Put(stage, "Bed", SkinBed(scheme), kBed);
    machine.GlassAnim = Put(stage, "Glass", MagnifyingGlass(scheme), {0.7f, 0, 0.56f});
    machine.bigEye = AddHidden(*machine.GlassAnim, "Eye", MagnifiedEye(), kLens);
    machine.pupil = Put(*machine.bigEye, "Pupil", MagnifiedPupil(), {});
    SceneObject& screen = AddFrame(stage, kSkinScreen, kSignLean);
    machine.screenMesh = AddHidden(screen, "Skin", SkinPicture(false), {0, 0, -0.05f});
    machine.cleanScreen = AddHidden(screen, "CleanSkin", SkinPicture(true), {0, 0, -0.05f});
    return {kBed + Vector3(0, 0.12f, 0), 90};
}

BeautyCabinPlaces Assembly::AddSauna() {
    auto& machine = cabin.Add<Sauna>();
    machine.saunaDoor = Put(stage, "Door", SaunaDoor(scheme), kSaunaHinge);
    machine.drawing = AddHidden(*machine.saunaDoor, "Drawing", FoggedSmile(), kPane);
    machine.saunaVFX = AddEffect("steam", kSaunaStove + Vector3(-0.3f, 0.3f, 0));
    machine.saunafireVFX = AddEffect("fire", kSaunaStove);
    AddTowels();
    return {{-0.12f, kCabinStep, -0.12f}};
}

constexpr struct {
    CabinKind kind;
    BeautyCabinPlaces (Assembly::*add)();
} kMachines[] = {
    {CabinKind::Breast, &Assembly::AddPhotographer},
    {CabinKind::HairImplant, &Assembly::AddHairGrower},
    {CabinKind::BigButt, &Assembly::AddShakingTreadmill},
    {CabinKind::AntiAgeing, &Assembly::AddTimeTurner},
    {CabinKind::Lips, &Assembly::AddLipsRobot},
    {CabinKind::HairRemoval, &Assembly::AddSmoothingCapsule},
    {CabinKind::Massage, &Assembly::AddMasseur},
    {CabinKind::Dental, &Assembly::AddToothScrubber},
    {CabinKind::Dermatology, &Assembly::AddSkinReader},
    {CabinKind::Botox, &Assembly::AddSauna},
};
}  // namespace

BeautyCabinPlaces AddBeautyMachine(SceneObject& cabin, SceneObject& device, CabinKind kind, bool isMirrored) {
    Assembly assembly(cabin, device, kind, isMirrored);
    return (assembly.*std::ranges::find(kMachines, kind, [](auto& row) { return row.kind; })->add)();
}
