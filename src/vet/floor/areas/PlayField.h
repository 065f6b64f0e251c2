// The playground of the veterinary hospital. Healed pets come here on their way home.
#pragma once
#include "mechanics/rooms/ServiceField.h"
#include "vet/floor/areas/PetPlace.h"

class PlayToy;

// Their owners buy them a stick for each game. A box of food makes eight of them.
class PlayField final : public ServiceField, public PetPlace, public Single<PlayField> {
public:
    PlayToy* GetCleanToy() const;  // may still be dirty
    const ServiceGoods& Goods() const override;
    // All but those with newborns.
    bool Invite(PatientVet& patient, const RoomVet& from) override;

    void OnStarted() override;
};
