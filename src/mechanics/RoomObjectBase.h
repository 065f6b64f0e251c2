// A piece of a treatment room that patients leave dirty. The room takes the next patient when all of them are
// clean again.
#pragma once
#include "mechanics/CallsPlayer.h"
#include "mechanics/ResumableWork.h"

class FillSprite;
class HelperBase;

class RoomObjectBase : public Component, public CallsPlayer {
public:
    // ---- For the room
    virtual void ObjectUsed() = 0;       // a patient was here
    virtual void CleanInstant() = 0;     // as by magic, and the room hears of it
    virtual void CleanInstantVIP() = 0;  // the room isn't told: somebody rich already walks in

    // ---- For nurses: ends when it is clean
    virtual Routine HelpeCleaning(bool premiumHelper) = 0;
    virtual void HelperLeft() = 0;  // in the middle; the next one goes on
    ResumableWork& Work() { return work; }

    // ---- Now
    bool cleaned = true;
    bool playerIn = false, helperCleaning = false;
    double dirtySince = 0;          // game time
    Ref<HelperBase> currentHelper;  // the nurse who is on the way
    int stageID = 0;

    // ---- How it is made
    Ref<FillSprite> fillImage;  // the ring; its parent holds the whole bubble
    Ref<SceneObject> helperPosition;
    bool extra = false;  // cleaned only together with another one

protected:
    ResumableWork work{*this};
};
