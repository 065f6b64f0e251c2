#include "vet/floor/rooms/RoomMoneyVet.h"

#include <fmt/format.h>

#include "services/CurrentHospital.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

// The cards of an upgrade are the kinds of rooms themselves.
int RoomMoneyVet::moneyPriceMultiply() const {
    if (!room) return 0;
    fmt::memory_buffer row, column;
    fmt::format_to(std::back_inserter(row), "{}_{}_{}", kVeterinaryHospital, room->roomType, room->roomLevel);
    fmt::format_to(std::back_inserter(column), "price{}", room->roomType);
    return DatabaseController::GetInt("RoomCards", {row.data(), row.size()}, {column.data(), column.size()});
}

const RoomMoneyBase::TipSettings& RoomMoneyVet::Tips() const {
    static constexpr TipSettings tips{
        .landing = 1, .spread = {0.5f, 0, 1.25f}, .height = 0.5f, .seconds = 0.25};
    return tips;
}
