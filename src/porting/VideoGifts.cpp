#include "porting/VideoGifts.h"

#include <vector>

#include "engine/AssetFile.h"
#include "engine/Event.h"
#include "engine/Log.h"
#include "engine/Store.h"
#include "engine/Text.h"

namespace Kx {

namespace {
constexpr const char* kGiftsFile = "config/VideoGiftsConfig.txt";
constexpr const char* kKeys[] = {"piggy_3", "piggy_5", "starterpack", "SpecialPack", "Gem_01",     "Gem_02",
                                 "Gem_03",  "Gem_04",  "Gem_05",      "Gem_06",      "HuntingSet", "jijin"};
static_assert(std::size(kKeys) == VideoGifts::ALL);

struct Gift {
    VideoGifts::GiftId gift = VideoGifts::ALL;
    int videos = 0;

    static std::span<const AssetField> Fields() {
        static constexpr AssetField fields[] = {Field<&Gift::gift>, Field<&Gift::videos>};
        return fields;
    }
};
}  // namespace

int VideoGifts::VideosFor(GiftId id) {
    static PerRun<std::vector<int>> needed;
    if (needed->empty()) {
        needed->resize(ALL);
        for (const Gift& one : AssetFile(kGiftsFile).LoadList<Gift>("Gift"))
            if (one.gift != ALL) (*needed)[one.gift] = one.videos;
        for (int gift = 0; gift < ALL; gift++)
            if ((*needed)[size_t(gift)] < 1) {
                Log::Error("{}: {} needs a number of videos", kGiftsFile, kKeys[gift]);
                (*needed)[size_t(gift)] = 1;
            }
    }
    return (*needed)[size_t(id)];
}

bool VideoGifts::WatchVideoSucc(GiftId curGiftId) {
    if (curGiftId == ALL) {
        Log::ErrorTrace("取值错误ALL");
        return false;
    }
    const char* key = kKeys[curGiftId];
    Store().SetInt(key, Store().GetCount(key) + 1);
    return IsWatchedOut(curGiftId);
}

bool VideoGifts::IsWatchedOut(GiftId id) { return id != ALL && Store().GetCount(kKeys[id]) >= VideosFor(id); }

void VideoGifts::ResetVideoCnt(GiftId id) {
    if (id != ALL) Store().SetInt(kKeys[id], 0);
}

std::string VideoGifts::ShowCurWatched(GiftId id) {
    if (id == ALL || VideosFor(id) == 1) return "领取";
    return Format("{0}/{1}", Store().GetCount(kKeys[id]), VideosFor(id));
}

}  // namespace Kx
