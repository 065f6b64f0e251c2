// People waiting at the reception desk, one behind the other.
#pragma once
#include <vector>

#include "engine/Event.h"
#include "engine/SceneObject.h"
#include "engine/Tween.h"

class DeskBase;
class FillSprite;
class Storage;
class WalkingCustomer;

struct LineSettings {
    float startWait = 0.1f;  // seconds
    float spawnSpeed = 5, moveUpSpeed = 5;
    bool changesAcceleration = true;  // who hurries also speeds up sooner
    float notePause = 0;              // seconds between two notes of a payment; 0: one a physics step
};

// Fills its slots with patients, hands the first ones to a free room and takes the payment at the desk. Who
// comes, and who fits which room, is the business of the classes below it.
class ReceptionLine : public Component {
public:
    // The income of the player's absence is laid down at the desk. Without a listener there is
    // no desk to take it.
    static inline Event<int> OnIncomeFromElsewhere;
    static float TakingSeconds();  // for one patient, with one receptionist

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
    Event<> OnPatientTaken;  // at the desk: they are on their way to a room
    bool Isbusy = false;     // a patient is being taken, until the ring is full

    virtual Routine SpawnPatient() = 0;  // as long as the hospital is open
    virtual Routine SpawnInstant() = 0;  // one patient, for the first tutorial
    Routine AdjustLine(float fillTime);  // everybody moves up
    // More than 1 with the ability to earn more at the desk.
    static float GetAbilitiesIncomeSkill();
    int Slots() const { return lineParent ? lineParent->ChildCount() : 0; }

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

protected:
    virtual const LineSettings& Settings() const = 0;
    // One line of each desk puts it there.
    virtual void SpawnIncomeMoney(int amount) = 0;
    virtual bool PaysPassiveIncome() const = 0;
    // Slots that somebody takes besides their own.
    virtual int ExtraSlots(const WalkingCustomer& patient) const { return 0; }

    static DeskBase* Desk();  // of this hospital
    float RetryWait() const { return float(index % 10) + 0.1f; }
    int Workers() const;
    void Leave(const WalkingCustomer& patient);
    static void Hurry(WalkingCustomer& patient);  // the first patient of a new player
    Vector3 PaymentPlace() const;                 // over the first slot
    Tween StartRing(double seconds);              // the desk's
    void StopRing(Tween ring);
    // In notes of ten, one after the other. What finds no room on the pile stays owed.
    Routine SpawnMoneyCR(Vector3 position, int value);
    // One note, onto the pile, or straight to a player who stands there.
    void PutOutNote(Vector3 position, int value, std::string_view tag = "Untagged");
    void OweToPlayer(int value);  // each payment, before its notes are put out

private:
    Routine Open();
    void EmptyRing();
    void MoveUp(WalkingCustomer& patient, int slot, float hurry, bool isFirst);
};
