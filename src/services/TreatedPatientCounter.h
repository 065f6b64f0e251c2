#pragma once
#include "engine/Store.h"

namespace Quillon::Utility {

// Patients treated so far, in all hospitals.
struct TreatedPatientCounter {
    static int Count() { return Store().GetCount("TreatedPatientsCountKey"); }
    static void SetCount(int count) { Store().SetInt("TreatedPatientsCountKey", count); }
};

}  // namespace Quillon::Utility
