// The contents that players get for the videos that they watched.
#pragma once
#include <string_view>

#include "porting/VideoGifts.h"

namespace Quillon::Extensions {

class ProductContents {
public:
    using GiftId = Kx::VideoGifts::GiftId;
    struct Contents {
        int gems = 0, tokens = 0, charges = 0;
    };

    static Contents ContentsOf(GiftId giftId);      // as the table of products has them
    static const char* PlacementOf(GiftId giftId);  // of its videos; empty: it can't be had
    // False: the player has it already, or it isn't its time.
    static bool CanBeHad(std::string_view productName);

protected:
    static void CheckEssentialPackIsPurchased_DN(GiftId giftId);  // books the contents
};

}  // namespace Quillon::Extensions
