#include "vet/economy/CurrencyManagerVet.h"

#include <algorithm>

#include "engine/Clock.h"
#include "engine/DeveloperMode.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "engine/interface/Label.h"
#include "engine/interface/Ring.h"
#include "mechanics/screen/NumberTexts.h"

void CurrencyManagerVet::OnCreated() {
    BecomeInstance();
    WalletBase::OnCreated();
}

// ---- Double money

void CurrencyManagerVet::Start2xMoney(float time) {
    constexpr int kGems = 10;
    timer2x = currentTimer = time;
    timerActive = Money2x = true;
    UpdateGem(kGems);
    if (TimerParent) {
        TimerParent->SetLocalScale(0);
        TimerParent->Show();
        ScaleTo(*TimerParent, 1, 0.5).With(Ease::InOutBack);
    }
    Stop(doubleMoney);
    doubleMoney = Run(EndDoubleMoney());
}

Routine CurrencyManagerVet::EndDoubleMoney() {
    co_await Until([this] { return currentTimer <= 0; });
    Money2x = timerActive = false;
    if (!TimerParent) co_return;
    co_await ScaleTo(*TimerParent, 1, 0.5).With(Ease::InOutBack);  // "00" can still be read
    TimerParent->Hide();
}

void CurrencyManagerVet::CountDown() {
    if (Timer2xText) Timer2xText->SetText(MinutesText(std::max(currentTimer, 0.0f)));
    if (Timer2xFill) Timer2xFill->fillAmount = currentTimer / timer2x;
    if (currentTimer <= 0) timerActive = false;
    currentTimer -= float(Clock::Get().FrameSeconds());
}

void CurrencyManagerVet::Describe(Report& report) const {
    WalletBase::Describe(report);
    report("isDouble", Money2x)("doubleSeconds", currentTimer);
}

// ---- For developers

void CurrencyManagerVet::OnFrame() {
    if (timerActive) CountDown();
}

void CurrencyManagerVet::moneyHack() {
    if (DeveloperMode::isOn) UpdateCurrency(5000);
}
void CurrencyManagerVet::gemHack() {
    if (DeveloperMode::isOn) UpdateGem(5000 - totalGem);
}
void CurrencyManagerVet::gem100() {
    if (DeveloperMode::isOn) UpdateGem(100 - totalGem);
}
