#include "content/hospital/areas/Tanning.h"

#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/areas/BeautyAreas.h"
#include "content/hospital/areas/ServiceFieldKit.h"
#include "content/hospital/people/Staff.h"
#include "stations/TanninAreaHelperUpgrade.h"
#include "stations/TanningArea.h"
#include "stations/TanningAreaBed.h"
#include "stations/TanningAreaHelper.h"

namespace FieldKit = ServiceFieldKit;

static void AddBed(TanningArea& area, const TanningPlaces::Bed& place) {
    auto& bed = place.object->Add<TanningAreaBed>();
    bed.patientWaitPoint = place.patientWaitPoint;
    bed.patientBedPoint = place.patientBedPoint;
    bed.bedAnimator = place.animator;
    FieldKit::AddSpot(area, bed, *place.patientWaitPoint);
}

TanningArea& AddTanningBeach(SceneObject& parent) {
    TanningPlaces places = AddTanningArea(parent);
    auto& area = places.area->Add<TanningArea>();
    for (const TanningPlaces::Bed& bed : places.beds) AddBed(area, bed);
    for (auto& point : places.waitPoints) area.patientLine.waitPoints.push_back(point);
    FieldKit::AddStock(area, *places.bar, *places.stockSlots, 2.1f);
    area.storageTakePoint = places.storageTakePoint;
    area.throwPoint = places.throwPoint;
    area.playFieldCheckPoint = HospitalBuilder::AddPoint(*places.area, "WayOut", {20.9f, 0, -14});
    FieldKit::AddMoney(area, "BeachMoney", {24, 0, -11.9f}, {.stacksInRow = 3, .rows = 2, .notesInStack = 7});
    FieldKit::AddIntake(area, {23.9f, 0, -14.6f});  // beside the bar
    FieldKit::Employ(area, AddTanningHelper(*places.area,
                                            {places.helperPlace->Position(), places.helperPlace->Euler().y}));
    return area;
}

void AddTanning(HospitalBuilder& builder, PadBuilder& pads) {
    constexpr const char *kHelper = "TanningAreaHelper1", *kBeds[] = {"TanningAreaBed2", "TanningAreaBed3"};
    TanningArea& area = AddTanningBeach(builder.Inner(0));
    FieldKit::Sell(area, builder, pads, Wing::East, {"TanningArea1", kBeds, kHelper});
    FieldKit::SellUpgrades<TanninAreaHelperUpgrade>(pads, kHelper,
                                                    static_cast<TanningAreaHelper&>(*area.helper));
}
