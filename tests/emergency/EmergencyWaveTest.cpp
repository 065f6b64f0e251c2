// Whole waves in the real ward: siren, kits, beds, and what is left when they have ended.
#include "content/hospital/EmergencyWaves.h"
#include "content/hospital/People.h"
#include "content/hospital/PoolKinds.h"
#include "content/hospital/Services.h"
#include "emergency/AmbulanceTimer.h"
#include "emergency/EmergencyActivator.h"
#include "emergency/EmergencyArea.h"
#include "emergency/EmergencyArrivals.h"
#include "emergency/EmergencyBed.h"
#include "emergency/EmergencyItemStation.h"
#include "emergency/WaveRules.h"
#include "engine/Stage.h"
#include "floor/Patient.h"
#include "floor/PlayerStorageManage.h"
#include "mechanics/MoneyStorage.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/Storage.h"
#include "services/GameTables.h"

namespace {
constexpr Vector3 kOutside{-18, 0, -13};

struct Ward : Stage {
    explicit Ward(bool knowsWaves = true) {
        OpenTables({"Times", "Multipliers", "Rewards"});
        Store().SetInt("EmergencyTutorialX", knowsWaves);
        HudView hud = AddServices(0);
        AddPool();
        area = AddEmergencyRoom(Put("Stage"));
        AddPlayer(kOutside, hud.joystick);
        Wait(3);
    }
    ~Ward() { Hospital().SetIndex(0); }

    EmergencyBed& Bed(size_t number = 0) const { return *area->bedList[number]; }
    static void StandAt(Vector3 place, double seconds) {
        Hospital().Player().PutAt(place);
        Wait(seconds);
    }
    template <class Test>
    static bool WaitFor(Test test, int seconds) {
        for (int i = 0; i < 10 * seconds && !test(); i++) Wait(0.1);
        return test();
    }

    void BeginWave() const {
        REQUIRE(WaitFor([this] { return area->WaitsForPlayer(); }, 400));
        StandAt(area->_emergencyActivator->Object().Position(), 0.5);
        REQUIRE(area->waveActive());
    }
    void Fetch(int kit) const {
        area->itemStations[size_t(kit)]->SetActiveStation(true);
        StandAt(area->itemStations[size_t(kit)]->takePoint->Position(), 1);
    }
    void BringTo(EmergencyBed& bed) const { StandAt(bed.dropPoint->Position(), 0.2); }
    // The player fetches one kit after the other until the wave is over.
    void Work() const {
        while (area->waveActive()) {
            for (const auto& bed : area->bedList) {
                if (!bed->IsCalling()) continue;
                Fetch(int(bed->type));
                BringTo(*bed);
            }
            Wait(0.1);
        }
    }
    void CleanAll() const {
        for (const auto& bed : area->bedList) {
            if (!bed->dirtyBed) continue;
            StandAt(kOutside, 0.2);
            StandAt(bed->dropPoint->Position(), 6);
        }
    }

    Ref<EmergencyArea> area;
};
}  // namespace

TEST_CASE("a wave ends with free beds, whatever its end, and the next one comes") {
    enum class End { Cured, Abandoned, SavedByVideo };
    struct {
        const char* story;
        bool knowsWaves;
        End end;
        bool isWon;
    } cases[] = {
        {"the lesson's own wave, won", false, End::Cured, true},
        {"the lesson's own wave, lost", false, End::Abandoned, false},
        {"a wave that nobody cared for", true, End::Abandoned, false},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Ward ward(c.knowsWaves);
        ward.BeginWave();
        if (c.end == End::Cured)
            ward.Work();
        else
            ward.StandAt(kOutside, 90);
        CHECK(ward.area->IsWaveOver());
        CHECK(ward.area->waveFailed() == !c.isWon);
        ward.Wait(10);
        CHECK(ward.area->arrivals->currentPatients.empty());
        CHECK(ward.Bed().dirtyBed);
        ward.CleanAll();
        CHECK(ward.area->IsAllBedsClear());
        CHECK_FALSE(Hospital().Player().moveBlocked);
        CHECK_FALSE(Hospital().Player().playerBusy);
        ward.BeginWave();
    }
}
