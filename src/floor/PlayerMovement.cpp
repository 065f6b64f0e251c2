#include "floor/PlayerMovement.h"

#include <charconv>
#include <cmath>

#include "emergency/AmbulanceTimer.h"
#include "emergency/EmergencyArea.h"
#include "emergency/EmergencyPanel.h"
#include "engine/Animator.h"
#include "engine/Physics.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "engine/drawing/Particles.h"
#include "extensions/PiggyBank/PiggyBankController.h"
#include "features/Booster.h"
#include "features/BoosterManager.h"
#include "features/CharacterManager.h"
#include "floor/PlayerStorageManage.h"
#include "mechanics/RunningHospital.h"

namespace {
constexpr int kWorkLayer = 1, kDriverWorkLayer = 2;
constexpr std::string_view kAmbulanceArea = "AmbulanceArea";
}  // namespace

void PlayerMovement::OnCreated() {
    BecomeInstance();
    PlayerBase::OnCreated();
    PiggyBankController::OnPopupOpened.Add(*this, [this](const std::string&) { MoveBlock(true); });
    PiggyBankController::OnPopupClosed.Add(*this, [this] { MoveBlock(false); });
}

// ---- Rides

void PlayerMovement::BoosterSpeed() {
    currentBooster = Object().GetBelow<Booster>(true);
    StartRide();
}

void PlayerMovement::NormalSpeed() {
    booster = false;
    SetPlayerSpeed();
    auto* characters = CharacterManager::Instance();
    if (!characters) return;
    characters->FocusCharacterOnPanel(characters->currentCharacter.CharacterModelIndex, false);
    characters->SelectCharacterOnPanel(false);
}

// Vehicle and driver lean into a turn that is sharp enough.
void PlayerMovement::ShowRide() {
    struct Lean {
        float vehicle, driver;  // degrees; 0: never
    };
    static constexpr Lean kLeans[] = {
        {0, 2.5f}, {2, 2}, {0, 0}, {0.5f, 3}};  // ostrich, car, hover, wheelchair
    if (!currentBooster) return;
    currentBooster->BoosterMoving(isMoving);
    if (currentBooster->typeInt < 0 || currentBooster->typeInt >= int(std::size(kLeans))) return;
    const Lean& lean = kLeans[currentBooster->typeInt];
    auto steer = [this](const Ref<Animator>& who, float threshold, int& shown) {
        int side = threshold == 0 || std::abs(angleDifference) < threshold ? 0 : angleDifference > 0 ? 1 : -1;
        if (!who || side == shown) return;
        shown = side;
        who->SetFlag("right", side > 0);
        who->SetFlag("left", side < 0);
    };
    steer(currentBooster->Object().Get<Animator>(), lean.vehicle, right);
    steer(currentBoosterAnimator, lean.driver, right2);
}

// ---- Work

void PlayerMovement::Weigh(const Ref<Animator>& body, int layer, float weight, double seconds) {
    if (!body) return;
    const void* key = body.Get();
    KillTweens(key);  // the last request counts
    TweenValue(*body, body->LayerWeight(layer), weight, seconds, [body, layer](float now) {
        if (body) body->SetLayerWeight(layer, now);
    }).KeyedBy(key);
}

void PlayerMovement::handAnimation(bool open) {
    if (!animator || CarriesWithRig()) return;
    double seconds = open ? 0.2 : 0.35;
    Weigh(animator, kWorkLayer, open, seconds);
    animator->SetFlag("notebook", open);
    if (!handNotebook) return;
    open ? PopIn(*handNotebook, seconds).With(Ease::InQuart)
         : PopOut(*handNotebook, seconds).With(Ease::InBack);
}

void PlayerMovement::cleanAnimation(bool clean) {
    if (!animator || CarriesWithRig()) return;
    Weigh(animator, kWorkLayer, clean, 0.2);
    animator->SetFlag("clean", clean);
}

