// A level of the season's track, and its two prizes.
#pragma once
#include <string>

#include "engine/SceneObject.h"

enum class CloudRewardType : uint8_t { Chips, Booster, Diamond, Skin };

// A prize. Once it is claimed it is the player's, whatever happens on its way there.
class Cloud {
public:
    static constexpr int skinUnlock_VIDEO = 3;  // a character takes several videos

    CloudRewardType type = CloudRewardType::Chips;
    int count = 0;                 // of a ride: minutes; of a character: the first or the second one
    Ref<SceneObject> rewardImage;  // from where it flies

    Cloud(int row, bool isPremium);

    const char* Kind() const;
    int Character() const;
    bool IsCollected() const;
    void Collect();

    // ---- Videos
    int WatchedVideos() const;
    bool CountVideo();  // true: it was the last one needed

    void BeginSeason();  // characters are won once for good

private:
    std::string key, videoKey;
    std::string prizeId;  // in statistics
    bool isPremium;
};

struct HealingJourneyBar {
    explicit HealingJourneyBar(int index);

    int RequiredXP;  // to open it
    int GemPrice;    // to open it at once; below 0: it isn't for sale
    Cloud normalCloud, premiumCloud;
};
