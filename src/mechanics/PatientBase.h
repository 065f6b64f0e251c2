// What patients of all hospitals have in common: who they are to the room that treats them, what they hold,
// and the money that rich ones throw about.
#pragma once
#include "engine/Tween.h"
#include "mechanics/WalkingCustomer.h"

class Animator;

class PatientBase : public WalkingCustomer {
public:
    bool isVIP = false;
    bool isUsingXRAY = false;   // inside a cabin
    bool extraPatient = false;  // came along with another one and pays nothing
    bool sideMission = false;   // needs something special
    bool SendBack = false;      // a room expects them
    OwnRef<Animator> animator;  // of the body that is shown
    Ref<Animator> curteinAnimator;

    // ---- Out of a bed, and home
    virtual void WakeUp();  // sits up in it
    virtual void StandUp();
    virtual Routine SendToExit(bool DQ) = 0;

    // ---- Hands
    OwnRef<SceneObject> rHand, lHand;
    Ref<SceneObject> handObject, pharmacyItem;
    void GetObjectToHand(SceneObject& _object);
    Ref<SceneObject> RemoveObjectFromHand();
    void ReturnObject();  // to the pool

    // ---- A VIP throws two notes every 0.7 s, ten times at most after the count was set to 0.
    bool moneyThrow = false;
    int moneyThrowCount = 0;
    Routine VIPMoneyThrow(Ref<Component> roomMoney);

    // ---- Hopping on one leg, until `hopAnim` is cleared
    bool hopAnim = false;
    Routine HopAnim();

    void OnCloned() override;
    void Describe(Report& report) const override;

protected:
    virtual int VipMoneyValue() const = 0;
    virtual void KeepForTipCollector(SceneObject& note) {}
    virtual bool CanHop() const { return true; }
    void StopHopping();
    void ForgetVisit();  // all of the above as for somebody new

private:
    void ThrowNote(const SceneObject* hand, Vector3 to, int value, SceneObject& roomMoney);
    void Hop();

    Tween hopAnimSeq;
};
