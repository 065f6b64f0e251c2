// The choice of cards at a room's upgrade in the veterinary hospital: each card is another kind of room.
#pragma once
#include "mechanics/rooms/RoomChoiceBase.h"

class RoomUpgradePanelVet final : public RoomChoiceBase {
public:
    static RoomUpgradePanelVet& Make();

    // A surgery or pregnancy room never becomes a normal one again.
    void SetButtons(RoomBase& room) override;

protected:
    void AfterChoice(int index, PaidWith how) override;

private:
    void ShowPhoto(int kind, int level) const;
    void TakeAwayFirstCard() const;
    void Suggest(int kind) const;  // to whoever takes the easy way
};
