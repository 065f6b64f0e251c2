// Which hospitals the player has reached, and which one was entered last.
#pragma once

namespace Quillon::Extensions::HospitalSwitch {

struct HospitalSwitchSaveModule {
    // A decimal digit for each hospital, the first one's last: 11 after the second, 111 after the third.
    int UnlockedHospitals() const;
    void SaveUnlockedHospitals(int mask) const;

    int LastActiveHospital() const;
    void SaveLastActiveHospital(int hospital) const;

    int HospitalLevel(int hospital) const;  // counted from 0
};

}  // namespace Quillon::Extensions::HospitalSwitch
