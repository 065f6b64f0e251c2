#include "ghosthunt/lottery/SpinSequence.h"

#include <optional>

#include "engine/AssetFile.h"
#include "engine/Event.h"
#include "engine/Log.h"
#include "engine/Store.h"

namespace {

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
            AssetFile file("config/LotteryConfig.txt");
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
    slots.resize(10);  // they are paid for, however short the list is
    return slots;
}
