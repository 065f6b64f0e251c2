// The machines of the diagnostic and beauty cabins. Patients stand in front of them, 1.6 south of the centre;
// the lamps on the step show how many charges are left.
#pragma once
#include "content/furniture/Shapes.h"

enum class CabinKind {
    XRay,
    BloodTest,
    MRE,
    Syringe,
    Maternity,
    Psychology,
    Pandemic,
    Surgery,
    Intensive,
    Breast,
    HairImplant,
    BigButt,
    AntiAgeing,
    Lips,
    HairRemoval,
    Massage,
    Dental,
    Dermatology,
    Botox,
};

Scheme CabinScheme(CabinKind kind);
// About 2.2 wide and 1.8 deep.
Model CabinModel(CabinKind kind);
// One of the lamps on the step, to be put at ChargeLampPlace(0 to 8).
Model ChargeLamp(bool lit);
Vector3 ChargeLampPlace(int charge, int capacity = 9);
