// The money of a treatment room: what a visit costs, and the tip that a healed patient leaves on the floor.
// There is one tip between two cleanings. Tips that lay here when the game ended lie here again.
#pragma once
#include <vector>

#include "rooms/RoomComponent.h"

class OwedMoney;

class RoomMoney : public RoomComponent {
public:
    int GetRoomPrice(bool offlineGame = false) const;  // what the reception takes for a patient
    int moneyPriceMultiply() const;                    // a tenth of it: what the chosen card says
    int GetTip() const;
    int GetAbility(int roomTip) const;  // on top of the tip

    void ThrowMoneyInRoom(SceneObject& sourceTransform);
    void ThrowMoneyInRoomEmergency(SceneObject& sourceTransform, SceneObject& dropTransform, int value);

    SceneObject* selectMoney() const;  // the next tip to be collected
    void RemoveMoney(SceneObject& money);
    void RemoveMoneyControl();  // forgets tips that are gone or on their way to somebody

    std::vector<Ref<SceneObject>> moneyPoints;  // where tips land
    std::vector<Ref<SceneObject>> moneyList;    // tips that lie here, the oldest first

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    Vector3 PlaceOnFloor() const;
    void KeepHere(SceneObject& note);
    bool LayOnAnother(SceneObject& note);
    void ThrowToPlayer(Ref<SceneObject> note);

    Ref<OwedMoney> account;
};
