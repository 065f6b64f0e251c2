#include "guidance/TutorialManager.h"

#include "core/FakeLoading.h"
#include "economy/Ownership.h"
#include "engine/NavAgent.h"
#include "engine/Report.h"
#include "engine/Store.h"
#include "guidance/GameStory.h"
#include "mechanics/guests/ReceptionLine.h"
#include "mechanics/guests/WalkingCustomer.h"
#include "mechanics/money/PaymentPoint.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/progress/GuideSteps.h"
#include "mechanics/screen/CameraDirector.h"
#include "rooms/Room.h"
#include "rooms/RoomObject.h"
#include "rooms/SurgeryPoint.h"
#include "services/EventManager.h"

namespace {
constexpr double kAfterWork = 0.4;  // seconds before the camera goes to remind the player of something

// Tells the statistics how far the player came.
class CountedSteps {
public:
    void Begin(const char* name) { Tell(name, "Started"); }
    void End(const char* name) {
        Tell(name, "Completed");
        number++;
    }

private:
    void Tell(const char* name, const char* status) const {
        EventManager::TutorialEvent("FirstTutorial", number, name, status);
    }
    int number = 1;
};
}  // namespace

void TutorialManager::OnStarted() {
    Single<TutorialManager>::BecomeInstance();
    TutorialBase::OnStarted();
    Run(Begin());
}

Routine TutorialManager::Begin() {
    constexpr double kPadsAreRestored = 0.09;
    co_await Seconds(kPadsAreRestored);
    bool isNew = !Store().Has(Hospital().Key("FirstTutorial")) && firstOwnership;
    if (isNew)
        co_await FirstTutorial();
    else
        customerOut = true;
}

// ---- The first patient, the first cleaning, the first purchase

Routine TutorialManager::FirstTutorial() {
    CountedSteps steps;
    firstTutorialIsActive = true;
    spawner->firstTutorial = true;
    firstOwnership->point->Object().Hide();
    tutorialRoom1->CleanRoom();
    co_await Until([] { return !GameStory::IsRunning(); });
    Store().SetInt(Hospital().Key("FirstTutorial"), 1);
    co_await LetFirstPatientIn();

    steps.Begin("TakePatient");
    co_await ReceptionTutorial();
    steps.End("TakePatient");
    spawner->firstTutorial = false;
    if (firstPatient) firstPatient->ChangeAgentSpeed(firstPatient->agent->speed * 1.3f, false);
    FollowFirstPatient(kOverviewGap, firstSurgerPoint ? 3.75f : 5.5f, firstSurgerPoint ? 0.5f : 2.5f, 3.5);
    Run(FirstCustomerWaiterShowPoint());

    if (firstSurgerPoint) {
        steps.Begin("CurePatient");
        co_await CureTutorial();
        steps.End("CurePatient");
    }
    co_await CoroutineUtils::WaitUntilBool([this] { return customerOut; });

    customerWait = true;
    steps.Begin("CleanRoom");
    Run(FirstRoomCleanShowPoint());
    const auto& dirty = tutorialRoom1->currentRoom.roomObjects;
    co_await RoomTutorial(tutorialRoom1, {dirty.begin(), dirty.end()});
    firstRoomClean = true;
    steps.End("CleanRoom");
    co_await Seconds(1);

    firstOwnership->point->Object().Show();
    Hospital().Camera().ShowPoint({.target = firstOwnership->point->Object()});
    steps.Begin("BuyRoom2");
    co_await OwnershipTutorial(firstOwnership);
    steps.End("BuyRoom2");

    Hospital().Camera().ShowPoint({.target = receptionArrowPoint});
    steps.Begin("TakePatientAgain");
    co_await ReceptionTutorial();
    steps.End("TakePatientAgain");
    Run(ThirdRoomPaymentPointShow());
}

Routine TutorialManager::LetFirstPatientIn() {
    co_await FakeLoading::Gone();
    StandStill still;
    co_await Seconds(0.8);  // not into the arms of whoever crosses the hall just now
    customerWait = false;
    while (!firstPatient) {
        co_await spawner->SpawnInstant();
        if (!spawner->patientList.empty()) firstPatient = spawner->patientList.back();
        if (!firstPatient) co_await Seconds(1);
    }
}

// The player is at work: a closer look at what that does to the patient.
Routine TutorialManager::CureTutorial() {
    constexpr Vector3 kClose = kOverviewGap * (2.0f / 3);
    co_await CoroutineUtils::WaitUntilBool([this] { return firstSurgerPoint->playerIn || customerOut; });
    firstCustomerTreatment = true;
    StandStill still;
    FollowFirstPatient(kClose, 1.2f, 0.2f, 2);
    co_await Seconds(2);
}

// ---- Reminders, in the first hospital

Routine TutorialManager::FirstCustomerWaiterShowPoint() {
    return RemindOfFirstRoom(13.5, &TutorialManager::firstCustomerTreatment);
}
Routine TutorialManager::FirstRoomCleanShowPoint() {
    return RemindOfFirstRoom(20, &TutorialManager::firstRoomClean);
}

Routine TutorialManager::RemindOfFirstRoom(double seconds, const bool TutorialManager::* isDone) {
    if (Hospital().Index() != kMedicalHospital) co_return;
    co_await Seconds(seconds);
    co_await PlayerIsFree(kAfterWork);
    if (!(this->*isDone)) co_await ShowWhileStanding(firstSurgerPoint->Object());
}

// At most twice, and only once to a player who has already found the pad.
Routine TutorialManager::ThirdRoomPaymentPointShow() {
    constexpr double kTimeToFindIt = 60;
    if (Hospital().Index() == kMedicalHospital) {
        co_await Seconds(16);
        bool isFound = ThirdRoomPaymentPointTrigger;
        if (!isFound) co_await ShowThirdRoom();
        if (isFound || thirdOwnership) {
            co_await Seconds(kTimeToFindIt);
            co_await ShowThirdRoom();
        }
    }
    firstTutorialIsActive = false;
}

// Once the player has had the money for a while, unless it is bought by then.
Routine TutorialManager::ShowThirdRoom() {
    co_await CoroutineUtils::WaitUntilBool(
        [pad = thirdOwnership] { return !pad || Hospital().Wallet().totalCurrency >= pad->NeededMoney; });
    co_await Seconds(10);
    co_await PlayerIsFree(kAfterWork);
    if (thirdOwnership) co_await ShowWhileStanding(thirdOwnership->Object());
}

Routine TutorialManager::ShowWhileStanding(Ref<SceneObject> place) {
    StandStill still;
    Hospital().Camera().ShowPoint({.target = place, .duration = 1.4f});
    co_await Seconds(2);
}

void TutorialManager::Describe(Report& report) const {
    report("firstTutorialIsActive", firstTutorialIsActive)("customerOut", customerOut)("firstRoomClean",
                                                                                       firstRoomClean);
}
