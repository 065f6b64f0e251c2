// The chair where hair is dyed.
#pragma once
#include "engine/SceneObject.h"
#include "mechanics/guests/OwnCustomers.h"
#include "mechanics/guests/WaitLine.h"
#include "mechanics/player/CallsPlayer.h"
#include "stations/DyeRecipe.h"

inline constexpr double kHopSeconds = 0.25;  // onto the chair

class HairDyeCustomer;
class HairDyeCustomerPoint;
class HairDyeHelper;
class HairDyeStorage;
class ModelView;
class Storage;

// One guest sits in the chair under a sign with the colour they want, the others read the newspaper in line.
// Their hair takes the colour of the bottle that they get. A wrong one is paid for all the same, but it makes
// nobody happy.
class HairDyeStation final : public Component,
                             public Single<HairDyeStation>,
                             public CallsPlayer,
                             public OwnCustomers {
public:
    using DyeType = ::DyeType;

    // ---- What the scene sets
    std::vector<DyeRecipe> recipeList;  // the first that fits counts
    WaitLine<HairDyeCustomer> waitingCustomers;
    Ref<SceneObject> chair;             // turns to the mirror and back
    Ref<SceneObject> chairSitPosition;  // on it
    Ref<SceneObject> chairDestination;  // in front of it
    std::string animationController;    // of whoever sits there
    Ref<SceneObject> orderSign;         // over the chair, with one of the next two on it
    Ref<ModelView> orderImage;          // in the colour that is wanted
    Ref<SceneObject> specialOrder;      // of special customers
    Ref<SceneObject> emojiParticle;     // three happy faces, then three sad ones
    Ref<HairDyeCustomerPoint> hairDyeCustomerPoint;
    std::vector<Ref<HairDyeStorage>> shelves;
    Ref<HairDyeHelper> helper;
    Ref<Storage> moneyStorage;
    bool invitesCustomers = false;   // some come for their hair alone
    Ref<SceneObject> spawnPosition;  // where those come from and leave to
    Ref<SceneObject> tutorialSpawnPoint;

    // ---- Guests
    bool ThereIsSpaceInLine() const;
    bool HasHelper() const;  // who needs nobody else
    void SendCustomerHere(HairDyeCustomer& customer);
    HairDyeCustomer* SpawnPatientForTutorial(DyeType requestedNeed, bool isSpecial = false);

    // ---- Colours
    Color GetOrderColor(DyeType dye) const;              // black when nobody knows how to mix it
    std::vector<DyeType> ColoursFor(DyeType dye) const;  // to be fetched one after the other
    std::optional<PlayerCall> CallPlayer() const override;
    // Something is added to the bottle in the player's or the helper's hand. What makes no colour changes
    // nothing.
    void Mixing(DyeType holdingDye, DyeType targetDye, SceneObject& dyeBottleParent) const;
    void HelperMixing(DyeType holdingDye, DyeType targetDye, SceneObject& dyeBottleParent,
                      HairDyeHelper& helper) const;
    static void OpenDyeVisual(const SceneObject& dyeBottleParent, DyeType dyeIndex);

    void OnCreated() override { BecomeInstance(); }
    void OnStarted() override { Run(Open()); }
    void OnZoneLeave(Collider& other) override;
    void Describe(Report& report) const override;

private:
    Routine Open();
    void InviteCustomer() override;
    HairDyeCustomer* SpawnPatient(DyeType need, bool isSpecial, const SceneObject& place);

    // ---- A guest's stay
    Routine SendCustomerToWait(Ref<HairDyeCustomer> customer);
    Routine WaitInLine(Ref<HairDyeCustomer> customer);
    bool IsNext(const HairDyeCustomer& customer) const;
    Routine SendCustomerToChair(Ref<HairDyeCustomer> customer);
    Routine PatientHairReaction(Ref<HairDyeCustomer> customer);
    void ShowOrder(const HairDyeCustomer& customer);
    void PlayEmojiParticle(bool happy);
    void SpawnMoney(Vector3 position);
    void FreeChair();

    const DyeRecipe* ResultOf(DyeType held, DyeType added) const;

    Ref<HairDyeCustomer> guest;  // has the chair, or is on the way to it
    int patientInLine = 0;       // how many came for their hair alone
};
