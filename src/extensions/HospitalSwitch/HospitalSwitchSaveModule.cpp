#include "extensions/HospitalSwitch/HospitalSwitchSaveModule.h"

#include <algorithm>
#include <string>

#include "engine/Store.h"
#include "services/CurrentHospital.h"

namespace Quillon::Extensions::HospitalSwitch {

namespace {
constexpr const char* kUnlockedKey = "HospitalSwtichUnlockedHospitals";  // spelled so in every profile
constexpr const char* kLastActiveKey = "MapLevelIndex";
constexpr int kOnlyTheFirst = 1, kAllThree = 111;
}  // namespace

int HospitalSwitchSaveModule::UnlockedHospitals() const {
    return std::clamp(Store().GetInt(kUnlockedKey, kOnlyTheFirst), kOnlyTheFirst, kAllThree);
}
void HospitalSwitchSaveModule::SaveUnlockedHospitals(int mask) const { Store().SetInt(kUnlockedKey, mask); }

int HospitalSwitchSaveModule::LastActiveHospital() const {
    return std::clamp(Store().GetInt(kLastActiveKey), kMedicalHospital, kVeterinaryHospital);
}
void HospitalSwitchSaveModule::SaveLastActiveHospital(int hospital) const {
    Store().SetInt(kLastActiveKey, hospital);
}

int HospitalSwitchSaveModule::HospitalLevel(int hospital) const {
    return std::max(0, Store().GetInt(std::to_string(hospital) + "level"));
}

}  // namespace Quillon::Extensions::HospitalSwitch
