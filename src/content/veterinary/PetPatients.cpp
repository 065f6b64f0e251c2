#include "content/veterinary/PetPatients.h"

#include <array>

#include "content/hospital/PoolKinds.h"
#include "content/hospital/people/PatientTemplate.h"
#include "engine/Animator.h"
#include "engine/drawing/ModelView.h"
#include "engine/drawing/Particles.h"
#include "people/Leash.h"
#include "people/Looks.h"
#include "people/Palette.h"
#include "people/PeopleProps.h"
#include "people/PetController.h"
#include "people/PetMouth.h"
#include "services/Pool.h"
#include "vet/floor/areas/AnimalCleanControl.h"
#include "vet/floor/patients/babyAnimalMovement.h"

// Within `People`, whose colours go before the furniture's.
namespace People::PetOwners {
using enum FigureLook::Hair;
using enum FigureLook::Top;
using enum FigureLook::Legs;
using enum FigureLook::Extra;
using Illness = PetLook::Illness;

struct Row {
    bool hasDog;
    Illness illness;
    FigureLook look;  // men and women by turns
};
// clang-format off: a row a person
constexpr Row kRows[] = {
    // ---- Normal
    {true, Illness::IceBag, {.hair = Parted, .topColor = kOrange, .trim = kInk, .extras = Backpack}},
    {false, Illness::Cone,
     {.hair = Bob, .hairColor = kPlum, .topColor = kMint, .legs = Skirt, .legsColor = kTeal}},
    {false, Illness::IceBag,
     {.hair = Short, .hairColor = kBlack, .top = Overalls, .topColor = kNavy, .trim = kYellow}},
    {true, Illness::Cone,
     {.hair = Ponytail, .hairColor = kGinger, .top = Vest, .topColor = kViolet, .trim = kWhite}},
    // ---- Surgery
    {true, Illness::Cast,
     {.hair = Curly, .hairColor = kDark, .topColor = kTeal, .legs = Shorts, .legsColor = kNavy, .extras = Glasses}},
    {false, Illness::Cast,
     {.hair = Bun, .hairColor = kChestnut, .top = Dress, .topColor = kCoral, .legs = Bare}},
    {false, Illness::Cast,
     {.hair = Spiky, .hairColor = kBlond, .top = Vest, .topColor = kGreen, .trim = kWhite, .legsColor = kInk}},
    {true, Illness::Cast,
     {.hair = Long, .hairColor = kBlond, .topColor = kBlue, .legsColor = kNavy, .extras = Glasses}},
    // ---- They expect little ones
    {false, Illness::None,
     {.hair = Short, .hairColor = kGinger, .topColor = kYellow, .legsColor = kTeal, .extras = Beard}},
    {true, Illness::None,
     {.hair = Pigtails, .hairColor = kDark, .top = Overalls, .topColor = kPink, .trim = kWhite}},
    {true, Illness::None,
     {.hair = Balding, .hairColor = kDark, .top = Vest, .topColor = kCoral, .trim = kWhite, .extras = Moustache}},
    {false, Illness::None,
     {.hair = Afro, .hairColor = kBlack, .top = Dress, .topColor = kGold, .legs = Bare}},
};
// clang-format on
static_assert(std::size(kRows) % PatientVet::kRecordsOfAKind == 0, "as many owners of each kind");
}  // namespace People::PetOwners

namespace {
constexpr int kOwnersReady = 16, kBabiesReady = 4;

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
        using People::PetOwners::kRows;
        std::array<PatientVet::PatientType, std::size(kRows)> all;
        for (size_t i = 0; i < all.size(); i++)
            all[i] = {.Type = int(i) / PatientVet::kRecordsOfAKind,
                      .gender = i % 2 == 0,
                      .animalTypeDog = kRows[i].hasDog,
                      .illness = kRows[i].illness,
                      .look = kRows[i].look};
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
