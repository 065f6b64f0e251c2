// Which hospital is open, or was the last one. Its number stands before the names of all that it stores.
#pragma once
#include <string>
#include <string_view>

// The hospitals by their index.
inline constexpr int kMedicalHospital = 0, kBeautyHospital = 1, kVeterinaryHospital = 2;

struct CurrentHospital {
    static inline int index = kMedicalHospital;

    static std::string Key(std::string_view name) { return std::to_string(index).append(name); }
};
