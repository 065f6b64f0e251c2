// The pads of the veterinary hospital.
#pragma once
#include <string_view>

class HelperWelcome;
class OwnershipBase;
class SceneObject;
class UpgradePoint;
class UpgradeTour;

OwnershipBase* AddPetPad(SceneObject& object, std::string_view kind);
UpgradePoint* AddPetRoomPad(SceneObject& object, SceneObject& room);
UpgradePoint* AddPetStaffPad(SceneObject& object, std::string_view kind, SceneObject& hiredWith);
HelperWelcome& AddPetWelcome(SceneObject& pad);
UpgradeTour& AddPetUpgradeTour(SceneObject& pad);
