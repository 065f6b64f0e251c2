#include "staff/Loader.h"

#include "engine/Animator.h"
#include "engine/Random.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "floor/ItemStation.h"
#include "mechanics/Storage.h"
#include "rooms/RoomManager.h"
#include "stations/Trash.h"
#include "stations/XRayCabin.h"
#include "stations/XRayRoom.h"

const StaffSettings& Loader::Settings() const {
    static constexpr StaffSettings settings{.arrival = 0.15f};
    return settings;
}

void Loader::OnCreated() {
    LoaderBase::OnCreated();
    if (money) money->Hide();
}

// ---- Finding work

// The nearest to the cabin that has some left.
ItemStation* Loader::SelectItemStationForJob(const XRayCabin& cabin) const {
    ItemStation* nearest = nullptr;
    float shortest = 0;
    for (const Ref<ItemStation>& station : stationList) {
        if (!station || !station->IsActive() || station->itemName != cabin.itemName) continue;
        if (station->myStorage->Count() == 0) continue;
        float distance = glm::distance(station->Object().Position(), cabin.Object().Position());
        if (!nearest || distance < shortest) nearest = station.Get(), shortest = distance;
    }
    return nearest;
}

bool Loader::CanServe(const XRayCabin& cabin) const {
    if (!cabin.IsActive() || !cabin.IsItemNeeded()) return false;
    SceneObject* carried = loaderStorage->Top();
    return carried ? carried->Name() == cabin.itemName : SelectItemStationForJob(cabin) != nullptr;
}

// Any cabin that lacks something, each as likely as the others.
bool Loader::FindJob() {
    cabin = nullptr;
    auto* rooms = RoomManager::Instance();
    if (!rooms) return false;
    int count = 0;
    for (const Ref<XRayRoom>& room : rooms->xrayRooms)
        for (size_t i = 0; room && i < room->cabins.size(); i++) {
            const Ref<XRayCabin>& one = room->cabins[i];
            if (one && CanServe(*one) && Random::Range(0, ++count) == 0) cabin = one;
        }
    itemStation = cabin && loaderStorage->Count() == 0 ? SelectItemStationForJob(*cabin) : nullptr;
    return bool(cabin);
}

bool Loader::IsJobOpen() const { return cabin && cabin->IsActive() && cabin->IsItemNeeded(); }

// ---- Fetching

Routine Loader::SetOut() {
    closeMoney();
    if (loaderStorage->Count() > 0) co_return;
    if (lastRoom && !lastRoom->cabins.empty()) co_await GoToCheckPoint(lastRoom->cabins[0]->stageID);
    co_await TakeLoadItem();
}

Routine Loader::GoToCheckPoint(int stage) {
    if (SceneObject* point = RoomManager::Instance()->CheckPointTo(stage))
        co_await WalkTo(point->Position(), Settings().arrival);
}

Routine Loader::TakeLoadItem() {
    constexpr int kPatience = 4;  // seconds; then it leaves with what there is
    lastRoom = nullptr;
    if (roomObject) roomObject->Show();
    if (std::exchange(isFirst, false)) co_await Seconds(3);
    if (!itemStation) co_return;
    const Ref<SceneObject>& mark = itemStation->takePoint;
    Vector3 counter = itemStation->Object().Position();
    co_await WalkTo(mark ? mark->Position() : counter, Settings().arrival);
    if (!IsJobOpen()) co_return;
    co_await LookLevelTo(Object(), counter, 0.2);
    animator->Fire("Take");
    co_await Seconds(0.5);
    for (int waited = 0; waited < kPatience; waited++) {
        itemStation->GiveItemToLoader(*loaderStorage);
        Carry();
        if (loaderStorage->is_StorageMax) break;
        co_await Seconds(1);
    }
    if (loaderStorage->Count() == 0) cabin = nullptr;  // somebody else was quicker
}

// ---- Delivering

Vector3 Loader::JobPlace() const {
    return (cabin->customerWayPoint ? *cabin->customerWayPoint : cabin->Object()).Position();
}

// One thing a visit; then it looks again who needs the next one most.
Routine Loader::Work() {
    if (loaderStorage->Count() == 0) co_return;
    lastRoom = cabin->parentRoom;
    co_await LookLevelTo(Object(), (cabin->waitPoint ? *cabin->waitPoint : cabin->Object()).Position(), 0.2);
    animator->Fire("Drop");
    co_await Seconds(0.2);
    if (IsJobOpen()) cabin->GetItemFromLoader(*loaderStorage);
    Carry();
    co_await Seconds(0.3);
}

// ---- Resting

Routine Loader::GoToWait() {
    if (loaderStorage->Count() > 0 && _trash) co_await GoTrash();
    if (busy) co_return;
    if (waitPoint) startPosition = waitPoint->Position(), startRotation = waitPoint->Euler();
    co_await LoaderBase::GoToWait();
}

Routine Loader::GoTrash() {
    constexpr Vector3 kInFrontOfIt{0, 0, -2};
    constexpr float kNear = 0.25f;
    goingWait = true;
    co_await WalkTo(_trash->Object().Position() + kInFrontOfIt, kNear);
    goingWait = false;
    if (busy) co_return;
    _trash->GetItemFromLoader(*loaderStorage);
    Carry();
}

void Loader::Rest() {
    lastRoom = nullptr;
    CallLaterReal(0.75, [this] { openMoney(); });
}

void Loader::openMoney() {
    if (money && alreadyWaiting) PopIn(*money).With(Ease::OutBack);
}
void Loader::closeMoney() {
    if (money && money->IsActiveSelf()) PopOut(*money).With(Ease::InBack);
}

void Loader::Describe(Report& report) const {
    LoaderBase::Describe(report);
    report("carries", loaderStorage ? loaderStorage->Count() : 0)("cabin", bool(cabin));
}
