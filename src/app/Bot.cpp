#include "app/Bot.h"

#include "app/Walker.h"
#include "engine/Clock.h"
#include "engine/Navigation.h"
#include "engine/Random.h"
#include "engine/World.h"
#include "engine/interface/PanelMark.h"
#include "floor/ItemStation.h"
#include "floor/PatientSpawnerV2.h"
#include "floor/ReceptionControl.h"
#include "mechanics/HandStackBase.h"
#include "mechanics/MoneyStorage.h"
#include "mechanics/PayStation.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/ProgressBase.h"
#include "mechanics/RunningHospital.h"
#include "mechanics/ServiceField.h"
#include "mechanics/ServiceSpot.h"
#include "mechanics/Storage.h"
#include "mechanics/WalletBase.h"
#include "rooms/Room.h"
#include "rooms/RoomManager.h"
#include "rooms/RoomObject.h"
#include "rooms/SurgeryPoint.h"
#include "stations/Trash.h"
#include "stations/XRayCabin.h"

namespace {
// The nearest place where work waits. `placeOf` tells where one stands for it, if it needs anybody.
template <class Work, class PlaceOf>
std::optional<Vector3> Nearest(Vector3 here, PlaceOf placeOf) {
    std::optional<Vector3> nearest;
    for (const Work* work : World::Get().FindAll<Work>()) {
        std::optional<Vector3> place = placeOf(*work);
        if (place && (!nearest || glm::distance(*place, here) < glm::distance(*nearest, here)))
            nearest = place;
    }
    return nearest;
}

bool IsAt(Vector3 here, Vector3 place) {
    constexpr float kReach = 1;  // metres
    return glm::distance(Flat(place), Flat(here)) < kReach;
}

// A zone notices only who comes in: who stands there already when it opens has to step out and come anew.
constexpr Vector3 kStepOut{0, 0, 2};

std::optional<Vector3> TreatPatient(Vector3 here) {
    return Nearest<SurgeryPoint>(here, [](const SurgeryPoint& point) -> std::optional<Vector3> {
        if (!point.currentPatient || point.surgeryCompleted || point.helperSurgeon) return {};
        return point.Object().Position();
    });
}

std::optional<Vector3> CleanRoom(Vector3 here) {
    return Nearest<RoomObject>(here, [](const RoomObject& object) -> std::optional<Vector3> {
        if (object.cleaned || object.extra || object.helperCleaning) return {};
        return object.helperPosition ? object.helperPosition->Position() : object.Object().Position();
    });
}

std::optional<Vector3> CleanSpot(Vector3 here) {
    return Nearest<ServiceSpot>(here, [here](const ServiceSpot& spot) -> std::optional<Vector3> {
        if (spot.clean || spot.work.IsWorking(Worker::Helper)) return {};
        Vector3 place = spot.patientWaitPoint->Position();
        bool isUnnoticed = IsAt(here, place) && !spot.playerIn;
        return isUnnoticed ? place - kStepOut : place;
    });
}

// Once a walk is worth it, and then to the last note.
std::optional<Vector3> CollectMoney(Vector3 here) {
    constexpr int kWorthAWalk = 6;
    constexpr float kNear = 2.5f;  // metres
    for (auto* pile : World::Get().FindAll<MoneyStorage>()) {
        int notes = pile->moneyStorage ? pile->moneyStorage->Count() : 0;
        Vector3 place = pile->Object().Position();
        bool isNear = glm::distance(Flat(place), Flat(here)) < kNear;
        if (notes >= (isNear ? 1 : kWorthAWalk)) return place;
    }
    return {};
}

std::optional<Vector3> ServeDesk(Vector3) {
    auto* desk = ReceptionControl::Instance();
    auto* rooms = RoomManager::Instance();
    if (!desk || !rooms || desk->receptionistWorking || Hospital().Progress().receptionistCount > 0)
        return {};
    bool canTake = desk->IsSomebodyWaiting() && rooms->HasAvailableRoom();
    if (!desk->IsSomebodyTaken() && !canTake) return {};
    return desk->Object().Position();
}

// The cheapest thing for sale, once it can be paid at one go.
std::optional<Vector3> Buy(Vector3 here) {
    const PayStation* cheapest = nullptr;
    for (PayStation* pad : World::Get().FindAll<PayStation>())
        if (pad->IsOpen() && (!cheapest || pad->NeededMoney < cheapest->NeededMoney)) cheapest = pad;
    bool canPay = cheapest && Hospital().Wallet().totalCurrency >= cheapest->NeededMoney;
    if (!canPay || cheapest->justUnlockTrue || Hospital().Progress().payingContinue()) return {};
    Vector3 place = cheapest->Object().Position();
    bool isUnnoticed = IsAt(here, place) && !cheapest->is_paying;
    return isUnnoticed ? place + kStepOut : place;
}

std::optional<Vector3> FetchFromStore(Vector3 here, std::string_view item) {
    return Nearest<ItemStation>(here, [item](const ItemStation& station) -> std::optional<Vector3> {
        bool hasSome = station.itemName == item && station.myStorage->Count() > 0;
        if (!hasSome || !station.takePoint) return {};
        Vector3 place = station.takePoint->Position();
        // It had nothing to give, or nothing that anybody wished for.
        bool isUnnoticed = station.playerIn && !station.IsHandingOut();
        return isUnnoticed ? place + kStepOut : place;
    });
}

// What a patient wishes for, from its station to the room.
std::optional<Vector3> FulfilWish(Vector3 here) {
    auto* missions = SideMissionManager::Instance();
    if (!missions || !missions->sideMissionStarted || !missions->currentMissionTransform) return {};
    std::string_view wish = ItemStation::NameOf(ItemStation::ItemType(missions->currentMission));
    const HandStackBase& hands = Hospital().Hand();
    if (hands.FindCarried(wish)) return missions->currentMissionTransform->Position();
    if (hands.handStorage->is_StorageMax || hands.handStorage->carrysMissionItem) return {};
    return FetchFromStore(here, wish);
}

// A full hand from the store to a cabin or a field that has run dry. What nobody needs any more goes into the
// bin.
std::optional<Vector3> BringSupplies(Vector3 here) {
    const Storage* hand = Hospital().Hand().handStorage.Get();
    const SceneObject* carried = hand ? hand->Top() : nullptr;
    if (!carried) {
        for (const auto* cabin : World::Get().FindAll<XRayCabin>())
            if (cabin->batteryLife == 0)
                if (auto store = FetchFromStore(here, cabin->itemName)) return store;
        for (const auto* field : World::Get().FindAll<ServiceField>())
            if (field->stock->Count() == 0)
                if (auto store = FetchFromStore(here, field->Goods().brought)) return store;
        return {};
    }
    auto store = FetchFromStore(here, carried->Name());
    if (store && IsAt(here, *store) && !hand->is_StorageMax) return store;  // until both hands are full
    auto cabin = Nearest<XRayCabin>(here, [&](const XRayCabin& one) -> std::optional<Vector3> {
        if (!one.IsItemNeeded() || one.itemName != carried->Name()) return {};
        Vector3 place = one.takePoint->Position();
        bool isUnnoticed = IsAt(here, place) && !one.playerIN;
        return isUnnoticed ? place - kStepOut : place;
    });
    if (cabin) return cabin;
    auto field = Nearest<ServiceField>(here, [&](const ServiceField& one) -> std::optional<Vector3> {
        if (!one.HasRoom() || one.Goods().brought != carried->Name()) return {};
        Vector3 place = one.takePoint->Position();
        return IsAt(here, place) ? place + kStepOut : place;  // it takes all on one visit
    });
    if (field) return field;
    return Nearest<Trash>(here, [](const Trash& bin) { return std::optional(bin.zone->Position()); });
}

// Supplies come early: while a cabin is dry nobody in its line gets on.
constexpr Bot::Errand kErrands[] = {Buy,          FulfilWish, BringSupplies, CollectMoney,
                                    TreatPatient, CleanRoom,  CleanSpot,     ServeDesk};

}  // namespace

