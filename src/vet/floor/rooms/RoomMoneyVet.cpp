#include "vet/floor/rooms/RoomMoneyVet.h"

#include "engine/KeyText.h"
#include "services/CurrentHospital.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

// The cards of an upgrade are the kinds of rooms themselves.
int RoomMoneyVet::moneyPriceMultiply() const {
    if (!room) return 0;
    return DatabaseController::GetInt(
        "RoomCards", KeyText("{}_{}_{}", kVeterinaryHospital, room->roomType, room->roomLevel),
        KeyText("price{}", room->roomType));
}

const RoomMoneyBase::TipSettings& RoomMoneyVet::Tips() const {
    static constexpr TipSettings tips{
        .landing = 1, .spread = {0.5f, 0, 1.25f}, .height = 0.5f, .seconds = 0.25};
    return tips;
}
