#include "mechanics/staff/AreaStaffPoint.h"

#include "engine/Log.h"
#include "mechanics/progress/QuestsBase.h"
#include "services/MervikVibration.h"

void AreaStaffPoint::OnCreated() {
    StaffPoint::OnCreated();
    outOfDepartment = true;
    eventSource = StaffName();
}

void AreaStaffPoint::OnShown() {
    Log::Info("on enable loader upgrade");
    StaffPoint::OnShown();
}

void AreaStaffPoint::RaiseStaff() {
    RaiseLevels();
    MervikVibration::VibrateMedium();
    QuestsBase::AddProgressToDailyQuest(QuestsBase::QuestType::UpgradeLoader, 1);
}
