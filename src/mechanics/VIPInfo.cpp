#include "mechanics/VIPInfo.h"

#include "engine/Parts.h"
#include "engine/interface/Label.h"
#include "mechanics/NumberTexts.h"
#include "mechanics/VipManagerBase.h"

void VIPInfo::SetInfo() {
    auto* vips = VipManagerBase::Instance();
    if (!vips) return;
    prize->SetText(ValueText(vips->prize));
    SetShown(vips->tutorialInfo, false);
}
