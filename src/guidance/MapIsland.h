// One of the map's islands, with all that a visit moves there.
#pragma once
#include <vector>

#include "engine/SceneObject.h"

class Button;
class Particles;

// Things that appear during a visit are at scale 0 until then: the house, the props, the player, the button.
struct MapIsland {
    Ref<SceneObject> YouAreHere;  // the player waves in front of the house
    Ref<SceneObject> Info;        // over the house: whose it is, and how far it has come

    // Until the hospital opens a present with a lock is in its place. The first hospital is open from the
    // start: there the old house makes room for a grander one.
    Ref<SceneObject> LockedBuild, LockedUI, NewBuild;
    std::vector<Ref<SceneObject>> LockedBuilds;  // smaller presents beside the large one
    Ref<SceneObject> ButtonParent;
    Ref<Button> SwitchButton;  // hidden at first

    Ref<Particles> SmokeNewBuildVFX, StarVFX;
    std::vector<Ref<SceneObject>> IslandProps;
    std::vector<Ref<Particles>> PropVfxList;  // one for each prop

    Ref<SceneObject> initialCamPos, TargetCamPos;  // where the glide to this island begins and ends

    void ShowBuilt() const;  // at once, as after the visit that builds it
};
