// A button that hangs over the floor: an offer to finish a purchase at once, for a video or for gems.
#pragma once
#include "engine/Tween.h"
#include "engine/interface/Button.h"
#include "mechanics/money/GemOffer.h"

class ButtonCollider final : public Component {
public:
    OwnRef<GemOffer> _completeWithGem;
    bool singlerew = false, doublerew = false, doublediamond = false;  // which of its ways it offers

    void OnCreated() override {
        if (auto* button = Object().Get<Button>()) button->onClick.Add(*this, [this] { OnTap(); });
    }
    void OnTap() override {
        if (_completeWithGem && singlerew) _completeWithGem->BuyRewGemSingleButton(true);
        if (_completeWithGem && doublediamond) _completeWithGem->BuyRewGemDoubleButton(false);
        if (_completeWithGem && doublerew) _completeWithGem->BuyRewGemDoubleButton(true);
        Sequence(Object())
            .Append(ScaleTo(Object(), 1.25f, 0.1).With(Ease::InOutBack))
            .Append(ScaleTo(Object(), 1, 0.2).With(Ease::InOutBack));
    }
};
