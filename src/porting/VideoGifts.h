// Offers of the shop that are paid with videos: each needs a number of them, counted across launches.
#pragma once
#include <string>

namespace Kx {

class VideoGifts {
public:
    enum GiftId {
        piggy_3,
        piggy_5,
        starterpack,
        SpecialPack,
        Gem_01,
        Gem_02,
        Gem_03,
        Gem_04,
        Gem_05,
        Gem_06,
        HuntingSet,
        jijin,
        ALL
    };

    static int VideosFor(GiftId id);
    static bool WatchVideoSucc(GiftId curGiftId);  // true: that was the last one needed
    static bool IsWatchedOut(GiftId id);           // nothing is missing any more
    static void ResetVideoCnt(GiftId id);
    static std::string ShowCurWatched(GiftId id);  // "2/3", or the word for taking it
};

}  // namespace Kx
