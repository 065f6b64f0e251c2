#include "economy/CompleteWithGem.h"

#include "engine/Store.h"
#include "mechanics/progress/RunningHospital.h"

bool CompleteWithGem::HasGemLayout() const {
    return Hospital().Index() != kMedicalHospital || Store().GetInt("GemOptionActive") != 0;
}
