// People and pets are looked after by classes of their own. These functions put them into the scene; where
// they stand is told by the hospital's plan. So one `BuildHospital` serves both.
#pragma once
#include <string_view>
#include <vector>

#include "content/furniture/Building.h"
#include "engine/SceneObject.h"

class HospitalBuilder;
class HelperWelcome;
class ReceptionistWelcome;
class OwnershipBase;
class PadBuilder;
class UpgradePoint;
class UpgradeTour;
enum class DoorSide;
struct CabinSign;
struct HospitalPlan;
struct HudView;
struct Post;
struct RoomPlan;

struct HospitalParts {
    // ---- Before anything stands: save layer, wallet, progress, HUD, registries, pool
    HudView (*addServices)(int hospital);
    void (*addPool)();
    std::vector<Ref<SceneObject>>& (*checkPoints)();  // by department; the registry of the rooms keeps them

    // ---- Looks, by the kind of a department, a room or a cabin
    Scheme (*schemeOf)(int kind);
    Model (*emblemOf)(int kind);
    const CabinSign* (*cabinSignOf)(int kind);  // none for a kind that there isn't

    // ---- Places
    void (*addReception)(const HospitalPlan& plan);
    SceneObject& (*addRoom)(SceneObject& stage, Vector3 center, const RoomPlan& plan, SceneObject* bareWalls);
    SceneObject& (*addCabinRoom)(SceneObject& stage, Vector3 center, int number, int kind, DoorSide door);
    SceneObject& (*addStore)(const HospitalPlan& plan, int number, Vector3 center);

    // ---- People. The first three come with a pad, and stand below it
    void (*addNurse)(SceneObject& parent, const Post& post, int number);
    void (*addDoctor)(SceneObject& parent, const Post& post, int number, SceneObject& stage);
    void (*addLoader)(SceneObject& parent, const Post& post, int number);
    void (*addOtherStaff)(const HospitalPlan& plan,
                          PadBuilder& pads);  // at the desk, and whom the shop sells
    void (*addPlayer)(const HudView& hud);    // with the camera that follows

    // ---- Pads; none for what this kind of hospital doesn't sell
    OwnershipBase* (*addPad)(SceneObject& object, std::string_view kind);
    UpgradePoint* (*addRoomPad)(SceneObject& object, SceneObject& room);  // raises the room
    UpgradePoint* (*addStaffPad)(SceneObject& object, std::string_view kind, SceneObject& hiredWith);
    // Of the first who are hired, and of their first upgrade.
    HelperWelcome& (*addWelcome)(SceneObject& pad);
    ReceptionistWelcome& (*addDeskWelcome)(SceneObject& pad);
    UpgradeTour& (*addUpgradeTour)(SceneObject& pad);

    // ---- What lies or stands about and can be had for a video or gems
    void (*addFloorOffers)(HospitalBuilder& builder);
};

extern const HospitalParts kPeopleParts;
