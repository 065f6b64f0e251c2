#include "staff/LoaderUpgrade.h"

#include "features/DailyQuests.h"
#include "services/MervikVibration.h"
#include "staff/Loader.h"

const PaySettings& LoaderUpgrade::Settings() const {
    static constexpr PaySettings settings{.needsRequirement = true};
    return settings;
}

void LoaderUpgrade::OnCreated() {
    StaffPoint::OnCreated();
    outOfDepartment = true;  // supplies are nobody's department
    if (loaderForUpgrade) eventSource = "Loader" + std::to_string(loaderForUpgrade->index);
}

void LoaderUpgrade::RaiseStaff() {
    if (loaderForUpgrade) loaderForUpgrade->UpgradeHelper();
    MervikVibration::VibrateMedium();
    DailyQuests::AddProgressToDailyQuest(DailyQuests::QuestType::UpgradeLoader, 1);
}
