#include "core/FakeLoading.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/World.h"
#include "engine/interface/UiTweens.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "floor/Patient.h"
#include "mechanics/CameraDirector.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/RunningHospital.h"
#include "services/EventManager.h"
#include "services/Pool.h"

namespace {
constexpr double kFillSeconds = 6;
constexpr float kShareOfMap = 0.4f;  // of the bar; the rest fills in the next hospital
}  // namespace

void FakeLoading::OnCreated() {
    startTime = Clock::Get().RealSeconds();
    OnLoadingStatusChange(true);
}

void FakeLoading::OnStarted() { Run(isMapScene ? LeaveMap() : ShowHospital()); }

Routine FakeLoading::Gone() {
    Ref<FakeLoading> picture = World::Get().FindFirst<FakeLoading>();
    co_await Until([picture] { return !picture || !picture->IsActive(); });
}

Routine FakeLoading::Fill(float share) {
    if (fillImage) FillTo(*fillImage, share, kFillSeconds).With(Ease::Linear);
    co_await Seconds(kFillSeconds);
}

Routine FakeLoading::ShowHospital() {
    if (Hospital().Index() == kMedicalHospital) {
        Run(ShowPatient());
        DropMoney();
    }
    co_await Fill(1);
    Object().Hide();
    EventManager::LoadingTimeEvent(int(Clock::Get().RealSeconds() - startTime));
}

Routine FakeLoading::LeaveMap() {
    co_await Fill(kShareOfMap);
    const auto& hospitals = HospitalSwitchController::Settings().hospitalSceneNames;
    size_t last = size_t(HospitalSwitchController::LastActiveHospital());
    if (last == kMedicalHospital) Log::Warning("Buras? neresi");
    World::Get().Load(hospitals[(last + 1) % hospitals.size()]);
}

// ---- The first hospital is not empty when the picture goes

Routine FakeLoading::ShowPatient() {
    constexpr Vector3 kFrom{7, 0, -14}, kTo{-7, 0, -14};
    Ref<Patient> patient = Pool::Borrow<Patient>("Patient");
    if (!patient) co_return;
    patient->Object().SetPosition({0, 0, 0});
    co_await Seconds(0.2);
    Ref<SceneObject> place = SceneObject::Make("LoadingPatientPlace", nullptr, kTo);
    Trip trip;
    trip.target = patient->Object();
    trip.duration = 1, trip.delay = 0.1f, trip.doFollow = true;
    Hospital().Camera().ShowPoint(trip);
    patient->Object().SetPosition(kFrom);
    patient->SetPatientType(Patient::Type::PrimaryCare);
    patient->WalkTo(*place, -1);
    co_await Seconds(3);
    if (patient) patient->RemovePatient();
    if (place) place->Destroy();
}

void FakeLoading::DropMoney() {
    SceneObject* money = Pool::Borrow("Money");
    if (!money) return;
    money->SetLocalScale({0.63460743f, 0.14319013f, 0.34657958f});
    money->SetPosition(Hospital().Player().Object().Position());
    money->SetName("0");
}
