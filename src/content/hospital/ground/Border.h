// Where the world ends for the player.
#pragma once

class SceneObject;
struct HospitalPlan;

// Hedges around the pavement in front of the hospital. Visitors come and go between the posts at the
// crossing, but the player has work to do. Whoever gets past it all the same is put back.
void AddBorder(SceneObject& outside, const HospitalPlan& plan);
