#include "economy/MoneyBagNoRvWatchesValueLabel.h"

#include "engine/Text.h"
#include "engine/interface/Label.h"

void MoneyBagNoRvWatchesValueLabel::OnShown() {
    if (label) label->SetText(prefix + NumberText(config.noWatchesCashMultiplier) + suffix);
}
