#include "content/hospital/Services.h"

#include "engine/SceneObject.h"
#include "mechanics/CameraDirector.h"
#include "mechanics/HudBase.h"
#include "mechanics/ProgressBase.h"
#include "mechanics/SaveBase.h"
#include "mechanics/WalletBase.h"

void AddServices() {
    SceneObject& services = SceneObject::Make("Services");
    services.Add<SaveBase>();
    services.Add<HudBase>();
    services.Add<WalletBase>();
    services.Add<ProgressBase>();
    services.Add<CameraDirector>();
}
