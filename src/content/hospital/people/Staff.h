// The people whom the player hires, each at a post beside the pad that brought them.
#pragma once
#include "engine/SceneObject.h"

class HairDyeHelper;
class Helper;
class HelperManager;
class Loader;
class TanningAreaHelper;

struct Post {
    Vector3 place;
    float yaw;
};

// Beside a pad in a corridor: with the back to the wall.
Post PostBeside(Vector3 pad);

// Nurses clean, doctors treat in the rooms of the stage. `number` is that of the pad, from 1.
Helper& AddNurse(SceneObject& parent, const Post& post, int number);
Helper& AddDoctor(SceneObject& parent, const Post& post, int number, SceneObject& stage);
// Works for the whole hospital, whoever else does; waits until it is bought in the shop.
Helper& AddPremiumHelper(SceneObject& parent, const Post& post, int number);
// Knows the stores and the bin of the scene, which have to stand there already.
Loader& AddLoader(SceneObject& parent, const Post& post, int number);
TanningAreaHelper& AddTanningHelper(SceneObject& parent, const Post& post);
HairDyeHelper& AddHairDyeHelper(SceneObject& parent, const Post& post);

// Reads how fast staff of each level walk, and how much a loader carries.
void ReadStaffLevels(HelperManager& board);
