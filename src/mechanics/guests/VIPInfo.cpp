#include "mechanics/guests/VIPInfo.h"

#include "engine/Parts.h"
#include "engine/interface/Label.h"
#include "mechanics/guests/VipManagerBase.h"
#include "mechanics/screen/NumberTexts.h"

void VIPInfo::SetInfo() {
    auto* vips = VipManagerBase::Instance();
    if (!vips) return;
    prize->SetText(ValueText(vips->prize));
    SetShown(vips->tutorialInfo, false);
}
