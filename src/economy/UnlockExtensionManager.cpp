#include "economy/UnlockExtensionManager.h"

#include "economy/UnlockExtension.h"
#include "engine/World.h"

void UnlockExtensionManager::OnCreated() {
    for (UnlockExtension* one : World::Get().FindAll<UnlockExtension>(true)) {
        extensions.push_back(one);
        if (AB_TestActive)
            one->CountRequirements();
        else
            one->SetOn(false);
    }
}
