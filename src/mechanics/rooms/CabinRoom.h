// A room with cabins of one kind, one pile of money for all of them, and one waiting line. Whoever sees a
// ready cabin first gets it, so a patient who has just arrived may pass those who stand further ahead.
#pragma once
#include "engine/Log.h"
#include "mechanics/guests/WaitLine.h"
#include "mechanics/money/Storage.h"

class CabinBase;
struct CabinSequence;

// A cabin's view of its room.
class CabinRoomBase : public Component {
public:
    OwnRef<Storage> moneyStorage;
    virtual const CabinSequence* Plan() const = 0;           // none for a kind that there isn't
    virtual int NumberOf(const CabinBase& cabin) const = 0;  // from 1
};

template <class Cabin, class Customer>
class CabinRoom : public CabinRoomBase {
public:
    std::vector<OwnRef<Cabin>> cabins;  // the first ready one is taken
    WaitLine<Customer> waitingPatients;

    Cabin* ReadyCabin() const {
        for (const Ref<Cabin>& cabin : cabins)
            if (cabin && cabin->IsReady()) return cabin.Get();
        return nullptr;
    }
    int NumberOf(const CabinBase& cabin) const override {
        return int(std::find(cabins.begin(), cabins.end(), static_cast<const Cabin*>(&cabin)) -
                   cabins.begin()) +
               1;
    }
    void SendPatientHere(Customer& patient) { Run(SendPatientToWait(patient)); }
    void AdjustLine() { waitingPatients.CloseUp(MoveUp::Walk); }

    void OnStarted() override { Run(Open()); }
    void OnCloned() override { waitingPatients.waiting.clear(); }

protected:
    virtual void Register() = 0;  // from now on patients are sent here

private:
    static bool IsGone(const Ref<Customer>& patient) { return !patient || !patient->IsActive(); }

    Routine Open() {
        co_await Seconds(0.1);
        if (Plan()) {
            Register();
        } else {
            Log::Error("{}: there is no cabin of its kind, so the room stays closed", Object().Path());
            Object().Hide();
        }
    }
    Routine SendPatientToWait(Ref<Customer> patient) {
        int place = waitingPatients.Join(*patient);
        co_await patient->MoveToPoint(waitingPatients.PointOf(place), -1);
        AdjustLine();
        // Seeing a ready cabin and taking it are one step: whoever comes too late waits on.
        co_await CoroutineUtils::WaitUntilBool([this, patient] { return IsGone(patient) || ReadyCabin(); });
        waitingPatients.Leave(patient.Get());
        if (!IsGone(patient)) ReadyCabin()->SendPatientHere(*patient);
        co_await Seconds(0.2);
        AdjustLine();
    }
};
