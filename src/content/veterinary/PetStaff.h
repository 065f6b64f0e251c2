// The people whom the player hires for the veterinary hospital, each at a post beside the pad that brought
// them.
#pragma once

class FoodAreaHelper;
class PlayAreaHelper;
class SceneObject;
struct HudView;
struct Post;

void AddPetStaffBoard(SceneObject& services);  // where they find their work, and what a level is worth

void AddPetNurse(SceneObject& parent, const Post& post, int number);
void AddPetDoctor(SceneObject& parent, const Post& post, int number, SceneObject& stage);
void AddPetLoader(SceneObject& parent, const Post& post, int number);
FoodAreaHelper& AddWaiter(SceneObject& parent, const Post& post, int number);
PlayAreaHelper& AddPlayHelper(SceneObject& parent, const Post& post);  // cleans toys
// Wait until they are bought in the shop.
void AddPremiumPetHelpers();
// Hired for a while, for a video or gems.
void AddPetTipCollector(const HudView& hud);
