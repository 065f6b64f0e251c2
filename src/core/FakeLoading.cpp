#include "core/FakeLoading.h"

#include "core/PassingPatient.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/World.h"
#include "engine/interface/UiTweens.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "services/EventManager.h"
#include "services/LoadingTime.h"
#include "services/Pool.h"

namespace {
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
    if (fillImage) FillTo(*fillImage, share, kLoadingSeconds).With(Ease::Linear);
    co_await Seconds(kLoadingSeconds);
}

Routine FakeLoading::ShowHospital() {
    if (Hospital().Index() == kMedicalHospital) {
        PassingPatient::Invite();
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
    if (last == kMedicalHospital) Log::WarningTrace("Buras? neresi");
    World::Get().Load(hospitals[(last + 1) % hospitals.size()]);
}

void FakeLoading::DropMoney() {
    SceneObject* money = Pool::Borrow("Money");
    if (!money) return;
    money->SetLocalScale({0.63460743f, 0.14319013f, 0.34657958f});
    money->SetPosition(Hospital().Player().Object().Position());
    money->SetName("0");
}
