#include "content/hospital/Services.h"

#include "core/MervikVibration.h"
#include "core/SoundManager.h"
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
    services.Add<SoundManager>();
    services.Add<MervikVibration>();
}
