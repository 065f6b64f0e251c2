// The pads for staff of the veterinary hospital.
#pragma once
#include <string_view>

class HelperWelcome;
class SceneObject;
class UpgradePoint;
class UpgradeTour;

UpgradePoint* AddPetStaffPad(SceneObject& object, std::string_view kind, SceneObject& hiredWith);
HelperWelcome& AddPetWelcome(SceneObject& pad);
UpgradeTour& AddPetUpgradeTour(SceneObject& pad);
