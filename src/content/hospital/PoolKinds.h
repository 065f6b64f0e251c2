// The things that a hospital's pool lends out, and how many of each lie ready.
#pragma once

class Pool;
class SceneObject;

Pool& AddPool();  // with the particle manager beside it
Pool& AddPoolWithoutPatients();
Pool& ScenePool();  // for places that bring kinds of their own

// Points down at what wants to be noticed.
SceneObject& MakePointingArrow(const char* name);
