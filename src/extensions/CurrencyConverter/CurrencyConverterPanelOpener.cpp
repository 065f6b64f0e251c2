#include "extensions/CurrencyConverter/CurrencyConverterPanelOpener.h"

#include "core/FakeLoading.h"
#include "engine/drawing/Particles.h"
#include "extensions/CurrencyConverter/CurrencyConverterController.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "mechanics/progress/TutorialBase.h"

namespace Quillon::Extensions::CurrencyConverter {

using Controller = CurrencyConverterController;

CurrencyConverterPanelOpener::CurrencyConverterPanelOpener()
    : PanelSpot(Controller::Settings().playerInDuration) {}

void CurrencyConverterPanelOpener::OnStarted() {
    machine->Hide(), triggerPoint->Hide();
    Run(Appear());
}

Routine CurrencyConverterPanelOpener::Appear() {
    constexpr double kIsEntered = 2.5;  // then it is known what there is to change
    co_await Seconds(kIsEntered);
    bool isOpen = Controller::IsUnlocked() && HospitalSwitchController::LastActiveHospital() >=
                                                  Controller::Settings().unlockedHospitalIndex;
    auto* lessons = TutorialBase::Instance();
    if (!isOpen || !lessons) co_return;
    isNew = true;
    co_await FakeLoading::Gone();
    co_await lessons->ATMTutorial(machine, triggerPoint, [] { return Controller::IsPanelOpen(); });
    isNew = false;
}

void CurrencyConverterPanelOpener::LetIn(bool isSomebodyThere) {
    isSomebodyThere ? _activationParticles->Play() : _activationParticles->Stop();
}

void CurrencyConverterPanelOpener::OpenPanel() {
    _activationParticles->Stop();
    Controller::OpenPanel(true);
}

}  // namespace Quillon::Extensions::CurrencyConverter
