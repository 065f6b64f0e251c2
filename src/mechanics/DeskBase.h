// The reception desk of a hospital.
#pragma once
#include "engine/SceneObject.h"

class FillSprite;
class TaskFillPolish;

// Serves its lines while the player stands in its zone or a receptionist works here, one after the other.
class DeskBase : public Component {
public:
    bool loadingPanelClosed = false;  // the loading overlay has gone, people may be served
    Ref<FillSprite> fillImage;        // the ring that fills while a patient is taken
    Ref<TaskFillPolish> taskFillPolish;
    bool receptionistWorking = false;  // the player isn't needed here
    bool playerIn = false;
    bool sameRoom = false;  // a line keeps sending patients to the room that it has chosen

    int activeReceptionist() const;  // how many work here, 0 to 3
    int Workers() const;             // the same for timing, 1 to 3
    void CheckSound(bool active);

    void OnCreated() override;
    void OnStarted() override;
    void OnZoneEnter(Collider& other) override;
    void OnZoneLeave(Collider& other) override;
    void Describe(Report& report) const override;

protected:
    virtual Routine ServeTurn() = 0;
    virtual void PlayerLeft() {}  // the lines stop trembling

private:
    Routine WorkAllDay();
};
