#include "ghosthunt/lottery/SpinSequence.h"

#include <fmt/format.h>

#include <optional>

#include "engine/AssetFile.h"
#include "engine/Event.h"
#include "engine/Log.h"
#include "engine/Store.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

namespace {
constexpr const char* kFile = "config/LotteryConfig.txt";
constexpr size_t kTen = 10;

struct TenPrizes {
    std::vector<int> slots;

    static std::span<const AssetField> Fields() {
        static constexpr AssetField fields[] = {Field<&TenPrizes::slots>};
        return fields;
    }
};

struct LotteryConfig {
    std::vector<int> predefinedRewardSequence;
    std::vector<TenPrizes> predefined10xRewardSequences;

    static std::span<const AssetField> Fields() {
        static constexpr AssetField fields[] = {Field<&LotteryConfig::predefinedRewardSequence>};
        return fields;
    }
    static const LotteryConfig& Get() {
        static PerRun<std::optional<LotteryConfig>> config;
        if (!*config) {
            AssetFile file(kFile);
            file.Load(config->emplace());
            (*config)->predefined10xRewardSequences = file.LoadList<TenPrizes>("TenPrizes");
        }
        return **config;
    }
};

template <class Item>
Item TakeFrom(const std::vector<Item>& sequence, const char* placeKey) {
    if (sequence.empty()) return Log::Error("Predefined reward sequence is empty!"), Item();
    int count = int(sequence.size()), place = Store().GetCount(placeKey) % count;
    Store().SetInt(placeKey, (place + 1) % count);
    return sequence[size_t(place)];
}

}  // namespace

int SpinSequence::TakeNext() {
    return TakeFrom(LotteryConfig::Get().predefinedRewardSequence, "lotteryOnlySpinCurrentRewardIndex");
}

std::vector<int> SpinSequence::TakeNextTen() {
    std::vector<int> slots =
        TakeFrom(LotteryConfig::Get().predefined10xRewardSequences, "lottery10xCurrentRewardIndex").slots;
    slots.resize(kTen);  // they are paid for, however short the list is
    return slots;
}

std::vector<std::string> SpinSequence::CheckLists() {
    std::vector<std::string> mistakes;
    auto check = [&mistakes](const std::vector<int>& slots) {
        for (int slot : slots)
            if (!DatabaseController::GetString("Lottery", fmt::format("slot_{}", slot), "kind"))
                mistakes.push_back(fmt::format("{}: the wheel has no slot {}", kFile, slot));
    };
    const LotteryConfig& config = LotteryConfig::Get();
    check(config.predefinedRewardSequence);
    for (const TenPrizes& prizes : config.predefined10xRewardSequences) {
        check(prizes.slots);
        if (prizes.slots.size() != kTen)
            mistakes.push_back(fmt::format("{}: {} prizes for ten spins", kFile, prizes.slots.size()));
    }
    return mistakes;
}
