#include "content/hospital/Tanning.h"

#include "content/furniture/Hall.h"
#include "content/furniture/Items.h"
#include "content/hospital/Annexes.h"
#include "content/hospital/BeautyAreas.h"
#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/MoneyPile.h"
#include "content/hospital/PadBuilder.h"
#include "content/hospital/Staff.h"
#include "content/hospital/TaskBubble.h"
#include "engine/Physics.h"
#include "engine/drawing/FillSprite.h"
#include "mechanics/Detour.h"
#include "mechanics/Storage.h"
#include "stations/TanninAreaHelperUpgrade.h"
#include "stations/TanningArea.h"
#include "stations/TanningAreaBed.h"
#include "stations/TanningAreaHelper.h"

namespace {
constexpr const char* kSupplies = "Battery";

void AddBed(TanningArea& area, const TanningPlaces::Bed& place) {
    auto& bed = place.object->Add<TanningAreaBed>();
    bed.field = area;
    bed.patientWaitPoint = place.patientWaitPoint;
    bed.patientBedPoint = place.patientBedPoint;
    bed.bedAnimator = place.animator;
    Collider::AddSphere(*place.patientWaitPoint, 1);
    bed.fillImage = AddTaskBubble(*place.patientWaitPoint, bed.work, "broom", 0.72f, 2.4f);
    area.spots.push_back(bed);
}

Storage& AddStock(const TanningPlaces& places) {
    auto& stock = places.bar->Add<Storage>();
    stock.is_Grid = true;
    stock.SpawnPoints = places.stockSlots;
    stock.maxCapacity = places.stockSlots->ChildCount();
    stock.emptyVisual = AddWish(*places.bar, kSupplies, {0, 2.1f, 0});
    return stock;
}

SceneObject& AddIntake(SceneObject& area) {
    constexpr float kSize = 1.3f;
    constexpr Vector3 kBesideBar{23.9f, 0, -14.6f};
    SceneObject& zone = SceneObject::Make("Intake", &area, kBesideBar);
    Collider::AddBox(zone, {kSize, 1, kSize});
    return HospitalBuilder::AddModel(zone, "TakePoint", DeskZone(kSize, ItemColor(kSupplies)));
}
}  // namespace

TanningArea& AddTanningBeach(SceneObject& parent) {
    TanningPlaces places = AddTanningArea(parent);
    auto& area = places.area->Add<TanningArea>();
    for (const TanningPlaces::Bed& bed : places.beds) AddBed(area, bed);
    for (auto& point : places.waitPoints) area.line.waitPoints.push_back(point);
    area.stock = AddStock(places);
    area.storageTakePoint = places.storageTakePoint;
    area.throwPoint = places.throwPoint;
    area.playFieldCheckPoint = HospitalBuilder::AddPoint(*places.area, "WayOut", {20.9f, 0, -14});
    area.moneyStorage = AddMoneyPile(*places.area, "BeachMoney", {24, 0, -11.9f},
                                     {.stacksInRow = 3, .rows = 2, .notesInStack = 7});
    area.moneyStorage->Object().Add<Detour>(0.8f);
    area.takePoint = AddIntake(*places.area);

    auto& helper =
        AddTanningHelper(*places.area, {places.helperPlace->Position(), places.helperPlace->Euler().y});
    helper.field = area;
    area.helper = helper;
    return area;
}

void AddTanning(HospitalBuilder& builder, PadBuilder& pads) {
    TanningArea& area = AddTanningBeach(builder.Inner(0));
    TakeOverBlock(builder, Wing::East, area.Object());
    pads.OpenWith("TanningArea1", area.Object());
    pads.OpenWith("TanningAreaBed2", area.spots[1]->Object());
    pads.OpenWith("TanningAreaBed3", area.spots[2]->Object());
    pads.OpenWith("TanningAreaHelper1", area.helper->Object());
    SceneObject& hiring = pads.Find("TanningAreaHelper1")->Object();
    for (auto* upgrade : hiring.AllBelow<TanninAreaHelperUpgrade>(true))
        upgrade->helperForUpgrade = static_cast<TanningAreaHelper*>(area.helper.Get());
}
