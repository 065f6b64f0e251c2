#include "guidance/MapIsland.h"

void MapIsland::ShowBuilt() const {
    LockedBuild->Hide(), LockedUI->Hide();
    for (const Ref<SceneObject>& present : LockedBuilds) present->Hide();
    NewBuild->SetLocalScale(1.0f);
    for (const Ref<SceneObject>& prop : IslandProps) prop->SetLocalScale(1.0f);
}
