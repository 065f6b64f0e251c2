// The pads of the hospitals for people.
#pragma once
#include <string_view>

class HelperWelcome;
class OwnershipBase;
class SceneObject;
class UpgradePoint;
class UpgradeTour;

OwnershipBase* AddPeoplePad(SceneObject& object, std::string_view kind);
UpgradePoint* AddPeopleRoomPad(SceneObject& object, SceneObject& room);
UpgradePoint* AddPeopleStaffPad(SceneObject& object, std::string_view kind, SceneObject& hiredWith);
HelperWelcome& AddPeopleWelcome(SceneObject& pad);
UpgradeTour& AddPeopleUpgradeTour(SceneObject& pad);
