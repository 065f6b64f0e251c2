#include "porting/VideoGifts.h"

#include "engine/Log.h"
#include "engine/Store.h"
#include "engine/Text.h"

namespace Kx {

namespace {
constexpr struct {
    const char* key;  // of the stored count
    int videos;       // needed
} kGifts[] = {{"piggy_3", 3}, {"piggy_5", 5}, {"starterpack", 5}, {"SpecialPack", 1},
              {"Gem_01", 1},  {"Gem_02", 2},  {"Gem_03", 3},      {"Gem_04", 5},
              {"Gem_05", 7},  {"Gem_06", 10}, {"HuntingSet", 6},  {"jijin", 3}};
static_assert(std::size(kGifts) == VideoGifts::ALL);
}  // namespace

bool VideoGifts::WatchVideoSucc(GiftId curGiftId) {
    if (curGiftId == ALL) {
        Log::ErrorTrace("取值错误ALL");
        return false;
    }
    const char* key = kGifts[curGiftId].key;
    Store().SetInt(key, Store().GetCount(key) + 1);
    return IsWatchedOut(curGiftId);
}

bool VideoGifts::IsWatchedOut(GiftId id) {
    return id != ALL && Store().GetCount(kGifts[id].key) >= kGifts[id].videos;
}

void VideoGifts::ResetVideoCnt(GiftId id) {
    if (id != ALL) Store().SetInt(kGifts[id].key, 0);
}

std::string VideoGifts::ShowCurWatched(GiftId id) {
    if (id == ALL || kGifts[id].videos == 1) return "领取";
    return Format("{0}/{1}", Store().GetCount(kGifts[id].key), kGifts[id].videos);
}

}  // namespace Kx
