#include "vet/guidance/VetOnboarding.h"

#include <utility>

#include "core/FakeLoading.h"
#include "engine/Store.h"
#include "vet/economy/CameraManagerVet.h"
#include "vet/guidance/TutorialManagerVet.h"

static constexpr const char* kSeen = "VetOnboarding";

bool VetOnboarding::IsDue() { return !Store().Has(kSeen); }

void VetOnboarding::OnStarted() {
    BecomeInstance();
    if (!IsDue()) return;
    TutorialManagerVet::Instance()->HoldBackPads();
    if (unlockActiveExceptionIndex >= 0) OnboardingTransforms[size_t(unlockActiveExceptionIndex)]->Hide();
    Run(ShowOnboarding());
}

Routine VetOnboarding::ShowOnboarding() {
    constexpr double kFirstLook = 1;
    co_await FakeLoading::Gone();
    co_await Seconds(kFirstLook);
    auto& camera = *CameraManagerVet::Instance();
    int late = std::exchange(unlockActiveExceptionIndex, -1);
    co_await camera.Ended(camera.ShowNewUnlocks(OnboardingTransforms, late));
    Store().SetInt(kSeen, 1);
    TutorialManagerVet& tutorials = *TutorialManagerVet::Instance();
    tutorials.Run(tutorials.FirstTutorial());
}
