#include "sdk/ResponseDialog.h"

#include <utility>

namespace Qz {

// The callback may open the next dialog, so this one is forgotten first. A second tap finds nobody waiting.
void ResponseDialog::Answer(bool isSure) {
    if (ResponseDialog* shown = std::exchange(*item, {}).Get()) shown->Object().Destroy();
    Callback answered = std::exchange(*callBack, {});
    if (answered) answered(isSure, std::string(*info));
}

}  // namespace Qz
