// Rich owners who walk in with their pet. Each of the first five brings more money than the one before.
#pragma once
#include "mechanics/guests/VipManagerBase.h"
#include "vet/floor/patients/PatientVet.h"
#include "vet/floor/rooms/RoomManagerVet.h"
#include "vet/floor/rooms/RoomVet.h"

class VIPManagerVet final : public VipManagerOf<RoomManagerVet, RoomVet, PatientVet> {
public:
    std::vector<int> vipPrizes;       // of one note, by the number of visits before
    Ref<Animator> vipHelperAnimator;  // of the escort, who greets the house while they wait

protected:
    double SecondsToFirstVisit() const override { return 60; }
    Routine Arrive() override;
    void Dress() override { Guest().setNormalPatient(); }
    void Taken() override;
    int PrizeOf(int number) const override { return kNotes * vipPrizes[size_t(number)]; }
    bool HasGemOption() const override;
};
