// People waiting at the reception desk, one behind the other.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class FillSprite;
class Storage;
class WalkingCustomer;

struct LineSettings {
    float startWait = 0.1f;  // seconds
    float spawnSpeed = 5, moveUpSpeed = 5;
    int firstStageWithCheckPoint = 2;  // rooms further off are reached by a way point
};

// Fills its slots with patients, hands the first ones to a free room and takes the payment at the desk. Who
// comes, and who fits which room, is the business of the classes below it.
class ReceptionLine : public Component {
public:
    int index = 1;                    // a full line looks again after (index mod 10) + 0.1 seconds
    Ref<SceneObject> spawnPosition;   // where new patients appear
    Ref<SceneObject> lineParent;      // its children are the slots, the first at the desk
    Ref<Storage> moneyStorage;        // the desk's pile
    float patientTypeMultiplier = 1;  // for moving up
    std::vector<Ref<WalkingCustomer>> patientList;  // standing, the first at the desk
    std::vector<Ref<WalkingCustomer>> adjustList;   // with those still walking in
    Ref<FillSprite> fillImage;                      // the desk's ring, lent while this line is served
    bool firstTutorial = false;  // nobody comes by themselves while the first tutorial runs
    bool playerIn = false, vibActive = false, lineAdjusting = false;

    virtual Routine SpawnPatient() = 0;
    Routine AdjustLine(float fillTime);  // everybody moves up
    // More than 1 with the ability to earn more at the desk.
    static float GetAbilitiesIncomeSkill();
    int Slots() const { return lineParent ? lineParent->ChildCount() : 0; }

    void OnCreated() override;
    void OnStarted() override;

protected:
    virtual const LineSettings& Settings() const = 0;
    // How many slots somebody takes besides their own.
    virtual int ExtraSlots(const WalkingCustomer& patient) const { return 0; }
    virtual float MoveUpFactor(float fillTime) const;
    float RetryWait() const { return float(index % 10) + 0.1f; }
};
