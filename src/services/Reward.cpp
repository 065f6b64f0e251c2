#include "services/Reward.h"

#include "services/database/DatabaseController.h"

Reward Reward::For(std::string_view what) {
    auto read = [what](std::string_view column) {
        return Quillon::Extensions::Database::DatabaseController::GetInt("Rewards", what, column);
    };
    return {.money = read("money"),
            .gems = read("gems"),
            .stars = read("stars"),
            .journey = read("journey"),
            .ammunition = read("ammunition")};
}
