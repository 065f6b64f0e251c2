// The place in a treatment room where a doctor works.
#pragma once
#include "engine/Event.h"
#include "mechanics/CallsPlayer.h"
#include "mechanics/ResumableWork.h"

class FillSprite;
class SceneObject;

// Shown while a patient needs somebody here. Player and doctors take turns, never both at once, and what one
// has left the other finishes. The room waits for `surgeryCompleted`.
class SurgeryPointBase : public Component, public CallsPlayer {
public:
    Ref<FillSprite> fillImage;
    Ref<SceneObject> tutorialArrow;  // over it, until somebody comes

    ResumableWork work{*this};  // `progress` survives a break
    bool playerIn = false, helperSurgeon = false;
    bool surgeryCompleted = false;
    bool isPlayersWork = false;  // it was the player who completed it
    Event<> OnPlayerSurgeonCompleted;
    bool doctorEventAdded = false;  // the doctor tutorial listens already

    // ---- For doctors
    virtual Routine StartHelperSurgeon() = 0;               // their job waits for its end
    virtual void HelperLeft() = 0;                          // in the middle; the next one goes on
    virtual const SceneObject* PlaceOfPatient() const = 0;  // whom a doctor looks at
};
