#include "vet/floor/areas/PlayField.h"

#include "vet/floor/areas/PlayToy.h"
#include "vet/floor/patients/PatientVet.h"
#include "vet/floor/rooms/RoomManagerVet.h"
#include "vet/floor/rooms/RoomVet.h"

PlayToy* PlayField::GetCleanToy() const { return static_cast<PlayToy*>(FreeSpot()); }

void PlayField::OnStarted() {
    BecomeInstance();
    ServiceField::OnStarted();
    if (auto* rooms = RoomManagerVet::Instance()) rooms->petPlaces.push_back(this);
}

const ServiceGoods& PlayField::Goods() const {
    static constexpr ServiceGoods goods{.brought = "FoodBox", .stocked = "FoodStick"};
    return goods;
}

bool PlayField::Invite(PatientVet& patient, const RoomVet& from) {
    PlayToy* toy = from.roomType == RoomVet::PregnatRoom ? nullptr : GetCleanToy();
    if (toy) toy->SendPatientThisToyVoid(patient);
    return toy != nullptr;
}
