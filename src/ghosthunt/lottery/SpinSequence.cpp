#include "ghosthunt/lottery/SpinSequence.h"

#include "engine/Store.h"

namespace {
constexpr int kSingle[] = {0, 5, 4, 9, 3, 12, 8, 11, 1, 13, 0, 6, 4, 7, 5, 15, 3, 9, 14, 8};
constexpr int kTenfold[][10] = {{1, 12, 9, 0, 4, 5, 7, 3, 8, 13},
                                {9, 0, 11, 5, 7, 3, 8, 9, 4, 15},
                                {15, 1, 12, 9, 0, 11, 5, 7, 3, 8},
                                {11, 5, 7, 3, 8, 9, 4, 15, 1, 12}};

int TakePlace(const char* key, int count) {
    int place = Store().GetCount(key) % count;
    Store().SetInt(key, (place + 1) % count);
    return place;
}
}  // namespace

int SpinSequence::TakeNext() {
    return kSingle[TakePlace("lotteryOnlySpinCurrentRewardIndex", int(std::size(kSingle)))];
}

std::span<const int> SpinSequence::TakeNextTen() {
    return kTenfold[TakePlace("lottery10xCurrentRewardIndex", int(std::size(kTenfold)))];
}
