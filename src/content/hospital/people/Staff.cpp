#include "content/hospital/people/Staff.h"

#include "content/hospital/FloorPlan.h"
#include "content/hospital/people/StaffKit.h"
#include "engine/interface/Kit.h"
#include "mechanics/money/Storage.h"
#include "staff/Helper.h"
#include "staff/HelperManager.h"
#include "staff/Loader.h"
#include "stations/HairDyeHelper.h"
#include "stations/TanningAreaHelper.h"

namespace {
constexpr int kTanningHelper = 200;
constexpr Vector3 kOverHead{0, 2.1f, 0};
}  // namespace

Post PostBeside(Vector3 pad) {
    constexpr float kFromWall = 0.65f, kAside = 0.8f;  // not on the pad, where the player has to stand
    using namespace FloorPlan;
    if (pad.z > kNorthHall.south) return {{pad.x + kAside, 0, kNorthHall.north - kFromWall}, 180};
    const WingPlan& main = PlanOf(Wing::Main);
    const WingPlan& corridor = pad.x < main.west   ? PlanOf(Wing::West)
                               : pad.x > main.east ? PlanOf(Wing::East)
                                                   : main;
    bool isEast = pad.x > (corridor.west + corridor.east) / 2;
    float x = isEast ? corridor.east - kFromWall : corridor.west + kFromWall;
    return {{x, 0, pad.z + kAside}, isEast ? 270.0f : 90.0f};
}

Helper& AddNurse(SceneObject& parent, const Post& post, int number) {
    auto& nurse = AddPerson<Helper>(parent, post, "Nurse " + std::to_string(number));
    MakeNurse(nurse, number, Looks::kNurses);
    return nurse;
}

Helper& AddDoctor(SceneObject& parent, const Post& post, int number, SceneObject& stage) {
    auto& doctor = AddPerson<Helper>(parent, post, "Doctor " + std::to_string(number));
    MakeDoctor(doctor, number, stage, Looks::kDoctors);
    return doctor;
}

Helper& AddPremiumHelper(SceneObject& parent, const Post& post, int number) {
    auto& helper = AddPerson<Helper>(parent, post, "Premium " + std::to_string(number));
    MakePremiumHelper(helper, number);
    return helper;
}

Loader& AddLoader(SceneObject& parent, const Post& post, int number) {
    auto& loader = AddPerson<Loader>(parent, post, "Loader " + std::to_string(number));
    MakeLoader(loader, number, Looks::kLoaders);
    SceneObject& sign = MakeWorldCanvas("Rests", &loader.Object(), kOverHead);
    Kit::AddTick(sign, "Done", 60, {0, 48});  // a battery would look like a wish
    loader.money = sign;
    return loader;
}

TanningAreaHelper& AddTanningHelper(SceneObject& parent, const Post& post) {
    auto& helper = AddPerson<TanningAreaHelper>(parent, post, "TanningHelper");
    Dress(helper, Looks::kTanningHelper);
    helper.index = kTanningHelper;
    AddBurst(helper);
    return helper;
}

HairDyeHelper& AddHairDyeHelper(SceneObject& parent, const Post& post) {
    auto& dyer = AddPerson<HairDyeHelper>(parent, post, "Dyer");
    Dress(dyer, Looks::kHairDyeHelper);
    dyer.helperStorage = AddHands(dyer);
    dyer.helperStorage->maxCapacity = 1;
    return dyer;
}

void ReadStaffLevels(HelperManager& board) {
    ReadLevels(board.nurseAndLoaderSpeedLevels, "walkSpeed");
    ReadLevels(board.doctorSpeedLevels, "doctorWalkSpeed");
    ReadLevels(board.loaderCarryLevels, "loaderCarry");
}
