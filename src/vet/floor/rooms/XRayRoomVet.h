// A room with cabins where pets are examined after their treatment.
#pragma once
#include "mechanics/rooms/CabinRoom.h"
#include "vet/floor/patients/PatientVet.h"
#include "vet/floor/rooms/XRayCabinVet.h"

class XRayRoomVet final : public CabinRoom<XRayCabinVet, PatientVet> {
public:
    enum class RoomType : int32_t { XRAY, BloodTest, MRE };
    RoomType type = RoomType::XRAY;

    const CabinSequence* Plan() const override;
    void Describe(Report& report) const override;

protected:
    void Register() override;
};
