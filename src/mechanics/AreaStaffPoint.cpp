#include "mechanics/AreaStaffPoint.h"

#include "mechanics/QuestsBase.h"
#include "services/MervikVibration.h"

void AreaStaffPoint::OnCreated() {
    StaffPoint::OnCreated();
    outOfDepartment = true;
    eventSource = StaffName();
}

void AreaStaffPoint::RaiseStaff() {
    RaiseLevels();
    MervikVibration::VibrateMedium();
    QuestsBase::AddProgressToDailyQuest(QuestsBase::QuestType::UpgradeLoader, 1);
}
