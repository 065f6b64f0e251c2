#include "content/Scenes.h"
#include "content/hospital/MedicalHospital.h"
#include "content/hospital/PoolKinds.h"
#include "content/hospital/Services.h"
#include "content/hospital/people/CustomerPlaces.h"
#include "core/FakeLoading.h"
#include "engine/Animator.h"
#include "engine/Physics.h"
#include "engine/Stage.h"
#include "floor/CustomerIndicator.h"
#include "floor/Patient.h"
#include "guidance/Lessons.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/screen/CameraDirector.h"
#include "services/database/DatabaseController.h"

namespace {
struct Cameraman final : CameraDirector {
    Vector3 shown{0};
    int ShowPoint(Trip trip) override { return shown = trip.target->Position(), 1; }
    Routine Ended(int ticket) override { co_await Seconds(1); }
};

struct Hall : Stage {
    explicit Hall(int waiting = 0) {
        Store().SetInt("WaitingPatients", waiting);
        AddServices(0);
        AddPool();
        indicator = &AddCustomerIndicator(kMedicalPlan);
        camera = &Put("Camera").Add<Cameraman>();
        Frame();
    }
    CustomerIndicator* indicator;
    Cameraman* camera;
};
}  // namespace

TEST_CASE("somebody announces the next department and waits for it") {
    Hall hall;
    CustomerIndicator& indicator = *hall.indicator;
    indicator.blocked = true;  // the level-up panel is open
    indicator.StartCustomerIndicator(3);
    hall.Wait(3);
    CHECK(indicator.currentWaitingPatients.empty());

    indicator.blocked = false;
    hall.Wait(1.5);
    REQUIRE(indicator.currentWaitingPatients.size() == 1);
    Ref<Patient> customer = indicator.currentWaitingPatients[0];
    CHECK(customer->currentPatientType.type == Patient::Type::Psychiatry);
    CHECK(ProgressBase::cannotPay);  // while they walk in
    CHECK_FALSE(indicator.currentIndicator->IsShown());
    indicator.StartCustomerIndicator(4);  // one at a time

    hall.Wait(20);
    CHECK_FALSE(ProgressBase::cannotPay);
    CHECK(indicator.currentIndicator->IsShown());
    CHECK(indicator.circle->IsShown());
    CHECK(indicator.currentWaitingPatients.size() == 1);
    CHECK(Store().GetInt("WaitingPatients") == 3);

    Ref<SceneObject> marker = indicator.currentIndicator;
    Vector3 bubble = marker->Child(0)->Position();
    CHECK(Physics::Get().Tap(bubble - Vector3(0, 0, 3), {0, 0, 1}));
    CHECK(indicator.animationPlaying);
    CHECK(hall.camera->shown == kMedicalPlan.ZonePadOf(3));  // where psychiatry will open
    hall.Wait(5);
    CHECK_FALSE(indicator.animationPlaying);
    indicator.SendBackAllPatients();
    hall.Wait(0.1);
    CHECK_FALSE(customer);
    CHECK_FALSE(marker);
    CHECK_FALSE(indicator.circle->IsShown());
    CHECK(Store().GetInt("WaitingPatients") == 0);
}

TEST_CASE("after a new start they still wait, and a damaged profile brings nobody") {
    struct {
        int stored, kind;
    } cases[] = {
        {1, Patient::Type::PhysicalTherapy}, {4, Patient::Type::Pandemic}, {0, -1}, {7, -1}, {-2, -1}};
    for (auto& c : cases) {
        CAPTURE(c.stored);
        Hall hall(c.stored);
        hall.Wait(20);
        auto& waiting = hall.indicator->currentWaitingPatients;
        CHECK((waiting.empty() ? -1 : int(waiting[0]->currentPatientType.type)) == c.kind);
        CHECK(hall.indicator->circle->IsShown() == (c.kind >= 0));
    }
}

TEST_CASE("asked what they wait for, the sign over the closed gate turns") {
    Stage stage;
    Quillon::Extensions::Database::DatabaseController::Open();
    RegisterScenes();
    KnowLessons();
    FakeLoading::isSkipped = true;
    World::Get().OpenNow(*World::Get().FindRecipe("ThematicHospitalScene"));
    Stage::Wait(1);
    CustomerIndicator& indicator = *CustomerIndicator::Instance();
    SceneObject& sign = indicator.animators.at(2)->Object();
    Vector3 facing = sign.ToWorld({0, 0, 1});
    indicator.ShowIndicatedPoint(2);
    Stage::Wait(0.7);
    CHECK(glm::distance(sign.ToWorld({0, 0, 1}), facing) > 1);
    Stage::Wait(2);
    CHECK(glm::distance(sign.ToWorld({0, 0, 1}), facing) < 0.01f);
}
