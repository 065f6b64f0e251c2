#include "vet/floor/rooms/XRayRoomVet.h"

#include "engine/Report.h"
#include "mechanics/rooms/CabinSequence.h"
#include "vet/floor/rooms/RoomManagerVet.h"

const CabinSequence* XRayRoomVet::Plan() const {
    using enum CabinPose;
    constexpr float kOutside = CabinSequence::kStaysOutside, kGettingOff = CabinSequence::kGettingOff;
    // By kind.
    static constexpr CabinSequence kSequences[] = {
        {.name = "XRAY",
         .pose = Stand,
         .hopHeight = kOutside,
         .hopDownHeight = kOutside,
         .countsForQuest = true,
         .extraPayDelay = kGettingOff},
        {.name = "BloodTest",
         .pose = Sit,
         .getUpSeconds = 1,
         .comeOutSeconds = 0.5f,
         .extraPayDelay = kGettingOff},
        {.name = "MRE",
         .boardSeconds = 0.25f,
         .settleSeconds = 2,
         .getUpSeconds = 1,
         .comeOutSeconds = 0.25f,
         .extraPayDelay = kGettingOff},
    };
    return size_t(type) < std::size(kSequences) ? &kSequences[size_t(type)] : nullptr;
}

void XRayRoomVet::Register() {
    if (auto* rooms = RoomManagerVet::Instance()) rooms->xrayRooms.push_back(*this);
}

void XRayRoomVet::Describe(Report& report) const {
    report("type", int(type))("waiting", waitingPatients.Count());
}
