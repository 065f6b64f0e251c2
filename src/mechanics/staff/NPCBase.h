// Staff who are seen to get better.
#pragma once
#include "mechanics/staff/StaffWalker.h"

class Particles;

class NPCBase : public StaffWalker {
public:
    Ref<Particles> levelUpParticle;
    Ref<SceneObject> levelUpSmoke;  // comes with some of the bursts

    void PopParticle(bool smoke);
};
