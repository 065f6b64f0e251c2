// The money of a treatment room for pets: what a visit costs, and the tips that lie here.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class RoomMoneyVet : public Component {
public:
    std::vector<Ref<SceneObject>> moneyPoints;  // the second one is where tips land
    std::vector<Ref<SceneObject>> moneyList;    // tips that lie here, the oldest first

    int GetRoomPrice(bool offlineGame = false) const { return 20; }  // what the reception takes for a patient
    void ThrowMoneyInRoom(SceneObject& sourceTransform) {}
    SceneObject* selectMoney() const { return nullptr; }  // the next tip to be collected
};
