#include "mechanics/AreaStaffPoint.h"

#include "services/MervikVibration.h"

void AreaStaffPoint::OnCreated() {
    StaffPoint::OnCreated();
    outOfDepartment = true;
    eventSource = StaffName();
}

void AreaStaffPoint::RaiseStaff() {
    RaiseLevels();
    MervikVibration::VibrateMedium();
}
