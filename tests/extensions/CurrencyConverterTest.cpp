#include "content/KitFeatures.h"
#include "extensions/CurrencyConverter/CurrencyConverterController.h"
#include "extensions/HospitalSwitch/HospitalSwitchController.h"
#include "mechanics/Shop.h"

using Converter = CurrencyConverterController;

TEST_CASE("a started coin counts as a whole, and no more is taken than there is") {
    struct {
        const char* story;
        int money;
        float share;
        int hospitals, used, converted;
    } cases[] = {
        {"half of it", 1001, 0.5f, 1, 500, 5},
        {"all", 1001, 1, 1, 1001, 11},
        {"from two hospitals ago", 1001, 1, 2, 1001, 1},
        {"nothing", 1001, 0, 1, 0, 0},
        {"a number that decimals don't know", 2147483647, 1, 1, 2147483647, 21474837},
        {"a slider gone mad", 1000, 7, 1, 1000, 10},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        auto exchange = Converter::ExchangeOf(c.money, c.share, c.hospitals);
        CHECK(exchange.used == c.used);
        CHECK(exchange.converted == c.converted);
    }
}

TEST_CASE("old money becomes new money, for gems twice as much") {
    struct {
        const char* story;
        bool withGem;
        int gems, old, used, leftGems, leftOld, money;
    } cases[] = {
        {"free", false, 10, 1000, 1000, 10, 0, 10},
        {"for gems", true, 12, 1500, 1000, 2, 500, 20},
        {"too few gems", true, 9, 1000, 1000, 9, 1000, 0},
        {"more than there is", false, 0, 999, 1000, 0, 999, 0},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Shop shop;
        Hospital().Save().StateID = kBeautyHospital;
        Store().SetInt("0money", c.old);
        shop.purse.UpdateGem(c.gems);
        bool isDone = Converter::HandleTransactions(c.withGem, 0, {c.used, 10}, 10);
        CHECK(isDone == (c.money > 0));
        CHECK(shop.purse.totalGem == c.leftGems);
        CHECK(Store().GetInt("0money") == c.leftOld);
        CHECK(shop.purse.totalCurrency == c.money);
    }
}

TEST_CASE("the converter comes once an older hospital holds enough") {
    struct {
        const char* story;
        int entered, first, second;  // money
        bool isThere;
    } cases[] = {
        {"nothing is older", 0, 900, 0, false},
        {"too little", 1, 499, 0, false},
        {"enough", 1, 500, 0, true},
        {"only the own money", 1, 0, 900, false},
        {"in the first of two", 2, 500, 0, true},
        {"in the second of two", 2, 0, 500, true},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        AddKitFeatures();
        Stage::Frame();
        Store().SetInt("0money", c.first);
        Store().SetInt("1money", c.second);
        HospitalSwitchController::UnlockAndActivate(c.entered);
        CHECK(Converter::IsUnlocked() == c.isThere);
    }
}
