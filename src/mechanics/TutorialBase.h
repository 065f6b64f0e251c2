// A new player's first minutes in a hospital: where to stand, what to clean, what to buy.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class PayStation;
class ReceptionLine;
class RoomBase;
class RoomObjectBase;

// Holds the steps that all hospitals teach. Each ends when the player has done it, in whatever order.
class TutorialBase : public Component {
public:
    // ---- What the scene sets
    Ref<ReceptionLine> spawner;            // the line in which the first patient waits
    Ref<SceneObject> receptionArrowPoint;  // over the player's place at the desk
    Ref<SceneObject> ReceptionArea;        // its mark on the floor, which beats while the player should come
    Ref<SceneObject> TutorialInfinty;      // shows how to walk

    bool customerOut = false;  // somebody has been treated: now rooms may be cleaned

    void KnowWalking() { first = false; }  // nobody needs to show it
    void OnStarted() override;

protected:
    Routine ReceptionTutorial();
    Routine RoomTutorial(Ref<RoomBase> room, std::vector<Ref<RoomObjectBase>> objects);
    Routine OwnershipTutorial(Ref<PayStation> pad);

private:
    Routine InfinityClose();
    Routine RoomObjectTutorial(Ref<RoomObjectBase> object);

    bool waitingForReception = false, first = true;
};
