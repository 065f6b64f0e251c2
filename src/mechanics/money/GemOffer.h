// "Finish it now": a pad whose payer ran out of money offers the rest for a few gems or a video, whatever it
// costs.
#pragma once
#include "mechanics/screen/OfferPanel.h"

class PayStation;

// Hangs over the pad while the player stands there. One serves all pads, so what a video was watched for is
// remembered: another pad may have the offer by the time it ends.
class GemOffer : public OfferPanel {
public:
    void SetPanel(PayStation& pad);
    void BuyRewGemSingleButton(bool isRewarded) { PressSingle(isRewarded); }
    void BuyRewGemDoubleButton(bool isRewarded) { PressDouble(isRewarded); }
    void ComplateRewBoughtSuccessfully(bool isSuccess);  // a video has ended

    // ---- Its parts
    Ref<Label> infoTM;
    Ref<SceneObject> GemButton;

    void OnCreated() override;
    void Describe(Report& report) const override;

protected:
    std::function<void()> LateClaim() override;
    // With gems and video side by side; else only the video.
    virtual bool HasGemLayout() const = 0;
    virtual bool IsFollowedByAdvert() const { return true; }  // unless it was a video itself

private:
    void BuyWithGem(PaidWith how) const;

    Ref<PayStation> target;
};
