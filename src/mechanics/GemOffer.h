// "Finish it now": a pad whose payer ran out of money offers the rest for a few gems or a video, whatever it
// costs.
#pragma once
#include <string>

#include "engine/SceneObject.h"

class PayStation;

// Hangs over the pad while the player stands there. The target is remembered when a video starts, since
// another pad may have taken the offer over by the time it ends.
class GemOffer : public Component {
public:
    int neededGem = 3;

    void SetPanel(PayStation& target);
    void BuyRewGemSingleButton(bool isRewarded);
    void BuyRewGemDoubleButton(bool isRewarded);
    void BuyWithGem(bool withGem) { Buy(target, withGem); }

    void OnPhysicsStep() override;
    void Describe(Report& report) const override;

protected:
    // With gems and video side by side; else only the video.
    virtual bool HasGemLayout() const = 0;

    struct View {
        Ref<class Label> caption, gemPrice;
        Ref<SceneObject> gemButton, videoButton;
    };
    View view;

private:
    void Buy(Ref<PayStation> what, bool withGem);
    void WatchVideo();

    Ref<PayStation> target;
    bool isVideoRunning = false;
};
