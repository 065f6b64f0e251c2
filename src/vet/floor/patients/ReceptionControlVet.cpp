#include "vet/floor/patients/ReceptionControlVet.h"

#include "vet/floor/rooms/RoomManagerVet.h"
#include "vet/floor/rooms/RoomVet.h"

void ReceptionControlVet::OnCreated() {
    Single<ReceptionControlVet>::BecomeInstance();
    DeskBase::OnCreated();
}

int ReceptionControlVet::GetPatientType() const {
    auto* rooms = RoomManagerVet::Instance();
    return rooms ? rooms->GetPatientType() : patientType;
}
