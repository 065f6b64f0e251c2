// A ghost that haunts the hospital.
#pragma once
#include <vector>

#include "engine/SceneObject.h"
#include "engine/Tween.h"
#include "mechanics/player/CallsPlayer.h"

class Image;
class NavAgent;

// It drifts around a loop until somebody with a charge comes near. Then it flees, and loses strength as long
// as it doesn't get away. Caught, it costs one charge, brings one ticket, and is back after a minute. It is
// air to everybody else.
//
// Where it drifts follows from the clock, so a ghost that nobody watches or hunts costs next to nothing: it
// looks around four times a second, and pictures ask for its place.
class GhostAI final : public Component, public CallsPlayer {
public:
    enum State { Idle = -1, Wandering, Running, Death, Trapped };

    // ---- From the scene
    std::vector<Vector3> waypoints;
    float frontWall = -1000;                        // z: outside nobody could follow
    float wanderingSpeed = 2, runningSpeed = 3.2f;  // metres a second
    float totalHealth = 4;                          // seconds of pull, and a third more
    Ref<NavAgent> agent;                            // finds the way when it flees
    Ref<SceneObject> model;
    Ref<Image> healthBar;
    Ref<SceneObject> tutorialArrow;

    State currentState = Idle;
    float currentHealth = 0;
    float pain = 0;  // 0 to 1, while it is pulled
    bool isRunning = false;

    Vector3 Place() const;  // at this very moment
    bool IsCaught() const { return currentState == Death; }

    void StartWandering();
    void StartRunning();
    void StartTrapped();
    void SetHealthFull();
    void GetDamage(float damageValue);  // a second
    void ReSpawnGhost();

    std::optional<PlayerCall> CallPlayer() const override;
    void OnStarted() override;
    void OnShown() override;
    void OnHidden() override;
    void Describe(Report& report) const override;

private:
    struct Leg {
        Vector3 from{0}, to{0};
        double since = 0;  // game time
    };

    void LookAround();
    void FeelPull();
    void ComeIntoReach();
    void GetAway();
    Routine BePulled();

    // ---- Ways
    void Drift();
    void BeginLeg(Vector3 to);
    void HeadForNext();
    void CalculatePoints();
    int FarthestWaypoint() const;

    void Heal(float seconds);
    void ShowHealth(bool isShown) const;
    void StartBlink();
    void StopBlink();
    void Die();
    void SpawnTicket() const;

    int currentWaypoint = 0;
    Leg leg;
    bool isInReach = false;
    double gotAwayAt = 0;  // game time
    RunningRoutine pull;
    Tween blinkTween;
};
