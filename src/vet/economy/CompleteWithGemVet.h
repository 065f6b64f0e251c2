// The offer of the veterinary hospital to finish a purchase at once.
#pragma once
#include "mechanics/money/GemOffer.h"

class CompleteWithGemVet final : public GemOffer {
protected:
    bool HasGemLayout() const override { return true; }
    bool IsFollowedByAdvert() const override { return false; }
};
