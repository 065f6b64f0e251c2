// What the player's abilities add. `AbilitiesManager` fills the table; work, walks and payments read it.
#pragma once
#include <array>

#include "engine/Event.h"

namespace Ability {

enum class AbilityType {
    Income,                // percent on top of the reception's payment
    StorageCapacity,       // more places in the hands
    MovementSpeed,         // percent
    CashRadius,            // percent
    TipEarnings,           // money on top of a tip
    DoctorNurseWorkSpeed,  // seconds less
    CleaningWorkRadius,    // percent
};
inline constexpr size_t kAbilityTypes = 7;

inline PerRun<std::array<float, kAbilityTypes>> values;  // of the last level bought; 0 without one

inline float ValueOf(AbilityType type) { return (*values)[size_t(type)]; }

}  // namespace Ability
