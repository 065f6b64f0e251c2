// The treatment rooms and cabin rooms of the veterinary hospital.
#pragma once
#include "mechanics/rooms/RoomRegistry.h"

class PetPlace;
class RoomVet;
class XRayCabinVet;
class XRayRoomVet;

class RoomManagerVet final : public RoomRegistry<RoomVet, XRayRoomVet, XRayCabinVet>,
                             public Single<RoomManagerVet> {
public:
    RoomVet* GetAvailableRoom() const;  // the first
    RoomVet* GetAvailableNormalRoom() const;
    RoomVet* GetAvailableSurgeryRoom() const;
    RoomVet* GetAvailablePregnatRoom() const;

    // Any room but those for births. Whoever is inside goes.
    RoomVet* GetRoomForVip() const;
    int VipGoRoomNumber() const;

    // Where treated pets may go next, each as likely as the other. They enter themselves when they open.
    std::vector<PetPlace*> petPlaces;

    void OnCreated() override { BecomeInstance(); }

protected:
    int FirstFarStage() const override { return 1; }
};
