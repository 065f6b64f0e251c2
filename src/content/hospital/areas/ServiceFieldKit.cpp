#include "content/hospital/areas/ServiceFieldKit.h"

#include "content/furniture/Items.h"
#include "content/hospital/TaskBubble.h"
#include "content/hospital/areas/Annexes.h"
#include "engine/Physics.h"
#include "engine/drawing/FillSprite.h"
#include "mechanics/guests/Detour.h"
#include "mechanics/money/Storage.h"
#include "mechanics/rooms/ServiceField.h"
#include "mechanics/rooms/ServiceSpot.h"
#include "mechanics/staff/AreaHelper.h"

void ServiceFieldKit::AddSpot(ServiceField& field, ServiceSpot& spot, SceneObject& workPoint) {
    spot.field = field;
    spot.workPoint = workPoint;
    Collider::AddSphere(workPoint, 1);
    spot.fillImage = AddTaskBubble(workPoint, spot.work, "broom", 0.72f, 2.4f);
    field.spots.push_back(spot);
}

void ServiceFieldKit::AddStock(ServiceField& field, SceneObject& maker, SceneObject& slots,
                               float wishHeight) {
    auto& stock = maker.Add<Storage>();
    stock.is_Grid = true;
    stock.SpawnPoints = slots;
    stock.maxCapacity = slots.ChildCount();
    stock.emptyVisual = AddWish(maker, field.Goods().brought, {0, wishHeight, 0});
    field.areaStorage = stock;
}

void ServiceFieldKit::AddIntake(ServiceField& field, Vector3 place) {
    constexpr float kSize = 1.3f;
    SceneObject& zone = SceneObject::Make("Intake", &field.Object(), place);
    Collider::AddBox(zone, {kSize, 1, kSize});
    field.takePoint =
        HospitalBuilder::AddModel(zone, "TakePoint", DeskZone(kSize, ItemColor(field.Goods().brought)));
}

void ServiceFieldKit::AddMoney(ServiceField& field, const char* name, Vector3 place, MoneyPileSize size) {
    field.moneyStorage = AddMoneyPile(field.Object(), name, place, size);
    field.moneyStorage->Object().Add<Detour>(0.8f);
}

void ServiceFieldKit::Employ(ServiceField& field, AreaHelper& cleaner) {
    cleaner.field = field;
    field.helper = cleaner;
}

void ServiceFieldKit::Sell(ServiceField& field, HospitalBuilder& builder, PadBuilder& pads, Wing side,
                           const Pads& ids) {
    TakeOverBlock(builder, side, field.Object());
    pads.OpenWith(ids.field, field.Object());
    size_t spot = field.spots.size() - ids.spots.size();
    for (const char* id : ids.spots) pads.OpenWith(id, field.spots[spot++]->Object());
    pads.OpenWith(ids.cleaner, field.helper->Object());
}
