// An owner who brings a dog or a cat, on a leash or on a stretcher.
#pragma once
#include <vector>

#include "mechanics/PatientBase.h"
#include "people/FigureLook.h"
#include "people/Pet.h"

class Figure;
class Leash;
class PetFigure;
class babyAnimalMovement;

// One body serves every kind of patient: a record says who comes and what the pet suffers from. Owner and pet
// leave the floor together, and the pet's litter with them.
class PatientVet final : public PatientBase {
public:
    struct PatientType {
        int Type = 0;         // 0 normal, 1 surgery, 2 pregnant
        bool gender = false;  // true: a man
        bool animalTypeDog = true;
        float sickSpeed = 3;  // metres a second
    };
    PatientType currentPatientType;

    void setNormalPatient() {}
    void setSurgeryPatient() {}
    void setPregnatPatient() {}

    // ---- The pet
    OwnRef<SceneObject> pet;  // has its place at the owner's side
    OwnRef<PetFigure> petFigure;
    OwnRef<Animator> petAnimator;  // the flags and clips of `people/PetController.h`
    OwnRef<Leash> leashLine;
    std::vector<Ref<babyAnimalMovement>> babys;

    void HealEffect(bool on) {}
    void HealPatient() {}  // the pet is well again
    void OpenStretcher() {}
    void CloseStretcher() {}
    void DisableTool() {}

    Routine SendToExit(bool DQ) override { return {}; }

protected:
    int VipMoneyValue() const override { return 0; }
};