void Bot::OnFrame() {
    if (Clock::Get().GameSeconds() >= nextLook) ChoosePlace();
    if (Walker::StepTowards(place)) strollEnds = 0;
}

void Bot::ChoosePlace() {
    if (const PanelMark* panel = PanelMark::Uppermost()) panel->TakeEasyWay();
    constexpr double kLookAround = 0.5, kLongestStroll = 15, kLongestErrand = 20;  // seconds
    PlayerBase* player = Walker::Player();
    if (!player) return;
    double now = Clock::Get().GameSeconds();
    Vector3 here = player->Object().Position();
    nextLook = now + kLookAround;
    std::optional<Vector3> wish;
    if (errand && now < errandEnds) wish = errand(here);  // what was begun is finished first
    for (size_t i = 0; i < std::size(kErrands) && !wish; i++) {
        errand = kErrands[i];
        errandEnds = now + kLongestErrand;
        wish = errand(here);
    }
    if (wish) {
        place = *wish;
        strollEnds = 0;
        return;
    }
    errand = nullptr;
    if (now < strollEnds) return;
    constexpr float kStroll = 8;  // metres
    Vector3 stroll = here + Vector3(Random::Range(-kStroll, kStroll), 0, Random::Range(-kStroll, kStroll));
    place = Navigation::Get().NearestFloor(stroll, kStroll).value_or(here);
    strollEnds = now + kLongestStroll;
}
