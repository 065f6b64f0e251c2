// How far each department is.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "mechanics/UpgradePoint.h"

class DepartmentPanelControl : public Component, public Single<DepartmentPanelControl> {
public:
    Ref<SceneObject> departmentPanel;

    void OnCreated() override {
        BecomeInstance();
        UpgradePoint::OnRestored.Add(this, buyStartStageID);
    }
    static void buyStartStageID(int stageID) {}
    static void buyStageID(int stageID) {}
    static void DeparmentOpen(int stageID) {}
};
