#include "services/TestGroupControl.h"

#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/World.h"
#include "engine/interface/Label.h"

void TestGroupControl::OnCreated() {
    BecomeInstance();
    World::Get().KeepAcrossScenes(Object());
}

// A switch lasts until the next start.
void TestGroupControl::OnStarted() {
    firstMoneyBagFree = recepsionEarly = false;
    Store().SetText("testGroup", "A");
    SetTestGroup();
}

void TestGroupControl::ChangeTestGroup() {
    currentTestGroup = currentTestGroup == "A" ? "B" : "A";
    Store().SetText("testGroup", currentTestGroup);
    if (textGroupText) textGroupText->SetText(currentTestGroup);
    SetTestGroup();
}

void TestGroupControl::StaffPositionChangeControl() {
    if (!staffTransform) return;
    staffTransform->SetPosition(newStaffPosition);
    staffTransform->SetEuler(newStaffRotation);
}

void TestGroupControl::Describe(Report& report) const { report("group", currentTestGroup); }
