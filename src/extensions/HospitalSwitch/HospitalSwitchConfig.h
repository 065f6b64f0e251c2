// The hospitals as the map knows them, in the order of their numbers.
#pragma once
#include <string>
#include <vector>

#include "engine/AssetField.h"

namespace Quillon::Extensions::HospitalSwitch {

struct HospitalSwitchConfig {
    static constexpr const char* kName = "HospitalSwitchConfig";

    int unlockedHospitalIndex = 1;  // once this hospital is open, the player may choose
    std::vector<std::string> hospitalCurrencyIcons{"coin", "coin", "coin"};
    std::vector<std::string> hospitalNames{"1", "2", "3"};
    std::vector<std::string> hospitalSceneNames{"ThematicHospitalScene", "BeautyHospitalScene",
                                                "VeterinaryScene"};
    std::vector<int> hospitalMaxLevels{7, 10, 10};  // the last level of each
    std::string mapSceneName = "MapScene";
    float hospitalSelectionRadius = 0.12f;  // around a building, in shares of the screen

    // ---- The signs over the buildings; "current" is where the player is
    Color currentHospitalPopupBackground = Color::Hex(0xFFD978);
    Color nonCurrentHospitalPopupBackground = Color::Hex(0xE8F1FF);
    std::string currentHospitalIcon = "heart", maxedOutHospitalIcon = "trophy",
                inprogressHospitalIcon = "star";

    static std::span<const AssetField> Fields();
};

}  // namespace Quillon::Extensions::HospitalSwitch
