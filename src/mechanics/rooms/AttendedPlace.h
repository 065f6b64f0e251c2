// A chair or a tub with a line before it. The player serves one after the other, until the scene shows an
// attendant who does all of it.
#pragma once
#include "mechanics/guests/PatientBase.h"
#include "mechanics/guests/WaitLine.h"
#include "mechanics/player/CallsPlayer.h"
#include "mechanics/rooms/ResumableWork.h"

class FillSprite;
class Storage;
class TaskFillPolish;

class AttendedPlace : public Component, public CallsPlayer {
public:
    // ---- What the scene sets
    WaitLine<PatientBase> patientList;
    Ref<FillSprite> fillImage;
    Ref<TaskFillPolish> workBubble;  // with the ring
    Ref<Storage> moneyStorage;
    Ref<SceneObject> helperObject;  // the attendant
    Ref<Animator> helperAnimator;

    int patientInLine = 0;  // on their way or waiting
    bool playerIn = false;
    ResumableWork work{*this};

    // The fee: to the player at once when they stand at the pile. A full pile takes no more.
    void SpawnMoney(Vector3 position);
    std::optional<PlayerCall> CallPlayer() const override;

    void OnCreated() override;
    void OnShown() override { Run(HelperCheck()); }
    void OnHidden() override;
    void OnZoneEnter(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
    void Describe(Report& report) const override;

protected:
    bool HasAttendant() const;
    bool IsAttended() const { return playerIn || HasAttendant(); }
    Worker WhoWorks() const { return HasAttendant() ? Worker::Helper : Worker::Player; }

    virtual const char* Service() const = 0;  // its row in the table of rewards
    virtual int Bonus() const { return 0; }   // on top of a fee that flies straight to the player
    virtual void PlayerCame() {}
    virtual void Proceed() = 0;  // somebody came, left or got done: goes on with the work, or rests
    virtual void ShowPlayer(bool works) {}

    void ShowWork(bool goesOn);
    void ShowDemand() { ShowBubble(IsWanted()); }  // calls the player for as long as anybody waits
    void ShowBubble(bool isShown);

private:
    bool IsWanted() const { return patientList.Count() > 0 || work.IsWorking(); }
    Routine HelperCheck();

    bool isBubbleShown = false, isPlayerShown = false;
};
