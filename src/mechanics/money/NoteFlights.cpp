#include "mechanics/money/NoteFlights.h"

#include <algorithm>

#include "engine/Physics.h"
#include "engine/Random.h"
#include "engine/Tween.h"
#include "mechanics/money/FlightTable.h"
#include "mechanics/money/MoneyNotes.h"
#include "mechanics/money/WalletBase.h"

void NoteFlights::Fly(SceneObject& money, SceneObject& target, int credit, NoteWay way, Callback whenLanded) {
    constexpr float kSpread = 0.5f, kHeight = 4;
    Flight* flight = Find(money);
    int promised = flight ? flight->credit : money.Tag() == kBagIncome ? NoteValue(money) : 0;
    Hospital().Wallet().Promise(Currency::Money, credit - promised);
    SettleNote(money);
    if (!flight) {
        auto free = std::find_if(flights.begin(), flights.end(), [](const Flight& one) { return !one.note; });
        flight = free != flights.end() ? &*free : &flights.emplace_back();
    }
    *flight = {money, target, credit, way, std::move(whenLanded)};

    money.SetParent(nullptr);
    money.SetLayer(Layer::MoneyInFlight);
    KillTweens(money);
    Vector3 top = money.Position();
    top += Vector3(Random::Range(-kSpread, kSpread), 0, Random::Range(-kSpread, kSpread));
    top.y = kHeight;
    Vector3 spin(float(Random::Range(0, 360)), float(Random::Range(0, 360)), Object().Euler().z + 180);
    RotateTo(money, FromEuler(spin), way.rise).With(Ease::Linear);
    MoveTo(money, top, way.rise).With(Ease::Linear).Then([this, &money] { Shrink(money); });
}

void NoteFlights::Shrink(SceneObject& money) {
    Flight* flight = Find(money);
    if (!flight) return;
    OnTop();
    ScaleTo(money, money.LocalScale() / flight->way.smaller, flight->way.shrink)
        .With(Ease::Linear)
        .Then([this, &money] { FlyHome(money); });
}

void NoteFlights::FlyHome(SceneObject& money) {
    Flight* flight = Find(money);
    if (!flight) return;
    if (!flight->target) return Land(money);
    money.SetParent(flight->target.Get());
    LocalMoveTo(money, Vector3(0), flight->way.home).With(flight->way.ease).Then([this, &money] {
        Land(money);
    });
}

void NoteFlights::Land(SceneObject& money) {
    Flight* flight = Find(money);
    if (!flight) return;
    int credit = flight->credit;
    Callback whenLanded = std::move(flight->whenLanded);
    *flight = {};
    Landing(money, credit);
    ReturnNote(money);
    Hospital().Wallet().Deliver(Currency::Money, credit);
    if (whenLanded) whenLanded();
}

NoteFlights::Flight* NoteFlights::Find(const SceneObject& money) {
    for (Flight& flight : flights)
        if (flight.note == &money) return &flight;
    return nullptr;
}

int NoteFlights::OpenAmount() const {
    int open = 0;
    for (const Flight& flight : flights)
        if (flight.note) open += flight.credit;
    return open;
}

void NoteFlights::TestCollect() {
    for (const Ref<SceneObject>& money : moneys)
        if (money && player) MoneyCollectAnimation(*money, *player, 1);
}

void NoteFlights::CreditAll() {
    int open = OpenAmount();
    for (Flight& flight : flights) flight.credit = 0;
    if (open != 0 && Hospital().IsOpen()) Hospital().Wallet().Deliver(Currency::Money, open);
}

// ---- Icons

void NoteFlights::UIStarEffect(SceneObject* destination, float count, SceneObject* gameCanvas, float duration,
                               float delay) {
    FlyIcons(FlightTable::kStar, count, {gameCanvas, nullptr, destination, duration, delay});
}

void NoteFlights::UIGemEffect(SceneObject* destination, float count, SceneObject* gameCanvas, float duration,
                              float delay, bool addGem) {
    FlyIcons(FlightTable::kGem, count, {gameCanvas, nullptr, destination, duration, 2 * delay, addGem});
}
