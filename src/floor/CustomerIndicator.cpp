#include "floor/CustomerIndicator.h"

#include "core/behaviours/FollowTransform.h"
#include "engine/Animator.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "engine/Tween.h"
#include "floor/Patient.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/screen/CameraDirector.h"

namespace {
constexpr const char* kWaiting = "WaitingPatients";  // the stage of who waits; 0: nobody
constexpr int kFirstKind = 10;                       // stage 1 is physical therapy, and so on
constexpr int kStages = Patient::Type::IntensiveCare - kFirstKind;

Trip CloseTrip(Ref<SceneObject> target, float seconds) {
    Trip trip;
    trip.target = target;
    trip.gap = {0, 7, -4};
    trip.duration = seconds;
    trip.doFollow = true;
    return trip;
}
}  // namespace

void CustomerIndicator::OnStarted() {
    BecomeInstance();
    int stage = Store().GetCount(kWaiting);
    if (stage >= 1 && stage <= kStages) Run(Restore(stage));
}

// ---- Somebody comes

void CustomerIndicator::StartCustomerIndicator(int stage) {
    if (!currentWaitingPatients.empty() || customerSpawned || stage < 1 || stage > kStages) return;
    Run(Arrival(stage));
}

Routine CustomerIndicator::Arrival(int stage) {
    customerSpawned = true;
    co_await CoroutineUtils::WaitUntilBool([this] { return !blocked; });
    co_await Seconds(1);
    if (!customerSpawned) co_return;  // their department has just been opened
    Ref<Patient> customer = SpawnCustomer();
    if (!customer) co_return;
    SetCustomerType(stage, *customer);
    currentWaitingPatients.push_back(customer);

    // The player watches the newcomer and wouldn't see a pad take money.
    ProgressBase::cannotPay = true;
    if (stage == 1) Hospital().Camera().ShowPoint(CloseTrip(customer->Object(), 3));
    co_await customer->MoveToPoint(yellPoint, -1);
    ProgressBase::cannotPay = false;
    if (!customer) co_return;  // sent away meanwhile
    if (currentIndicator) PopIn(*currentIndicator);
    co_await Seconds(2);
    co_await Wait(customer, int(currentWaitingPatients.size()) - 1);
}

// After a new start they stand there as if nothing had happened.
Routine CustomerIndicator::Restore(int stage) {
    customerSpawned = true;
    Ref<Patient> customer = SpawnCustomer();
    if (!customer) co_return;
    SetCustomerType(stage, *customer);
    currentWaitingPatients.push_back(customer);
    co_await Wait(customer, 0);
}

Routine CustomerIndicator::Wait(Ref<Patient> customer, int place) {
    if (!customer || waitPoints.empty()) co_return;
    Ref<SceneObject> point = waitPoints[size_t(glm::clamp(place, 0, int(waitPoints.size()) - 1))];
    co_await customer->MoveToPoint(point, -1);
    if (!customer) co_return;
    if (circle) circle->Show();
    if (currentIndicator) currentIndicator->Show();
    co_await Seconds(0.5);
    if (customer && customer->currentPatientType.isScretcher)
        RotateTo(customer->Object(), customer->Object().Rotation() * FromEuler({0, 90, 0}), 0.2);
}

Patient* CustomerIndicator::SpawnCustomer() {
    if (!customerTemplate) return nullptr;
    SceneObject& object = customerTemplate->Clone();
    if (spawnPoint) object.SetPosition(spawnPoint->Position());
    object.Show();
    return object.Get<Patient>();
}

void CustomerIndicator::SetCustomerType(int stage, Patient& patient) {
    Store().SetInt(kWaiting, stage);
    patient.SetPatientType(stage + kFirstKind, true);
    if (indicatorTemplate) {
        SceneObject& marker = indicatorTemplate->Clone();
        marker.Need<FollowTransform>().followPoint = patient.Object();
        marker.Hide();  // until they have called out
        SceneObject* icons = marker.Child(0);
        if (SceneObject* icon = icons ? icons->Child(stage - 1) : nullptr) icon->Show();
        currentIndicator = marker;
    }
    if (patient.currentPatientType.isWheelChair) patient.HopInWheelChair();
    if (patient.currentPatientType.isScretcher) patient.HopInScretcher();
}

void CustomerIndicator::SendBackAllPatients() {
    customerSpawned = false;
    ProgressBase::cannotPay = false;
    if (circle) circle->Hide();
    Store().SetInt(kWaiting, 0);
    for (const Ref<Patient>& patient : currentWaitingPatients)
        if (patient) patient->Object().Destroy();
    currentWaitingPatients.clear();
}

// ---- What they need

void CustomerIndicator::ShowIndicatedPoint(int index) {
    if (!animationPlaying && index >= 0 && index < int(indicatePoints.size())) Run(ShowPoint(index));
}

Routine CustomerIndicator::ShowPoint(int index) {
    animationPlaying = true;
    auto at = [index](const auto& list) {
        return size_t(index) < list.size() ? list[size_t(index)].Get() : nullptr;
    };
    SceneObject* pad = at(ownershipObjects);
    bool isForSale = pad && pad->IsShown();
    if (Animator* animator = at(animators); !isForSale && animator) animator->Fire("flip");
    if (!isForSale && currentIndicator) PunchScale(*currentIndicator, Vector3(0.25f), 0.4);
    int ticket =
        Hospital().Camera().ShowPoint(CloseTrip(indicatePoints[size_t(index)], isForSale ? 1.5f : 3));
    co_await Hospital().Camera().Ended(ticket);
    animationPlaying = false;
}

void CustomerIndicator::Describe(Report& report) const {
    report("customerSpawned", customerSpawned)("waiting", currentWaitingPatients.size());
}
