// How far each department is, and the prize for a complete one: tokens, or twice as many gems for a video.
#pragma once
#include <string>
#include <vector>

#include "engine/Component.h"
#include "engine/interface/ScrollView.h"
#include "features/DeparmentUI.h"

struct Department {
    Ref<SceneObject> Stage;  // all that is for sale in it lies below
    int gemPrice = 0;        // its prize
    int totalPurchase = 0, buyPurchase = 0;

    float Share() const { return totalPurchase > 0 ? float(buyPurchase) / float(totalPurchase) : 0; }
};

// Departments open one after the other. What is bought in them is counted anew at every start; only that they
// are open, and that their prize was claimed, is kept.
class DepartmentPanelControl final : public Component, public Single<DepartmentPanelControl> {
public:
    // ---- Purchases. Nobody counts them in a hospital without the panel.
    static void buyStartStageID(int stageID);  // bought before this start
    static void buyStageID(int stageID);
    static void DeparmentOpen(int stageID);

    // ---- The panel
    void Open();
    void OpenPanelButton();  // of the HUD
    void setStartDeparment(bool withButton);
    void ExitButton();
    void SetDefaultPositionLayoutGroup() const;  // from the first one on
    void claim(int stageID);
    void claim2x(int stageID);
    bool HasPrize() const { return NextPrize() >= 0; }

    // ---- From the scene
    std::vector<Department> departments;
    std::vector<DeparmentUI> UIList;  // in the same order
    Ref<SceneObject> departmentPanel;
    Ref<SceneObject> notification;  // on its button of the HUD
    Ref<ScrollView> list;
    Ref<Label> gems;  // that the player has

    void OnCreated() override;
    void OnStarted() override;
    void Describe(Report& report) const override;

private:
    static std::string KeyOf(const char* what, int stageID);
    bool IsOpen(int stageID) const;
    bool IsClaimable(int stageID) const;
    DeparmentUI::State StateOf(int stageID) const;
    int NextPrize() const;  // -1: none

    void setDeparment(int stageID) const;
    void CheckDoneQuests() const;
    void ShowGems() const;
    void clainRW(int stageID);
    bool TakePrize(int stageID, const Kit::ButtonParts& button);
    void ClaimGem(int stageID);
    void Claim2xGem(int stageID);
    Routine ClaimPanel(int stageID);
};

// Its button on the HUD. A hand shows it the first time.
class DepartmentButtonPanel final : public Component {
public:
    Ref<SceneObject> Tutorial;
    void OnStarted() override;
};
