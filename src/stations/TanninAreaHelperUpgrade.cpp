#include "stations/TanninAreaHelperUpgrade.h"

#include "features/DailyQuests.h"
#include "services/MervikVibration.h"
#include "stations/TanningAreaHelper.h"

const PaySettings& TanninAreaHelperUpgrade::Settings() const {
    static constexpr PaySettings settings{.growth = 2,
                                          .haptic = PayHaptic::Steps,
                                          .busy = BusyMark::Entering,
                                          .offerNeedsKey = false,
                                          .needsRequirement = true,
                                          .mayBeFree = true,
                                          .reportsPurchase = false};
    return settings;
}

void TanninAreaHelperUpgrade::OnCreated() {
    StaffPoint::OnCreated();
    outOfDepartment = true;
    if (helperForUpgrade) eventSource = helperForUpgrade->EventSource();
}

void TanninAreaHelperUpgrade::RaiseStaff() {
    if (helperForUpgrade) helperForUpgrade->UpgradeHelper(false);
    MervikVibration::VibrateMedium();
    DailyQuests::AddProgressToDailyQuest(DailyQuests::QuestType::UpgradeLoader, 1);
}
