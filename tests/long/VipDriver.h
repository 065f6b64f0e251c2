// Brings rich patients, and takes them away when their visit is over: they belong to nobody's pool.
#pragma once
#include <vector>

#include "engine/World.h"
#include "mechanics/guests/DeskBase.h"
#include "mechanics/guests/PatientBase.h"
#include "mechanics/rooms/RoomBase.h"

class VipDriver final : public Component {
public:
    // Everybody in the room has to leave.
    template <class Room, class Patient>
    void Bring(Room& room, Patient& guest, Ref<SceneObject> exit) {
        guest.isVIP = true;
        guest.exitPoint = exit;
        guest.Object().SetPosition({0, 0, -16});
        DeskBase::Instance()->roomCompare(room);
        room.RemovePatientAndCleanVIP();
        room.SendPatientThisRoom(guest, nullptr);
        guests.push_back(guest);
    }

    void OnFrame() override {
        std::erase_if(guests, [](const Ref<PatientBase>& guest) {
            if (guest && guest->IsActive() && !IsOver(*guest)) return false;
            if (guest) guest->isVIP = false, guest->Object().Show(), guest->RemovePatient();
            return true;
        });
    }

private:
    static bool IsOver(const PatientBase& guest) {
        if (!guest.destinationReached) return false;
        for (const RoomBase* room : World::Get().FindAll<RoomBase>())
            for (const auto& patient : room->currentPatient)
                if (patient == &guest) return false;
        return true;
    }

    std::vector<Ref<PatientBase>> guests;
};
