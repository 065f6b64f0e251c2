// The way to get back what was bought with money.
#pragma once
#include "engine/SceneObject.h"

namespace Quillon::Extensions {

// Nothing costs money here, so the button takes itself away before anybody sees it.
class InAppPurchasesRestorePurchasesButton final : public Component {
public:
    void OnCreated() override { Object().Destroy(); }
};

}  // namespace Quillon::Extensions
