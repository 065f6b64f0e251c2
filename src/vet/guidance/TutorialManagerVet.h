// Leads a new player by the hand, in the veterinary hospital.
#pragma once
#include <string>

#include "mechanics/progress/TutorialBase.h"

class OwnershipVet;
class RoomVet;
class ServiceField;
class XRayCabinVet;

// A lesson that the end of a game cuts off isn't given again: by then the player has seen what it is
// about.
class TutorialManagerVet final : public TutorialBase, public Single<TutorialManagerVet> {
public:
    using Single<TutorialManagerVet>::Instance;

    // ---- What the scene sets
    Ref<RoomVet> tutorialRoom1;
    Ref<OwnershipVet> firstOwnership;  // pad of the second room
    Ref<SceneObject> batteryTakeArea, bloodTakeArea, foodTakeArea;
    std::vector<Ref<XRayCabinVet>> cabins, bloodcabins;
    Ref<ServiceField> gameArea;

    bool Compass = true;  // may show what is for sale

    void HoldBackPads();  // until the first tutorial comes to them
    Routine FirstTutorial();
    // ---- Begun by a purchase
    Routine XRAYTutorial();
    Routine BloodTutorial();
    Routine GameAreaTutorial();

    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    bool IsFirstLesson() const override { return firstTutorialIsActive; }
    Routine TakeFirstPatient();
    Routine TakeTutorial(Ref<SceneObject> area, std::string item, std::function<bool()> isNeeded);
    Routine SupplyTutorial(Ref<SceneObject> area, std::vector<Ref<XRayCabinVet>> dry, bool visitsEach);

    bool firstTutorialIsActive = false;
};
