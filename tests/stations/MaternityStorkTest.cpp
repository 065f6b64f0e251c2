#include "content/hospital/PoolKinds.h"
#include "content/hospital/Services.h"
#include "content/patients/PatientRecords.h"
#include "engine/Animator.h"
#include "engine/Stage.h"
#include "floor/Patient.h"
#include "rooms/SurgeryPoint.h"
#include "services/Pool.h"
#include "stations/MaternityStork.h"

TEST_CASE_FIXTURE(Stage, "the stork brings a baby with every visit, and flies home") {
    AddServices(0);
    AddPool();
    Frame();
    SceneObject& ward = Put("Ward");
    ward.Hide();  // of the place where doctors work only the patient counts here
    auto& point = ward.Add<SurgeryPoint>();

    SceneObject& visit = Put("Visit");
    visit.SetPosition({3, 0, 2});
    visit.Hide();
    SceneObject& bird = Put("Bird", &visit);
    bird.SetLocalPosition(Vector3(0));
    auto& stork = visit.Add<MaternityStork>();
    stork.Stork = bird;
    stork.StorkAnimator = bird.Add<Animator>();
    stork.babyPosition = Put("Beak", &bird);
    stork.surgeryPoint = point;

    for (int birth = 0; birth < 2; birth++) {
        CAPTURE(birth);
        auto& mother = *Pool::Instance()->Get<Patient>("Patient");
        mother.patientTypes = PatientRecords(0);
        mother.SetPatientType(Patient::Type::Maternity);
        mother.Object().SetPosition({3, 0, 2});
        point.currentPatient = mother;
        Vector3 ownPlace = mother.baby->LocalPosition();

        visit.Show();
        Wait(0.6);
        SceneObject& newborn = *mother.baby->Child(0);
        CHECK(newborn.IsShown());
        CHECK(glm::distance(newborn.Position(), stork.babyPosition->Position()) < 0.01f);
        CHECK_FALSE(stork.StorkAnimator->Flag("baby"));
        Wait(0.4);
        CHECK(stork.StorkAnimator->Flag("baby"));
        Wait(0.6);
        CHECK(glm::distance(mother.baby->LocalPosition(), ownPlace) < 0.01f);
        CHECK(visit.IsShown());
        Wait(2);
        CHECK_FALSE(visit.IsShown());
        CHECK(mother.baby->IsShown());
        CHECK(bird.LocalPosition() == Vector3(0));
    }
}
