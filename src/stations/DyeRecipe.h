// The colours that hair is dyed in, and how they are mixed.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/Math.h"

enum class DyeType : int32_t {
    YellowDye,
    BlueDye,
    RedDye,
    OrangeDye,
    GreenDye,
    VioletDye,
    BlackDye,
    Null,  // none; ordered, it is any of them
};

struct DyeRecipe {
    // First what one holds, then what is added. A helper fetches its colours in this order.
    struct DyeCombination {
        std::vector<DyeType> combination;

        bool Is(DyeType held, DyeType added) const {
            return combination.size() > 1 && combination[0] == held && combination[1] == added;
        }
    };

    std::string recipeName;
    DyeType resultDye = DyeType::Null;
    Color resultColor;
    std::vector<DyeCombination> combinationList;
};
