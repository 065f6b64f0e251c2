#include "content/veterinary/PetPatients.h"

#include <array>

#include "content/hospital/PoolKinds.h"
#include "content/hospital/people/PatientTemplate.h"
#include "engine/Animator.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "people/Leash.h"
#include "people/Looks.h"
#include "people/PeopleProps.h"
#include "people/PetController.h"
#include "people/PetMouth.h"
#include "services/Pool.h"
#include "vet/floor/areas/AnimalCleanControl.h"
#include "vet/floor/patients/babyAnimalMovement.h"

namespace {
constexpr int kOwnersReady = 16, kBabiesReady = 4;

struct Row {
    bool hasDog;
    PetLook::Illness illness;
};
using enum PetLook::Illness;
// In the order of the owners' looks: men and women by turns.
constexpr Row kRows[] = {
    {true, IceBag}, {false, Cone}, {false, IceBag}, {true, Cone},  // normal
    {true, Cast},   {false, Cast}, {false, Cast},   {true, Cast},  // surgery
    {false, None},  {true, None},  {true, None},    {false, None},
};

// Of those that come for a bath.
void AddDirt(SceneObject& pet, PetFigure& figure) {
    auto& coat = pet.Add<AnimalCleanControl>();
    coat.figure = figure;
    coat.dirty = SceneObject::Make("Dirty", &pet, {0, 0.45f, 0});
    coat.dirty->Add<Particles>("germs", true);
    coat.dirty->Hide();
}
}  // namespace

SceneObject& MakePetOwner() {
    SceneObject& object = SceneObject::Make("PatientVet");
    object.Hide();  // until somebody is really there
    auto& patient = object.Add<PatientVet>();
    MakePerson(object, patient);
    patient.patientTypes = PetPatientRecords();
    patient.babysOffset = {{-0.42f, 0, -0.15f}, {0.42f, 0, -0.25f}, {0, 0, -0.5f}};

    SceneObject& pet = SceneObject::Make("Pet", &object);
    patient.pet = pet;
    patient.petFigure = pet.Add<PetFigure>();
    patient.petFigure->owner = patient.figure;
    patient.healParticle->Object().SetParent(&pet, false);
    patient.healParticle->Object().SetLocalPosition({0, 0.45f, 0});
    patient.petAnimator = AddPetAnimator(pet);
    AddDirt(pet, *patient.petFigure);
    SceneObject& mouth = SceneObject::Make("Mouth", &pet);
    mouth.Add<PetMouth>().pet = patient.petFigure;
    mouth.Hide();
    patient.petMouth = mouth;
    patient.leashLine =
        SceneObject::Make("LeashLine", &object).Add<Leash>(*patient.figure, *patient.petFigure);

    static const auto stretcher = std::make_shared<const Model>(PeopleProps::PetStretcher());
    patient.Stretcher = SceneObject::Make("Stretcher", &object, PeopleProps::kPetStretcherPlace);
    patient.Stretcher->Add<ModelView>(stretcher);
    patient.Stretcher->Hide();
    return object;
}

namespace {
SceneObject& MakeBaby(const char* kind) {
    SceneObject& object = SceneObject::Make(kind);
    object.Add<babyAnimalMovement>().figure = object.Add<PetFigure>();
    AddPetAnimator(object);
    return object;
}
}  // namespace

std::span<const PatientVet::PatientType> PetPatientRecords() {
    static const auto records = [] {
        Looks::ExpectOneEach(Looks::kPetOwners, std::size(kRows));
        std::array<PatientVet::PatientType, std::size(kRows)> all;
        for (size_t i = 0; i < all.size(); i++)
            all[i] = {.Type = int(i) / PatientVet::kRecordsOfAKind,
                      .gender = i % 2 == 0,
                      .animalTypeDog = kRows[i].hasDog,
                      .illness = kRows[i].illness,
                      .look = Looks::At(Looks::kPetOwners, int(i))};
        return all;
    }();
    return records;
}

Pool& AddPetPool() {
    Pool& pool = AddPoolWithoutPatients();
    pool.AddKind(MakePetOwner(), kOwnersReady);
    for (const char* kind : {"babyDog", "babyCat"}) pool.AddKind(MakeBaby(kind), kBabiesReady);
    return pool;
}
