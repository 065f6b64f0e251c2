// Takes the place of a rewarded video: a friendly word about health that fills the screen for some seconds
// while the game stands still. Watched to its end it earns the reward, closed early it doesn't.
#pragma once
#include <functional>

#include "engine/interface/Kit.h"

namespace Qz {

class VideoCard final : public Component {
public:
    static constexpr float kSeconds = 5;

    // `onEnd` hears once whether the video was watched.
    static void Open(SceneObject& canvas, int number, std::function<void(bool)> onEnd);

    void OnFrame() override;
    void OnDestroyed() override;
    void Describe(Report& report) const override;

private:
    void End(bool isWatched);

    std::function<void(bool)> onEnd;
    float secondsLeft = kSeconds;
    int shownSeconds = 0;
    double scaleBefore = 1;
    Ref<Label> countdown;
    Ref<Image> bar;
};

}  // namespace Qz
