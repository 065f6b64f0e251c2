// Every treatment room and cabin room of the veterinary hospital, and who may go where next.
#pragma once
#include <vector>

#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/StartOrder.h"

class RoomVet;
class XRayCabinVet;
class XRayRoomVet;

class RoomManagerVet : public Component, public Single<RoomManagerVet> {
public:
    static constexpr int kOrder = StartOrder::Registries;

    std::vector<Ref<RoomVet>> hospitalRoomList;
    std::vector<Ref<XRayRoomVet>> xrayRooms;
    std::vector<Ref<SceneObject>> stageAgentCheckPoints;  // by stage

    int GetPatientType() const { return 0; }
    int GetPregnatNormalPatientType() const { return 0; }
    RoomVet* GetAvailableNormalRoom() const { return nullptr; }
    RoomVet* GetAvailableSurgeryRoom() const { return nullptr; }
    RoomVet* GetAvailablePregnatRoom() const { return nullptr; }
    RoomVet* GetRoomForVip() const { return nullptr; }
    int VipGoRoomNumber() const { return 0; }
    RoomVet* GetMoneyRoom() const { return nullptr; }
    XRayCabinVet* GetAvailableCabin(int stageID) const { return nullptr; }
    XRayCabinVet* GetCabinForLoader() const { return nullptr; }
    SceneObject* CheckPointTo(int stage) const { return nullptr; }  // none for the first stage

    void OnCreated() override { BecomeInstance(); }
};
