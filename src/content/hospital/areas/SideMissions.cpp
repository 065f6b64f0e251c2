#include "content/hospital/areas/SideMissions.h"

#include "content/furniture/Hall.h"
#include "content/hospital/areas/StoreRooms.h"
#include "content/hospital/pads/PadBuilder.h"
#include "content/interface/HudView.h"
#include "engine/Physics.h"
#include "engine/interface/TurnsWithScreen.h"
#include "floor/FoodItemStationLevelUpListener.h"
#include "floor/SideMissionDropPoint.h"
#include "floor/SideMissionIndicator.h"
#include "floor/SideMissionManager.h"
#include "floor/TrashPositionChanger.h"
#include "mechanics/money/PayStation.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {
using enum ItemStation::ItemType;

constexpr StationPlan kStations[] = {
    {.item = Electric, .place = {12, 0, -14.4f}, .capacity = 2},
    {.item = Pill, .place = {14.5f, 0, -14.4f}, .capacity = 2},
    {.item = Food, .place = {17, 0, -14.4f}, .capacity = 2},
};
constexpr Vector3 kKitchenSeat{19.3f, 0, -14.6f};
constexpr const char* kIcons[] = {"lightning", "meal", "pill", "battery", "tube", "", "", ""};

// With the last departments most patients lie in the west, and the kitchen goes there.
void LetKitchenMove(SceneObject& parent, ItemStation& kitchen) {
    auto& move = kitchen.Object().Add<FoodItemStationLevelUpListener>();
    move.targetPos = {-14.4f, 0, -14.4f};
    move.chairTransform =
        HospitalBuilder::AddSolid(parent, "Seat", WaitingSeats(1, {kOrange, kHallFloor}), kKitchenSeat);
    move.chairTargetLocPos = {-16.7f, 0, -14.6f};
}

// Takes things that nobody wishes for any more: the stores aren't open yet. When the pad beside the bin
// is gone, it stands nearer to the desk.
void AddHallBin(SceneObject& parent, PayStation* padBeside) {
    SceneObject& bin = AddBin<Trash>(parent, {3.4f, 0, -16.6f});
    auto& move = bin.Add<TrashPositionChanger>();
    move.targetPos = {4.0f, 0, -16.6f};
    move.controlOwnership = padBeside;
}

}  // namespace

SceneObject& AddDropPlace(SceneObject& parent) {
    constexpr float kReach = 0.8f;
    SceneObject& point = HospitalBuilder::AddModel(parent, "DropPoint", FloorRing(kReach, kYellow));
    Collider::AddSphere(point, kReach);
    point.Hide();
    return point;
}

void AddWishSigns(SideMissionBase& missions, const HudView& hud) {
    Kit::SideButton way =
        Kit::AddSideButton(hud.offers, "ShowSideMission", "lightning", "愿望", Kit::Tone::White);
    SceneObject& button = way.button.Object();
    auto& hint = button.Add<SideMissionIndicator>();
    SceneObject& hand = Kit::AddHand(button, "Hand");
    // Clear of the next button, which comes below it, or beside it on a screen that lies.
    hand.Add<TurnsWithScreen>().Set({{0.5f, 0.5f}, {72, -14}, Vector2(96)},
                                    {{0.5f, 0.5f}, {2, -36}, Vector2(96)});
    hint.hand = hand;
    way.button.onClick.Add(missions, [&missions, &hint] {
        hint.ShowCurrentSideMission();
        missions.ShowNavigatorCurrentMission();
    });
    button.SetLocalScale(0);
    button.Hide();
    missions.missionNavigatorParent = button;
    missions.missionNavigatorImage = way.icon;

    SceneObject& sign = MakeWorldCanvas("Wish", &missions.Object(), {0, 0, 0});
    missions.missionImage = Kit::AddBubble(sign, "Bubble", "lightning").icon;
    sign.Hide();
    missions.missionPanel = sign;
}

void AddSideMissions(HospitalBuilder& builder, PadBuilder& pads) {
    SceneObject& object = SceneObject::Make("SideMissions");
    auto& missions = object.Add<SideMissionManager>();
    missions.waitTime = DatabaseController::CooldownOf("side_mission");
    missions.firstMission = true;
    missions.Star4Enables = builder.Inner(3);
    missions.Star5Enables = builder.Inner(4);
    missions.missionSprites.assign(std::begin(kIcons), std::end(kIcons));
    SceneObject& dropPoint = AddDropPlace(object);
    dropPoint.Add<SideMissionDropPoint>();
    missions.dropPointTemplate = dropPoint;
    AddWishSigns(missions, builder.hud);
    AddHallBin(object, pads.Find("Receptionist1"));
    for (const StationPlan& plan : kStations) {
        ItemStation& station = AddStation(object, plan);
        station.missionStation = true;
        if (plan.item == Food) LetKitchenMove(object, station);
    }
}
