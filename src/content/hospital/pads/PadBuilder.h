// Puts a pad on the floor for every row of the hospital's price table. The row's id is the pad's name and
// key; its columns tell the department it belongs to and what opens it: a level of the hospital, or another
// purchase.
#pragma once
#include <string>
#include <unordered_map>

#include "content/hospital/HospitalBuilder.h"
#include "mechanics/money/PayStation.h"
#include "mechanics/screen/CameraDirector.h"

class PaymentPoint;

// Pads that this purchase opens, if they are farther away than this, for the camera to visit.
std::vector<NewUnlockData> GoalsBeyond(const PayStation& pad, float distance);

class PadBuilder {
public:
    struct Row {
        std::string id, kind;  // "NurseUp2_1": kind "NurseUp", numbers 2 and 1
        int first = 0, second = 0;
        int stage = 0;
    };

    explicit PadBuilder(HospitalBuilder& builder) : builder(builder), plan(builder.plan) {}

    void AddAll();  // and opens them in the order of the table
    // Lets a purchase bring a thing besides the pads that follow: it is shown then, also after a restart.
    void OpenWith(std::string_view id, SceneObject& thing);
    PayStation* Find(std::string_view id) const;
    void TuneOrder() const;  // when all that purchases open is known
    // Gates swing open when their zone is bought.
    void AddDoors();

private:
    Row Read(const std::string& id) const;
    PayStation* Add(const Row& row);
    PayStation* AddOwnership(const Row& row);
    PayStation* AddRoomUpgrade(const Row& row);
    PayStation* AddStaffUpgrade(const Row& row);
    // Puts the person beside their pad, who comes with the purchase.
    void Hire(const Row& row, SceneObject& pad);
    void ShowAround();  // the camera helps with the first ones
    void AddPrice(SceneObject& pad) const;
    PaymentPoint& AddPoint(SceneObject& pad, Vector2 size);
    void Chain(const Row& row);
    void ListForRewards(std::span<const std::string> ids) const;

    HospitalBuilder& builder;
    const HospitalPlan& plan;
    std::unordered_map<std::string, Ref<PayStation>> pads;
};
