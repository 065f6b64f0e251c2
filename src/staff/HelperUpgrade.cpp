#include "staff/HelperUpgrade.h"

#include "features/DailyQuests.h"
#include "features/DepartmentPanelControl.h"
#include "services/SoundManager.h"
#include "staff/FirstHelperUpgrade.h"
#include "staff/Helper.h"

const PaySettings& HelperUpgrade::Settings() const {
    static constexpr PaySettings settings;
    return settings;
}

void HelperUpgrade::OnCreated() {
    StaffPoint::OnCreated();
    if (helperForUpgrade) eventSource = helperForUpgrade->EventSource();
}

std::string HelperUpgrade::PriceColumn() const {
    return "cost_level" + std::to_string((helperForUpgrade ? helperForUpgrade->Level() : 0) + 1);
}

PointFace HelperUpgrade::Face() const {
    bool isDoctor = helperForUpgrade && helperForUpgrade->isDoctor;
    return {"lightning", isDoctor ? "医生速度" : "护士速度"};
}

void HelperUpgrade::RaiseStaff() {
    SoundManager::Play(SoundEffects::RoomBuying);
    if (!outOfDepartment) DepartmentPanelControl::buyStageID(stageID);
    if (helperForUpgrade) helperForUpgrade->UpgradeHelper(Object().Get<FirstHelperUpgrade>() != nullptr);
    DailyQuests::AddProgressToDailyQuest(DailyQuests::QuestType::HelperUpgrade, 1);
}
