// The pads for staff of the hospitals for people.
#pragma once
#include <string_view>

class HelperWelcome;
class SceneObject;
class UpgradePoint;
class UpgradeTour;

UpgradePoint* AddPeopleStaffPad(SceneObject& object, std::string_view kind, SceneObject& hiredWith);
HelperWelcome& AddPeopleWelcome(SceneObject& pad);
UpgradeTour& AddPeopleUpgradeTour(SceneObject& pad);
