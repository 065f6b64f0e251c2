// The services behind every hospital: which one it is, save layer, wallet, progress, HUD.
#pragma once
#include "content/interface/HudView.h"

class HudBase;
class ProgressBase;
class SaveBase;

// Each hospital has classes of its own for them.
struct ServiceClasses {
    SaveBase& (*addSave)(SceneObject& services);
    HudBase& (*addHud)(SceneObject& services);
    void (*addWallet)(SceneObject& services, const HudView& view);  // and the flights of money into it
    ProgressBase& (*addProgress)(SceneObject& services);
    void (*addRegistries)(SceneObject& services);  // of rooms and of staff
    void (*addQuests)(SceneObject& services, const HudView& view);
};
HudView AddServices(int hospital, const ServiceClasses& classes);
HudView AddServices(int hospital);  // of the hospitals for people

// Over the hospital until it has settled. The camera has to be there already.
void AddLoadingPicture(int hospital);
