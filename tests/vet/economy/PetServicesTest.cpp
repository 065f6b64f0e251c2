#include "Stage.h"
#include "content/hospital/people/People.h"
#include "content/veterinary/PetServices.h"
#include "engine/Store.h"
#include "engine/interface/Interface.h"
#include "mechanics/progress/ProgressBase.h"
#include "services/database/DatabaseController.h"
#include "vet/economy/CurrencyManagerVet.h"

namespace {

struct PetScene {
    PetScene() {
        Quillon::Extensions::Database::DatabaseController::Open();
        World::Get().OpenNow(
            {1, "Hospital", [] { AddPlayer({0, 0, 0}, AddPetServices(kVeterinaryHospital).joystick); }});
        Stage::Frame();
    }
};
struct PetHospital : PetScene {
    CurrencyManagerVet& wallet = *CurrencyManagerVet::Instance();
    ProgressBase& progress = Hospital().Progress();
};

}  // namespace

TEST_CASE("the first visit to the pets takes nothing from the first visit to another hospital") {
    Stage stage;
    PetHospital open;
    CHECK(open.wallet.totalCurrency == 50);
    CHECK(open.wallet.totalGem == 0);
    CHECK(open.wallet.totalTickets == 3);
    CHECK_FALSE(Store().Has("gem"));  // who comes to the people first gets some
    CHECK(Store().GetInt("MapLevelIndex") == 2);
}

TEST_CASE("money and gems can be owed to the pets' hospital, tokens can't") {
    Stage stage;
    PetHospital open;
    open.wallet.UpdateCurrency(-350);
    open.wallet.UpdateToken(-5);
    CHECK(open.wallet.totalCurrency == -300);
    CHECK(Store().GetInt("2money") == -300);
    CHECK(open.wallet.totalToken == 0);
}

TEST_CASE("the floor pays double until the time is over") {
    Stage stage;
    PetHospital open;
    CHECK(open.wallet.MoneyFactor() == 1);
    open.wallet.Start2xMoney(90);
    CHECK(open.wallet.totalGem == 10);
    Stage::Wait(89);
    CHECK(open.wallet.MoneyFactor() == 2);
    CHECK(open.wallet.TimerParent->IsShown());
    Stage::Wait(2);
    CHECK(open.wallet.MoneyFactor() == 1);
    CHECK_FALSE(open.wallet.TimerParent->IsShown());
}

TEST_CASE("one gain of stars is one level, however large, and the next gain is the next") {
    Stage stage;
    PetHospital open;
    open.progress.AddStar(12);  // enough for two
    CHECK(open.progress.currentLevel == 1);
    Stage::Wait(6);
    CHECK(Interface::PressButton("TakePrize"));
    Stage::Wait(4);
    CHECK(open.progress.currentLevel == 1);
    CHECK(open.wallet.totalCurrency == 150);
    open.progress.AddStar(0.5f);
    CHECK(open.progress.currentLevel == 2);
    Stage::Wait(6);
    open.progress.AddStar(7);  // while the screen is up
    CHECK(Interface::PressButton("TakePrize"));
    Stage::Wait(8);
    CHECK(Interface::PressButton("TakePrize"));
    CHECK(open.progress.currentLevel == 3);
    CHECK(open.wallet.totalCurrency == 50 + 100 + 200 + 350);
}
