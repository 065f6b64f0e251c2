// The money of a treatment room of the medical and the beauty hospital. There is one tip between two
// cleanings.
#pragma once
#include "mechanics/rooms/RoomMoneyBase.h"

class RoomMoney final : public RoomMoneyBase {
public:
    int moneyPriceMultiply() const override;
    void ThrowMoneyInRoomEmergency(SceneObject& sourceTransform, SceneObject& dropTransform, int value);

protected:
    const TipSettings& Tips() const override;

private:
    void ThrowToPlayer(Ref<SceneObject> note);
};
