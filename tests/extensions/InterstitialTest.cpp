#include "Stage.h"
#include "extensions/InterstitialsAndBanners/InterstitialsAndBannerController.h"

using Adverts = InterstitialsAndBannerController;
using enum EInterstitialShowStatus;
using enum EInterstitialLocation;

TEST_CASE("adverts wait until nothing speaks against them") {
    Stage stage;
    Adverts::AddBlockage(BlockedByScreen);
    Adverts::AddBlockage(BlockedByScreen);  // by somebody else
    Adverts::AddBlockage(BlockedBySpending);
    Adverts::RemoveBlockage(BlockedByScreen, PopupClose);
    CHECK(Adverts::Blockages() == int(BlockedBySpending));
    CHECK_FALSE(Adverts::ShowInterstitial());
    Adverts::RemoveBlockage(BlockedBySpending, NoInterstitialCall);
    CHECK(Adverts::ShowInterstitial());
    CHECK_FALSE(Adverts::ShowInterstitial());  // the request is used up

    Adverts::AddRateUsBlockage();
    Stage::Wait(9);
    CHECK(Adverts::Blockages() == int(BlockedByRateUs));
    Stage::Wait(2);
    CHECK(Adverts::Blockages() == 0);
}

TEST_CASE("of several requests for an advert the last one counts, and work done takes half a second") {
    Stage stage;
    Adverts::TriggerInterstitial(CompletingActions);
    Adverts::TriggerInterstitial(PopupClose);
    CHECK(Adverts::Request() == PopupClose);
    Stage::Wait(0.6);
    CHECK(Adverts::Request() == CompletingActions);

    Adverts::RemoveBlockage(BlockedByCamera, NoInterstitialCall);  // wasn't set, and counts all the same
    CHECK_FALSE(Adverts::ShowInterstitial());
    Stage::Wait(2.5);
    CHECK(Adverts::ShowInterstitial());
}
