#include "content/veterinary/PetStaff.h"

#include "content/hospital/PoolKinds.h"
#include "content/hospital/people/StaffKit.h"
#include "content/hospital/people/TipCollectors.h"
#include "mechanics/money/Storage.h"
#include "services/Pool.h"
#include "vet/floor/staff/FoodAreaHelper.h"
#include "vet/floor/staff/HelperManagerVet.h"
#include "vet/floor/staff/HelperVet.h"
#include "vet/floor/staff/LoaderVet.h"
#include "vet/floor/staff/PlayAreaHelper.h"
#include "vet/floor/staff/TipHelperManagerVet.h"
#include "vet/floor/staff/TipHelperVet.h"

void AddPetStaffBoard(SceneObject& services) {
    auto& board = services.Add<HelperManagerVet>();
    ReadLevels(board.nurseAndLoaderSpeedLevels, "petStaffWalkSpeed");
    board.doctorSpeedLevels = board.nurseAndLoaderSpeedLevels;
    ReadLevels(board.loaderSpeedLevels, "petLoaderWalkSpeed");
    ReadLevels(board.loaderCarryLevels, "petLoaderCarry");
}

void AddPetNurse(SceneObject& parent, const Post& post, int number) {
    MakeNurse(AddPerson<HelperVet>(parent, post, "Nurse " + std::to_string(number)), number,
              Looks::kPetNurses);
}

void AddPetDoctor(SceneObject& parent, const Post& post, int number, SceneObject& stage) {
    MakeDoctor(AddPerson<HelperVet>(parent, post, "Doctor " + std::to_string(number)), number, stage,
               Looks::kPetDoctors);
}

void AddPetLoader(SceneObject& parent, const Post& post, int number) {
    MakeLoader(AddPerson<LoaderVet>(parent, post, "Loader " + std::to_string(number)), number,
               Looks::kPetLoaders);
}

FoodAreaHelper& AddWaiter(SceneObject& parent, const Post& post, int number) {
    constexpr int kPlates = 3;
    auto& waiter = AddPerson<FoodAreaHelper>(parent, post, "Waiter " + std::to_string(number));
    Dress(waiter, Looks::kWaiters, number);
    waiter.index = number;
    waiter.helperStorage = AddHands(waiter);
    waiter.helperStorage->maxCapacity = kPlates;
    AddBurst(waiter);
    return waiter;
}

PlayAreaHelper& AddPlayHelper(SceneObject& parent, const Post& post) {
    constexpr int kNumber = 200;
    auto& helper = AddPerson<PlayAreaHelper>(parent, post, "PlayHelper");
    Dress(helper, Looks::kPlayHelpers, 0);
    helper.index = kNumber;
    helper.prefName = "playHelperLevel";
    AddBurst(helper);
    return helper;
}

void AddPremiumPetHelpers() {
    SceneObject& staff = SceneObject::Make("PremiumStaff");
    for (int number : {1, 2}) {
        Post post{{9.8f + 1.6f * float(number), 0, -9.9f}, 180};
        MakePremiumHelper(AddPerson<HelperVet>(staff, post, "Premium " + std::to_string(number)), number);
    }
}

void AddPetTipCollector(const HudView& hud) {
    constexpr Vector3 kPlace{-4.9f, 0, -10.5f};
    SceneObject& object = SceneObject::Make("TipHelperVet");
    EquipTipCollector(SceneObject::Make("Collector", &object).Add<TipHelperVet>());
    ScenePool().AddKind(object, 1);
    auto& tips = SceneObject::Make("TipHelperManager").Add<TipHelperManagerVet>();
    AddTipCollector(tips, "first_tip_collector_vet", hud, kPlace);
}
