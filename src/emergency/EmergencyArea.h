// The emergency ward. An ambulance brings a wave of patients, and the player fetches the kit that each of
// them needs before the time is up. Whoever still lies in a bed then is lost, unless a video saves them all.
// Beds that were used have to be cleaned before the next wave can come.
#pragma once
#include <array>
#include <vector>

#include "engine/Component.h"
#include "engine/SceneObject.h"

class AmbulanceTimer;
class EmergencyArrivals;
class EmergencyBed;
class EmergencyHelper;
class EmergencyItemStation;
class EmergencyMood;
class EmergencyPanel;
class Ownership;
class PayStation;

class EmergencyArea final : public Component, public Single<EmergencyArea> {
public:
    enum class Wave {
        None,     // none has come yet
        Running,  // patients come, and the time runs once the board has been shown
        TimeUp,   // the player may still save everybody by a video
        Won,
        Lost,
    };

    // ---- What others ask
    bool waveActive() const { return wave == Wave::Running; }
    bool waveFailed() const { return wave == Wave::Lost; }
    bool playerIn = false;         // the player is in the ward
    bool inAmbulanceArea = false;  // ... or before it; told by the player
    bool blocked = false;          // a room is being chosen: no wave begins
    int curedWaveCustomerCount = 0, waveCustomerCount = 0;
    bool IsAllBedsClear() const;
    EmergencyBed* CheckForHelperJob() const;  // the first dirty bed where the player isn't
    float WaveTime() const;                   // seconds
    static bool KnowsWaves();                 // the lesson is over

    // ---- The loop
    void OpenEmergency();       // its wing was bought: from now on its own pad can be, too
    void Countdown();           // to the next wave; it waits until every bed is clear, and runs only once
    void StartWaveCountdown();  // the time of the wave runs from now on
    void IncreaseWaveCount();   // the lesson was passed
    void CountDownEnded();      // the time is up: the board offers a way out
    void FailBoardClosed();     // without a video the wave is lost now
    void SuccessfullWave();     // all are cured, or saved by a video

    // ---- Told by beds
    void PatientCured();
    void NotifyHelper();  // a bed wants to be cleaned

    // ---- Asked for by the board
    void WaitingRemove();    // a video has saved those who wait ...
    void inBedHealth();      // ... and those who lie
    void Reward(int prize);  // lays it out as notes

    void UIAnimatorActive(bool open);  // the time in the HUD
    Routine OpenHelperUpgrades(bool active, float delay);

    // ---- From the scene
    std::vector<Ref<EmergencyBed>> bedList;
    std::array<Ref<EmergencyItemStation>, 3> itemStations;  // by kit
    Ref<EmergencyArrivals> arrivals;
    Ref<EmergencyMood> mood;
    Ref<AmbulanceTimer> ambulanceTimer;
    Ref<EmergencyPanel> emergencyPanel;
    Ref<EmergencyHelper> helper;
    Ref<Ownership> emergencyOwnership;        // its own pad
    Ref<SceneObject> helperOwnership;         // the nurse's
    std::vector<Ref<SceneObject>> _upgrades;  // hers
    Ref<SceneObject> moneyShowPoint, cameraDeathTransform, cryingKickingPeoples, cleanSign;

    void OnCreated() override { BecomeInstance(); }
    void Describe(Report& report) const override;

private:
    Wave wave = Wave::None;
};
