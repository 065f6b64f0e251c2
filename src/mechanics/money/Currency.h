// The currencies that the player collects. Money belongs to one hospital, all else to the player.
#pragma once

enum class Currency {
    None,
    Money,
    Gems,
    Tokens,
    Hearts,
    Tickets,
    Ammunition,
    Material,
    JourneyPoints  // kept by the healing journey, not in the wallet
};
