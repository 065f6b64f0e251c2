#include "ghosthunt/lottery/RewardFeatures.h"

#include <algorithm>

#include "core/ComponentManager.h"
#include "engine/Text.h"
#include "mechanics/screen/NumberTexts.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {
struct Kind {
    std::string_view name;
    Currency pays;
};
constexpr Kind kKinds[] = {
    {"Character", Currency::None}, {"Booster", Currency::None}, {"Heart", Currency::Hearts},
    {"Diamond", Currency::Gems},   {"Cash", Currency::Money},   {"Chips", Currency::Tokens},
    {"TipHelper", Currency::None},
};
}  // namespace

std::string_view NameOf(RewardType type) { return kKinds[size_t(type)].name; }

RewardFeatures RewardFeatures::Read(const std::string& id) {
    RewardFeatures prize;
    std::string_view kind = DatabaseController::GetString("Lottery", id, "kind").value_or("");
    if (auto found = std::ranges::find(kKinds, kind, &Kind::name); found != std::end(kKinds))
        prize.Type = RewardType(found - std::begin(kKinds));
    prize.count = DatabaseController::GetInt("Lottery", id, "count");
    prize.MultiplyForCash = DatabaseController::GetFloat("Lottery", id, "bags");
    if (prize.Type == RewardType::Cash)
        prize.count = int(double(ComponentManager::GetMoneyBagValue()) * prize.MultiplyForCash);
    return prize;
}

Currency RewardFeatures::Pays() const { return kKinds[size_t(Type)].pays; }
bool RewardFeatures::IsVisit() const { return Type == RewardType::Booster || Type == RewardType::TipHelper; }

std::string RewardFeatures::CountText() const {
    if (Type == RewardType::Character) return "";
    if (IsVisit()) return ConvertToMinutes(count);
    return Type == RewardType::Cash ? ConvertToKFormat(count) : NumberText(count);
}

std::string ConvertToMinutes(int totalSeconds) { return NumberText(totalSeconds / 60) + "m"; }
