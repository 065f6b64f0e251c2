// Prizes fly as icons to their counter.
#pragma once
#include <string_view>
#include <vector>

#include "engine/SceneObject.h"
#include "mechanics/money/Currency.h"
#include "services/MervikVibration.h"

class Curve;
class Pool;

// Money in the air is already the player's, and kept as theirs: it counts up as it lands, and what has not
// landed when the scene ends, or the game pauses or quits, is booked at once.
class FlightLedger {
public:
    int Launch(Currency currency, int icons, int worth = 1);  // the flight's number; 0: it is worth nothing
    void Land(int flight);
    void BookAll();
    int OpenIcons() const;

private:
    struct Flight {
        Currency currency = Currency::None;
        int open = 0, worth = 1;
        int number = 0;
    };
    std::vector<Flight> flights;
    int lastNumber = 0;
};

// How the icons of an effect behave. Whatever a flight needs stands in its style, which lives for good.
struct FlightStyle {
    enum class Shape {
        Pop,       // bursts out over the middle of the canvas and leaves at once, each in its own time
        Straight,  // one after the other
        Burst,     // bursts out around its start, then leaves one after the other
    };
    static constexpr int kAll = 1000;

    const char* icon;                // a kind of the icons' pool
    Currency pays = Currency::None;  // for each icon that lands, when the caller asks for it
    Shape shape;
    int mostIcons = kAll;
    float spread = 200;  // units
    float burstSeconds = 0.3f;
    float startScale = 0, burstScale = 2, landingScale = 1;
    double step = 0.05;  // seconds between two departures
    bool isMirrored = false;
    void (*feel)() = MervikVibration::VibrateLight;  // of each landing; none for what comes by the dozen
    double paysAfter = 0;    // seconds after the landing, whatever the speed of the game
    Vector3 from{0}, by{0};  // its own start on the canvas, and the way of the burst
};

// From where to where.
struct FlightWay {
    Ref<SceneObject> canvas, start, target;  // no start: the middle of the canvas
    double seconds = 1, delay = 0;
    bool pays = false;
};

// Throws the icons and books what they are worth. It lies on a canvas over everything.
class IconFlights : public Component, public Single<IconFlights> {
public:
    Ref<Pool> pool;

    // One icon for each whole number from 0 on that is below `count`.
    static int IconsFor(float count, int most = FlightStyle::kAll);
    void Fly(const FlightStyle& style, float count, const FlightWay& way);

    FlightLedger ledger;

    void OnCreated() override { BecomeInstance(); }
    void OnHidden() override { ledger.BookAll(); }
    void OnPaused() override { ledger.BookAll(); }
    void OnQuitting() override { ledger.BookAll(); }
    void Describe(Report& report) const override;
};

// On its way: a component of every icon in the pool.
class FlyingIcon final : public Component {
public:
    void Start(const FlightStyle& newStyle, const FlightWay& newWay, int newNumber, int newFlight);

private:
    void Burst();
    void Depart();
    void Land();

    const FlightStyle* style = nullptr;
    FlightWay way;
    int number = 0, flight = 0;
};

// Where no canvas stands ready for them, nothing flies.
void FlyIcons(const FlightStyle& style, float count, const FlightWay& way);
