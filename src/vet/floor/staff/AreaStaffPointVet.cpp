#include "vet/floor/staff/AreaStaffPointVet.h"

#include "vet/economy/DailyQuestsVet.h"

void AreaStaffPointVet::RaiseStaff() {
    AreaStaffPoint::RaiseStaff();
    DailyQuestsVet::AddProgressToDailyQuest(DailyQuestsVet::QuestType::UpgradeLoader, 1);
}
