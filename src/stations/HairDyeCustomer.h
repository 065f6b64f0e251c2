// Somebody who wants another hair colour.
#pragma once
#include <span>
#include <string>

#include "mechanics/guests/WalkingCustomer.h"
#include "stations/DyeRecipe.h"

class Animator;
class Figure;
struct FigureLook;

// Either a patient who was treated before, or somebody who comes for this alone. Those are dressed anew each
// time; the special ones tell by their clothes only which colour they want.
class HairDyeCustomer final : public WalkingCustomer {
public:
    // ---- What the scene sets
    OwnRef<Figure> figure;
    OwnRef<Animator> animator;
    OwnRef<SceneObject> newsPaper;        // in their hands while they wait
    std::span<const FigureLook> dresses;  // none: a patient, who is dressed already

    DyeType customerNeed = DyeType::Null;
    bool specialCustomer = false;

    void SetCustomerNeed(DyeType dyeType);
    void WearColor(Color order);
    void openNewsPaper();

    // ---- In the chair
    void SitDown(const std::string& controller);  // and move by that one until they get up
    Color HairColor() const;
    void DyeHair(Color color);
    Vector3 HairPlace() const;  // in the world
    void GetUp(bool isHappy);

    Routine SendToExit();
    void RemovePatient() override;

    void OnCreated() override;
    void OnHidden() override;
    void Describe(Report& report) const override;

protected:
    void ShowWalking(bool isWalking) override;

private:
    std::string ownController;
};
