// The gems that a purchase saves up stand in the middle, and move aside for the points of the season.
#pragma once
#include "engine/SceneObject.h"
#include "engine/interface/Widget.h"

namespace Quillon::Extensions::PiggyBank {

class PiggyBankPaymentSpot final : public Widget {
public:
    Ref<SceneObject> _hospitalJourneyObject;  // the points' own badge
    Vector2 _defaultLocalPosition{}, _healingJourneyPosition{};

    void Arrange() override {
        bool isCrowded = _hospitalJourneyObject && _hospitalJourneyObject->IsShown();
        Vector2 place = isCrowded ? _healingJourneyPosition : _defaultLocalPosition;
        if (Rect().Place() != place) Rect().SetPlace(place);
    }
};

}  // namespace Quillon::Extensions::PiggyBank
