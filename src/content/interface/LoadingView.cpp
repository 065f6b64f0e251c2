#include "content/interface/LoadingView.h"

#include "content/furniture/Building.h"
#include "content/furniture/Outdoors.h"
#include "content/interface/CanvasOrder.h"
#include "content/map/Islands.h"
#include "engine/drawing/CameraBrain.h"
#include "engine/drawing/ModelView.h"
#include "engine/interface/Kit.h"
#include "engine/interface/Screen.h"
#include "engine/interface/TurnsWithScreen.h"
#include "people/Figure.h"
#include "people/Looks.h"
#include "services/CurrentHospital.h"

namespace {
constexpr Vector3 kPlace{0, 0, -400};  // far from every hospital
constexpr float kPersonSize = 2.05f;   // they matter more than the house

// On a phone that lies on its side the title needs sky above the roof.
class LoadingCamera final : public Component {
public:
    void OnShown() override { Look(); }
    void OnFrame() override { Look(); }  // players may turn the phone meanwhile

private:
    void Look() {
        CameraBrain* brain = CameraBrain::Instance();
        if (!brain) return;
        struct {
            float pitch, height, distance;
        } from = {20, 2.1f, 16};
        if (!Screen::IsPortrait()) from = {12, 2.55f, 13.2f};
        CameraView view;
        view.rotation = FromEuler({from.pitch, 0, 0});
        view.position = kPlace + Vector3(0, from.height, -9) - view.rotation * kForward * from.distance;
        brain->Cover(Object(), view);
    }
};

// ---- The house

Model Facade() {
    constexpr float kWidth = 15, kStorey = 3.1f;
    Model house;
    for (int storey = 0; storey < 2; storey++) {
        float floor = float(storey) * kStorey;
        house.Box({0, floor + kStorey / 2, 2}, {kWidth, kStorey, 4}, kWhite, 0.12f);
        house.Box({0, floor + kStorey, 1.95f}, {kWidth + 0.3f, 0.26f, 4.2f}, kBlue, 0.1f);
        for (int i = -3; i <= 3; i++) {
            if (storey == 0 && std::abs(i) < 2) continue;  // the entrance
            Vector3 window{float(i) * 2.05f, floor + 1.65f, -0.02f};
            house.Box(window, {1.36f, 1.5f, 0.14f}, kBlue, 0.1f);
            house.Box(window + Vector3(0, 0, -0.06f), {1.12f, 1.26f, 0.1f}, kGlass, 0.06f, {0.7f, 0.25f});
            house.Box(window + Vector3(0, -0.86f, -0.08f), {1.5f, 0.14f, 0.2f}, kWhite, 0.05f);
        }
    }
    house.Box({0, 1, -0.02f}, {2.7f, 2, 0.12f}, kGlass, 0.05f, {0.7f, 0.2f});
    house.Box({0, 1, -0.1f}, {0.1f, 2, 0.1f}, kBlue, 0.03f);
    house.Box({0, 2 * kStorey + 0.75f, 1}, {4.6f, 1.5f, 2}, kWhite, 0.16f);
    house.Box({0, 2 * kStorey + 1.55f, 0.95f}, {4.9f, 0.24f, 2.2f}, kCoral, 0.1f);
    return house;
}

// The others look as on the map.
Model FacadeOf(int hospital) {
    if (hospital != kBeautyHospital && hospital != kVeterinaryHospital)
        return Facade().Add(EntrancePortal(2.8f, kBlue), {0, 0, -0.4f});
    constexpr float kSize = 0.9f;  // the title hides nothing of it
    return Model().Add(HouseOfHospital(hospital), glm::scale(Placed({0, 0, 4.4f}), Vector3(kSize)));
}

struct Prop {
    Model (*model)();
    Vector3 place;
    float yaw = 0;
};
Model Grass() { return Lawn({160, 120}); }
Model Path() { return Pavement({4.4f, 34}); }
Model RoundTree() { return Tree(0); }
Model TallTree() { return Tree(1); }
Model BlossomTree() { return Tree(2); }
Model Flowers() { return FlowerBed(3); }
Model WaitingAmbulance() { return Ambulance(true); }

constexpr Prop kProps[] = {
    {Grass, {0, -0.05f, 0}},         {Path, {0, 0.01f, -17.6f}},
    {Flowers, {-4.6f, 0, -1.1f}},    {Flowers, {4.6f, 0, -1.1f}},
    {RoundTree, {-9.2f, 0, 1}},      {BlossomTree, {-6.4f, 0, -3.4f}},
    {TallTree, {9, 0, 0.6f}},        {BlossomTree, {11.5f, 0, -2}},
    {RoundTree, {-11.8f, 0, -2.2f}}, {WaitingAmbulance, {4.7f, 0, -2.9f}, 215},
};

// ---- Who works there, and who is glad of it

struct Person {
    const FigureLook& look;
    Vector3 place;
    float yaw;
    Pose pose;
};

void AddPeople(SceneObject& stage) {
    const Person people[] = {
        {Looks::OfPlayer(), {0, 0, -15.9f}, 180, Pose::Wave},
        {Looks::At(Looks::kDoctors, 1), {-2, 0, -14.4f}, 170, Pose::Cheer},
        {Looks::At(Looks::kNurses, 1), {2, 0, -14.5f}, 190, Pose::Wave},
        {Looks::At(Looks::kVisitors, 2), {-3.3f, 0, -12}, 162, Pose::Wave},
        {Looks::At(Looks::kVisitors, 5), {3.3f, 0, -11.7f}, 198, Pose::Cheer},
    };
    for (const Person& person : people) {
        SceneObject& object = SceneObject::Make("Person", &stage, person.place);
        object.SetLocalEuler({0, person.yaw, 0});
        object.SetLocalScale(kPersonSize);
        Figure& figure = object.Add<Figure>(person.look);
        figure.motion.pose = person.pose;
        figure.motion.variety = person.place.x;
    }
}

// ---- What is written on it

void AddCloud(SceneObject& canvas, Vector2 corner, Vector2 place, float size) {
    struct Puff {
        Vector2 at;
        float size;
    };
    SceneObject& cloud = MakeRect("Cloud", &canvas, {0, 0}, place, corner);
    for (Puff puff : {Puff{{-0.62f, -0.1f}, 0.62f}, {{0, 0}, 1}, {{0.64f, -0.08f}, 0.7f}}) {
        Vector2 width{puff.size * size, puff.size * size * 0.8f};
        Image& image = MakeRect("Puff", &cloud, width, puff.at * size).Add<Image>();
        image.color = Color::Hex(0xF4FAFF), image.radius = width.y / 2;
    }
}

Image& AddWriting(SceneObject& canvas) {
    AddCloud(canvas, {0, 1}, {100, -110}, 130);
    AddCloud(canvas, {1, 1}, {-100, -60}, 150);
    Label& title = Kit::AddCaption(canvas, "Title", "三家医院", 104, {680, 140});
    title.style.outline = 12;
    title.style.outlineColor = Color::Hex(0x2B6FC9);
    title.Object().Add<TurnsWithScreen>().Set({{0.5f, 1}, {0, -114}, {680, 140}},
                                              {{0.5f, 1}, {0, -76}, {500, 110}});

    Kit::Bar bar = Kit::AddBar(canvas, "Loading bar", {520, 40});
    bar.object.Get<UiRect>()->Anchor({0.5f, 0}).SetPlace({0, 84});
    Kit::AddCaption(canvas, "Loading text", "医院马上开门…", 32, {600, 44}, {0, 134}, {0.5f, 0});
    return bar.fill;
}
}  // namespace

LoadingView LoadingView::Make(float filled, int hospital) {
    SceneObject& object = SceneObject::Make("Loading");
    SceneObject& canvas = MakeCanvas("Loading canvas", CanvasOrder::kLoading, &object);
    Canvas::Of(canvas)->isCurtain = true;
    Image& bar = AddWriting(canvas);
    bar.fillAmount = filled;

    SceneObject& stage = SceneObject::Make("Loading picture", &object, kPlace);
    SceneObject::Make("House", &stage).Add<ModelView>(FacadeOf(hospital));
    for (const Prop& prop : kProps) {
        SceneObject& piece = SceneObject::Make("Prop", &stage, prop.place);
        piece.SetLocalEuler({0, prop.yaw, 0});
        piece.Add<ModelView>(prop.model());
    }
    AddPeople(stage);

    object.Add<LoadingCamera>();
    return {object, bar};
}
