// The offer of the medical and the beauty hospital to finish a purchase at once.
#pragma once
#include "mechanics/money/GemOffer.h"

// Gems are offered once the player has bought a second room; before that a video does it.
class CompleteWithGem final : public GemOffer {
protected:
    bool HasGemLayout() const override;
};
