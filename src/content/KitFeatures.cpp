#include "content/KitFeatures.h"

#include "content/map/VoyageView.h"
#include "extensions/CurrencyConverter/CurrencyConverterController.h"
#include "extensions/CurrencyConverter/CurrencyConverterEventModule.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "extensions/HospitalSwitch/HospitalSwitchEventModule.h"
#include "extensions/HospitalSwitch/HospitalSwitchLoadingScreen.h"
#include "extensions/PassiveIncome/PassiveIncomeController.h"
#include "extensions/PassiveIncome/PassiveIncomeEventModule.h"
#include "extensions/PiggyBank/PiggyBankAnalytics.h"
#include "extensions/PiggyBank/PiggyBankController.h"
#include "services/InterstitialsAndBannerController.h"

using namespace Quillon::Extensions;

static void AddHospitalSwitch() {
    SceneObject& object = SceneObject::Make("Hospital switch");
    object.Hide();  // shown once it has its picture
    VoyageView voyage = VoyageView::Make(&object);
    auto& screen = object.Add<HospitalSwitch::HospitalSwitchLoadingScreen>();
    screen.loadingScreen = voyage.object, screen.loadingProgressImage = voyage.bar;
    object.Add<HospitalSwitchController>().loadingScreen = screen;
    object.Add<HospitalSwitch::HospitalSwitchEventModule>();
    object.Show();
}

void AddKitFeatures() {
    if (World::Get().FindFirst<HospitalSwitchController>(true)) return;
    SceneObject::Make("Interstitials").Add<InterstitialsAndBannerController>();
    AddHospitalSwitch();
    SceneObject& converter = SceneObject::Make("Currency converter");
    converter.Add<CurrencyConverterController>();
    converter.Add<CurrencyConverter::CurrencyConverterEventModule>();
    SceneObject& savings = SceneObject::Make("Piggy bank");
    savings.Add<PiggyBankController>();
    savings.Add<PiggyBank::PiggyBankAnalytics>();
    SceneObject& income = SceneObject::Make("Passive income");
    income.Add<PassiveIncomeController>();
    income.Add<PassiveIncome::PassiveIncomeEventModule>();
}
