// Which variant of the game a player gets. Both variants play the same for now.
#pragma once
#include <string>

#include "engine/SceneObject.h"

class Label;

class TestGroupControl final : public Component, public Single<TestGroupControl> {
public:
    std::string currentTestGroup = "A";
    Ref<Label> textGroupText;
    Ref<SceneObject> staffTransform;  // stands elsewhere in the test
    Vector3 newStaffPosition{0}, newStaffRotation{0};
    bool firstMoneyBagFree = false, recepsionEarly = false;

    void SetTestGroup() { StaffPositionChangeControl(); }
    void ChangeTestGroup();
    void StaffPositionChangeControl();

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;
};
