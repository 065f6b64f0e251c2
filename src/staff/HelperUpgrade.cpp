#include "staff/HelperUpgrade.h"

#include "features/DepartmentPanelControl.h"
#include "mechanics/staff/HelperBase.h"
#include "services/SoundManager.h"

const PaySettings& HelperUpgrade::Settings() const {
    static constexpr PaySettings settings;
    return settings;
}

std::string HelperUpgrade::PriceColumn() const {
    return "cost_level" + std::to_string((helperForUpgrade ? helperForUpgrade->Level() : 0) + 1);
}

// It is read at each start, whatever level the helper has by then.
std::vector<std::string> HelperUpgrade::PriceColumns() const {
    std::vector<std::string> columns;
    for (int level = 1; level <= upgradeLevel; level++)
        columns.push_back("cost_level" + std::to_string(level));
    return columns;
}

void HelperUpgrade::RaiseStaff() {
    SoundManager::Play(SoundEffects::RoomBuying);
    if (!outOfDepartment) DepartmentPanelControl::buyStageID(stageID);
    HelperPoint::RaiseStaff();
}