Routine PlayerMovement::VacuumAnimation(bool open) {
    auto* rides = BoosterManager::Instance();
    if (rides && rides->BoosterTimerParent && rides->BoosterTimerParent->IsShown()) {
        co_await BoosterVacuumAnimation(open);
        co_return;
    }
    if (auto* hands = PlayerStorageManage::Instance()) hands->VacuumStorongePosition(open);
    if (animator && open && animator->isRigOn) {
        animator->isRigOn = false;
        rigBuilderOpen = true;
    } else if (animator && !open && rigBuilderOpen) {
        animator->isRigOn = true;
        rigBuilderOpen = false;
    }
    co_await UseVacuum(open, animator, kWorkLayer, vacuum, vacuumAnimator, vacuumParticle);
}

Routine PlayerMovement::BoosterVacuumAnimation(bool open) {
    co_await UseVacuum(open, currentBoosterAnimator, kDriverWorkLayer, currentBoosterVacuum,
                       currentBoosterVacuumAnimator, currentBoosterVacuumParticle);
}

Routine PlayerMovement::UseVacuum(bool open, Ref<Animator> body, int layer, Ref<SceneObject> prop,
                                  Ref<Animator> propAnimator, Ref<Particles> dust) {
    constexpr float kFolded = 0.3f;
    localVacuumBool = open;
    AfkAnimation = !open;
    if (body) body->SetFlag("vacuum", open);
    if (dust) open ? dust->Play() : dust->Stop();
    Weigh(body, layer, open, open ? 0.2 : 0.35);
    if (prop && open) {
        KillTweens(*prop);
        prop->SetLocalScale(kFolded);
        prop->Show();
        ScaleTo(*prop, 1, 0.4).With(Ease::OutBack);
    }
    if (propAnimator) propAnimator->SetFlag("work", open);
    if (open) co_return;
    co_await Seconds(0.2);
    if (!localVacuumBool && prop)
        ScaleTo(*prop, kFolded, 0.4).With(Ease::OutBack).Then([prop] { prop->Hide(); });
}

void PlayerMovement::HitAnimation(bool hit) {
    const Ref<Animator>& body = booster ? currentBoosterAnimator : animator;
    if (body) body->SetFlag("hit", hit);
}

// ---- Where the player walks

void PlayerMovement::SetCurrentStage(std::string_view _objectName) {
    const char* end = _objectName.data() + _objectName.size();
    auto [rest, error] = std::from_chars(_objectName.data(), end, currentStage);
    if (error != std::errc() || rest != end) currentStage = 0;
}

void PlayerMovement::OnZoneEnter(Collider& other) {
    PlayerBase::OnZoneEnter(other);
    if (other.Layer() == Layer::FloorStage) SetCurrentStage(other.Name());
    auto* emergency = EmergencyArea::Instance();
    if (other.Tag() != kAmbulanceArea || !emergency) return;
    emergency->inAmbulanceArea = true;
    if (!emergency->waveActive) return;
    if (animator) animator->SetFlag("ambulanceArea", true);
    emergency->UIAnimatorActive(false);
    if (auto* panel = EmergencyPanel::Instance()) panel->Run(panel->ShowPanel(0));
}

void PlayerMovement::OnZoneStay(Collider& other) {
    if (other.Tag() != kAmbulanceArea) return;
    auto* emergency = EmergencyArea::Instance();
    auto* timer = AmbulanceTimer::Instance();
    auto* panel = EmergencyPanel::Instance();
    bool isOpen = !panel || panel->panelShow || panel->failPanelOpen;
    if (emergency && emergency->waveActive && timer && timer->timerActive && !isOpen)
        panel->Run(panel->ShowPanel(0));
}

void PlayerMovement::OnZoneLeave(Collider& other) {
    auto* hands = PlayerStorageManage::Instance();
    if (other.Layer() == Layer::CabinIndicator && Hospital().Index() == kMedicalHospital && hands)
        hands->CheckClosestItemNeededCabin();
    auto* emergency = EmergencyArea::Instance();
    if (other.Tag() != kAmbulanceArea || !emergency) return;
    emergency->inAmbulanceArea = false;
    if (!emergency->waveActive) return;
    if (animator) animator->SetFlag("ambulanceArea", false);
    emergency->UIAnimatorActive(true);
}

void PlayerMovement::Describe(Report& report) const {
    PlayerBase::Describe(report);
    report("currentStage", currentStage);
}
