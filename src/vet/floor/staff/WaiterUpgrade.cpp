#include "vet/floor/staff/WaiterUpgrade.h"

#include "mechanics/staff/UpgradeTour.h"
#include "vet/floor/staff/FoodAreaHelper.h"

const PaySettings& WaiterUpgrade::Settings() const {
    static constexpr PaySettings settings{.haptic = PayHaptic::Steps,
                                          .busy = BusyMark::Never,
                                          .offerNeedsKey = false,
                                          .needsRequirement = true};
    return settings;
}

std::string WaiterUpgrade::StaffName() const {
    return waiterForUpgrade.empty() ? std::string() : waiterForUpgrade[0]->EventSource();
}

void WaiterUpgrade::RaiseLevels() {
    bool isOnTour = Object().Get<UpgradeTour>() != nullptr;  // the camera comes anyway
    for (const Ref<FoodAreaHelper>& waiter : waiterForUpgrade)
        if (waiter && waiter->IsActive()) waiter->UpgradeHelper(isOnTour);
}
