#include "mechanics/money/IconFlights.h"

#include <algorithm>
#include <cmath>

#include "engine/Random.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/progress/SeasonTrack.h"
#include "services/Pool.h"

// ---- Ledger

namespace {

void Pay(Currency currency, int amount) {
    if (currency != Currency::JourneyPoints) {
        if (Hospital().IsOpen()) Hospital().Wallet().Deliver(currency, amount);
    } else if (auto* journey = SeasonTrack::Instance()) {
        journey->AddXP(amount);
    }
}

const Curve& Homing() {  // draws back a little, then falls into its counter
    static const Curve curve{{0, 0, 0, -0.4f}, {0.25f, -0.04f}, {1, 1, 2.2f, 0}};
    return curve;
}

}  // namespace

int FlightLedger::Launch(Currency currency, int icons, int worth) {
    if (currency == Currency::None || icons <= 0) return 0;
    std::erase_if(flights, [](const Flight& flight) { return flight.open == 0; });
    flights.push_back({currency, icons, worth, ++lastNumber});
    if (currency != Currency::JourneyPoints && Hospital().IsOpen())
        Hospital().Wallet().Promise(currency, icons * worth);
    return lastNumber;
}

void FlightLedger::Land(int number) {
    auto flight =
        std::find_if(flights.begin(), flights.end(), [&](auto& one) { return one.number == number; });
    if (flight == flights.end() || flight->open == 0) return;
    flight->open--;
    Pay(flight->currency, flight->worth);
}

void FlightLedger::BookAll() {
    for (Flight& flight : flights)
        if (int open = std::exchange(flight.open, 0)) Pay(flight.currency, open * flight.worth);
}

int FlightLedger::OpenIcons() const {
    int sum = 0;
    for (const Flight& flight : flights) sum += flight.open;
    return sum;
}

// ---- Flights

int IconFlights::IconsFor(float count, int most) {
    return std::max(0, int(std::ceil(std::min(count, float(most)))));
}

void IconFlights::Fly(const FlightStyle& style, float count, const FlightWay& way) {
    int icons = IconsFor(count, style.mostIcons);
    int flight = way.pays ? ledger.Launch(style.pays, icons) : 0;
    for (int i = 0; i < icons; i++) {
        SceneObject* icon = pool && way.canvas && way.target ? pool->Get(style.icon) : nullptr;
        if (icon)
            icon->Need<FlyingIcon>().Start(style, way, i, flight);
        else
            ledger.Land(flight);  // nothing to see, but it is still the player's
    }
}

void IconFlights::Describe(Report& report) const {
    report("open", ledger.OpenIcons())("flying", pool && pool->Taken ? pool->Taken->ChildCount() : 0);
}

// ---- One icon

void FlyingIcon::Start(const FlightStyle& newStyle, const FlightWay& newWay, int newNumber, int newFlight) {
    style = &newStyle, way = newWay, number = newNumber, flight = newFlight;
    SceneObject& icon = Object();
    KillTweens(icon);
    icon.SetParent(way.canvas.Get(), false);
    icon.SetLocalRotation({1, 0, 0, 0});
    icon.SetLocalPosition(style->from);
    if (way.start) icon.SetPosition(way.start->Position());
    icon.SetLocalScale(style->startScale);
    style->shape == FlightStyle::Shape::Straight ? Depart() : Burst();
}

void FlyingIcon::Burst() {
    float spread = style->spread;
    Vector3 scattered{Random::decoration.Range(-spread, spread), Random::decoration.Range(-spread, spread),
                      0};
    bool isOverMiddle = style->shape == FlightStyle::Shape::Pop;
    Vector3 from = isOverMiddle ? style->from : Object().LocalPosition();
    ScaleTo(Object(), style->burstScale, style->burstSeconds).With(Ease::OutBack);
    LocalMoveTo(Object(), from + style->by + scattered, style->burstSeconds).Then([this] { Depart(); });
}

void FlyingIcon::Depart() {
    if (!way.target) return Land();
    bool isPop = style->shape == FlightStyle::Shape::Pop,
         isStraight = style->shape == FlightStyle::Shape::Straight;
    double delay = isPop ? 0 : way.delay + style->step * number;
    if (isStraight) {
        delay *= 2;
        Vector3 size = Vector3(style->isMirrored ? -1 : 1, 1, 1) * style->burstScale;
        ScaleTo(Object(), size, style->burstSeconds).After(delay).With(Ease::OutBack);
    } else {
        ScaleTo(Object(), style->landingScale, way.seconds).After(delay).With(Ease::InQuad);
    }
    double seconds = isPop ? Random::decoration.Range(0.5f, 1.5f) : way.seconds;
    Object().SetParent(way.target.Get());
    LocalMoveTo(Object(), {0, 0, 0}, seconds).After(delay).With(Homing()).Then([this] { Land(); });
}

void FlyingIcon::Land() {
    IconFlights* flights = IconFlights::Instance();
    if (!flights) return;
    if (flights->pool) flights->pool->SendBack(&Object());
    if (style->feel) style->feel();
    if (style->paysAfter > 0)
        flights->CallLaterReal(style->paysAfter, [flights, paid = flight] { flights->ledger.Land(paid); });
    else
        flights->ledger.Land(flight);
}

void FlyIcons(const FlightStyle& style, float count, const FlightWay& way) {
    if (auto* flights = IconFlights::Instance()) flights->Fly(style, count, way);
}
