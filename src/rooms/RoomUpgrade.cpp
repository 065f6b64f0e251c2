#include "rooms/RoomUpgrade.h"

#include "extensions/Offers/InAppPurchaseTimeControl.h"
#include "extensions/PiggyBank/PiggyBankController.h"
#include "features/DepartmentPanelControl.h"
#include "mechanics/progress/RunningHospital.h"

const PaySettings& RoomUpgrade::Settings() const {
    static constexpr PaySettings settings{.category = "Upgrade"};
    return settings;
}

void RoomUpgrade::Announce() {
    if (rateUsTrigger) {
        InterstitialsAndBannerController::AddRateUsBlockage();
        EventManager::ShowRateUsPopupAfterLevelComplete();
    }
    if (!outOfDepartment) DepartmentPanelControl::buyStageID(stageID);
    auto* departments = DepartmentPanelControl::Instance();
    if (Hospital().Index() == kMedicalHospital && departments && departments->departmentPanel)
        departments->departmentPanel->Hide();
}

void RoomUpgrade::CountUpgrade() {
    const auto& piggy = PiggyBankController::Settings();
    if (piggy.unlockAtRoomUpgradeId == -1 || index < piggy.unlockAtRoomUpgradeId ||
        upgradeLevel < piggy.unlockAtRoomUpgradeLevel)
        return;
    PiggyBankController::Begin();
    if (auto* offers = InAppPurchaseTimeControl::Instance())
        for (const char* product : {"piggybanknew", "piggybankdisc"}) offers->SetUnlockedLevel(product);
}
