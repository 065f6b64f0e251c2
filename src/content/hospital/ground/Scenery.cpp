#include "content/hospital/ground/Scenery.h"

#include "content/furniture/Fittings.h"
#include "content/furniture/Outdoors.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/map/IslandProps.h"
#include "engine/Physics.h"
#include "engine/Store.h"
#include "engine/drawing/ModelView.h"
#include "guidance/EnvironmentPropDisabler.h"
#include "mechanics/progress/LevelTable.h"
#include "mechanics/progress/RunningHospital.h"

using Builder = HospitalBuilder;

namespace {
// ---- Builders

Model Stepladder() {
    Model ladder;
    for (float side : {-0.3f, 0.3f}) {
        Bar(ladder, {side, 0, -0.35f}, {side * 0.7f, 1.6f, 0}, 0.08f, kYellow);
        Bar(ladder, {side, 0, 0.35f}, {side * 0.7f, 1.6f, 0}, 0.07f, kSteel);
    }
    for (float step : {0.3f, 0.65f, 1.0f, 1.35f})
        ladder.Box({0, step, -0.35f * (1 - step / 1.6f)}, {0.56f - step * 0.1f, 0.06f, 0.16f}, kYellow,
                   0.02f);
    return ladder.Box({0, 1.62f, 0}, {0.5f, 0.07f, 0.26f}, kWood, 0.03f);
}

Model PaintCans() {
    Model cans;
    const struct {
        Vector3 place;
        Color color;
    } kCans[] = {{{-0.34f, 0, 0}, kMint}, {{0.12f, 0, 0.18f}, kCoral}, {{0.3f, 0, -0.3f}, kYellow}};
    cans.Box({0, 0.01f, 0}, {1.3f, 0.02f, 1.1f}, kCream, 0.01f, {0});
    for (const auto& can : kCans)
        cans.Cylinder(can.place + Vector3(0, 0.19f, 0), 0.2f, 0.36f, kSteel, 0.04f, kShiny)
            .Cylinder(can.place + Vector3(0, 0.36f, 0), 0.17f, 0.04f, can.color, 0.02f);
    return cans;
}

Model PlanksAndCone() {
    Model site;
    for (int plank = 0; plank < 5; plank++)
        site.Box({-0.2f, 0.06f + 0.1f * float(plank / 2), float(plank % 2) * 0.26f}, {1.6f, 0.08f, 0.22f},
                 plank % 2 ? kWood : kWalnut, 0.02f);
    return site.Add(TrafficCone(), {0.85f, 0, -0.3f});
}

constexpr Model (*kBuildersThings[])() = {Stepladder, PaintCans, BuildersBoxes, PlanksAndCone};

void AddBuilders(Builder& builder, int stage, EnvironmentPropDisabler& scenery) {
    constexpr float kEvery = 3.4f, kFromWall = 0.9f;
    FloorPlan::Area corridor = builder.plan.CorridorOf(stage);
    Vector2 size = corridor.Size();
    Model slab;  // below the tiles: it only tells that the floor is open
    slab.Box({0, -0.06f, 0}, {size.x, 0.04f, size.y}, builder.plan.scheme.floor, 0.01f, {0});
    SceneObject& floor =
        Builder::AddModel(builder.Inner(stage), "Subfloor", std::move(slab), corridor.Center());
    scenery.floors.push_back(floor.Get<ModelView>());

    bool leadsNorth = size.y > size.x;
    float length = std::max(size.x, size.y), aside = std::min(size.x, size.y) / 2 - kFromWall;
    for (int i = 0; (float(i) + 1) * kEvery < length; i++) {
        float along = (float(i) + 0.6f) * kEvery - length / 2, across = i % 2 ? aside : -aside;
        Vector3 place =
            corridor.Center() + (leadsNorth ? Vector3(across, 0, along) : Vector3(along, 0, across));
        Model thing = kBuildersThings[size_t(i + stage) % std::size(kBuildersThings)]();
        SceneObject& prop = Builder::AddModel(builder.StageRoot(stage), "Builders' things", std::move(thing),
                                              place, float(i * 70 + stage * 25));
        scenery.renderers.push_back(prop.Get<ModelView>());
    }
}

// ---- The street

Model Bunting() {  // 10 metres, between two lamps
    constexpr Color kColors[] = {kCoral, kYellow, kMint, kLilac, kBlue};
    constexpr int kFlags = 16;
    Model line;
    auto at = [](float i) {
        float share = i / kFlags;
        return Vector3(share * 10 - 5, 2.5f - 2.2f * share * (1 - share), 0);
    };
    for (int i = 0; i < kFlags; i++) {
        Bar(line, at(float(i)), at(float(i + 1)), 0.04f, kWhite);
        Vector3 hang = at(float(i) + 0.5f) - Vector3(0, 0.2f, 0);
        line.Add(Model().Box({}, {0.34f, 0.36f, 0.03f}, kColors[i % 5], 0.01f, {0.1f, 0, 0.1f}),
                 Placed(hang, {180, 0, 0}));
    }
    return line;
}
Model Tub() { return FlowerBed(1.5f); }
Model CoralParasol() { return Parasol(kCoral); }
Model MintParasol() { return Parasol(kMint); }

// Comes with a level, and stays. West of the entrance cars of important guests drive up.
constexpr struct {
    int level;
    Model (*model)();
    Vector2 body;  // what people walk around
    Vector2 place;
    float size = 1;
} kStreetThings[] = {
    {1, Tub, {1.5f, 0.6f}, {-9.9f, -18.6f}},
    {1, Tub, {1.5f, 0.6f}, {7.4f, -21.7f}},
    {2, Balloons, {0.6f, 0.6f}, {-4, -18.9f}, 0.62f},
    {2, Balloons, {0.6f, 0.6f}, {4, -18.9f}, 0.62f},
    {3, Bunting, {}, {9.7f, -21.8f}},
    {4, CoralParasol, {0.3f, 0.3f}, {10.2f, -20.2f}, 0.8f},
    {5, Fountain, {2.4f, 2.4f}, {16.6f, -20.2f}, 0.75f},
    {5, Tub, {1.5f, 0.6f}, {-16.2f, -18.6f}},
    {6, Bunting, {}, {21, -21.8f}},
    {6, MintParasol, {0.3f, 0.3f}, {22.4f, -20.2f}, 0.8f},
    {7, Blooms, {2.2f, 0.9f}, {13.4f, -20.4f}, 0.7f},
    {7, Blooms, {2.2f, 0.9f}, {19.6f, -20.4f}, 0.7f},
};

void AddStreetThings(SceneObject& road, int level) {
    for (const auto& thing : kStreetThings) {
        if (thing.level > level) continue;
        SceneObject& object =
            Builder::AddModel(road, "Thing", thing.model(), {thing.place.x, 0, thing.place.y});
        object.SetLocalScale(thing.size);
        Vector3 half{thing.body.x / 2, 0, thing.body.y / 2};
        if (half.x > 0) Builder::AddBody(object, {-half, half + Vector3(0, 1, 0)}, half.x == half.z);
    }
}

// The street begins as the last game has left it, and changes with the next stars.
void AddRoads(Builder& builder, EnvironmentPropDisabler& scenery) {
    int reached = Store().GetCount(Hospital().Key("level"));
    for (int level = 0; level <= LevelTable::LastOf(builder.plan.index); level++) {
        SceneObject& road = SceneObject::Make("Road" + std::to_string(level), &builder.Building());
        AddStreetThings(road, level);
        road.SetActive(level == reached);
        scenery.roadHolders.push_back(road);
    }
}
}  // namespace

void AddScenery(HospitalBuilder& builder, PadBuilder&) {
    auto& scenery = builder.Building().Add<EnvironmentPropDisabler>();
    for (int stage = 1; stage < int(builder.plan.stages.size()); stage++)
        AddBuilders(builder, stage, scenery);
    AddRoads(builder, scenery);
}
