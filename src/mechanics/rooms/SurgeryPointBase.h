// The place in a treatment room where a doctor works.
#pragma once
#include "mechanics/player/CallsPlayer.h"
#include "mechanics/progress/GuideSteps.h"
#include "mechanics/rooms/WorkPlace.h"

class SceneObject;

// Shown while a patient needs somebody here. Player and doctors take turns, never both at once, and what one
// has left the other finishes. The room waits for `surgeryCompleted`.
class SurgeryPointBase : public WorkPlace, public CallsPlayer {
public:
    std::optional<GuideArrow> tutorialArrow;  // over it, at the latest until somebody has worked here

    bool helperSurgeon = false;  // a doctor works here
    bool surgeryCompleted = false;
    bool isPlayersWork = false;  // it was the player who completed it
    Event<> OnPlayerSurgeonCompleted;
    bool doctorEventAdded = false;  // the doctor tutorial listens already

    // ---- For doctors
    Routine StartHelperSurgeon() { return WorkAsHelper(); }  // their job waits for its end
    virtual const SceneObject* PlaceOfPatient() const = 0;   // whom a doctor looks at

    std::optional<PlayerCall> CallPlayer() const override;

    void OnCreated() override;
    void OnShown() override;
    void OnHidden() override;
    void Describe(Report& report) const override;

protected:
    virtual void HealEffect(bool on) = 0;       // of everybody who is treated here
    virtual void EndTreatment(Worker who) = 0;  // and forget them
    void OpenAnew();                            // also when it is still open for somebody else

    bool HasWork() const override { return !surgeryCompleted && !helperSurgeon; }
    float SecondsFor(Worker) const override { return 1; }
    void Began(Worker who) override;
    void Paused(Worker who) override;
    void Finished(Worker who) override;

private:
    // A room that is rebuilt takes its bubbles in, wherever they stand at that moment.
    void HandleDocSign(int level);

    bool opensAnew = false;  // so the arrow stays
};
