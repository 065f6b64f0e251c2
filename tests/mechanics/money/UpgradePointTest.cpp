#include "engine/testing/TestAssets.h"
#include "mechanics/Shop.h"
#include "mechanics/money/UpgradePoint.h"
#include "services/database/DatabaseController.h"

using namespace Quillon::Extensions::Database;

namespace {

struct TestUpgrade : UpgradePoint {
    PaySettings settings;

    PointFace Face() const override { return {}; }
    const PaySettings& Settings() const override { return settings; }
    std::string PriceColumn() const override { return "price"; }
    void Complete(bool) override { owned = true; }
};

struct Academy : Shop {
    TestUpgrade& AddUpgrade(const char* key) {
        SceneObject& object = Put(key);
        object.Hide();
        auto& upgrade = object.Add<TestUpgrade>();
        upgrade.prefKey = key;
        upgrade.paymentPoint = Put("PaymentPoint", &object).Add<PaymentPoint>();
        upgrade.totalPrice = 10;
        return upgrade;
    }
    static bool IsOffered(const UpgradePoint& upgrade) { return upgrade.paymentPoint->Object().IsShown(); }
};

}  // namespace

TEST_CASE("an upgrade is offered once everything that it depends on is bought") {
    Academy academy;
    TestPad& nurse = academy.AddPad("Nurse", 10);
    TestUpgrade &first = academy.AddUpgrade("First"), &second = academy.AddUpgrade("Second");
    second.reqForUnlock = first;
    second.ownReqs = {nurse};
    first.Object().Show(), second.Object().Show();
    Stage::Wait(0.1);
    CHECK(academy.IsOffered(first));
    CHECK_FALSE(academy.IsOffered(second));

    nurse.Object().Destroy();  // bought pads remove themselves
    Stage::Wait(3);
    CHECK_FALSE(academy.IsOffered(second));
    first.Finish(true);
    Stage::Wait(3);
    CHECK(academy.IsOffered(second));
}

TEST_CASE("an upgrade that must wait for something, and is told for nothing, is never offered") {
    for (bool needsRequirement : {false, true}) {
        CAPTURE(needsRequirement);
        Academy academy;
        TestUpgrade& upgrade = academy.AddUpgrade("Upgrade");
        upgrade.settings.needsRequirement = needsRequirement;
        upgrade.Object().Show();
        Stage::Wait(3);
        CHECK(academy.IsOffered(upgrade) != needsRequirement);
    }
}

TEST_CASE("an upgrade from an earlier day stays bought, and shows what it has opened") {
    Academy academy;
    Store().SetInt("0OwnBought", 1);
    TestUpgrade& upgrade = academy.AddUpgrade("Bought");
    SceneObject &opened = Stage::Put("Lamp"), &replaced = Stage::Put("Candle");
    opened.Hide();
    upgrade.OpenVisuals = {opened}, upgrade.CloseVisuals = {replaced};
    upgrade.Object().Show();
    Stage::Wait(0.1);
    CHECK(upgrade.owned);
    CHECK_FALSE(upgrade.Object().IsShown());
    CHECK(opened.IsShown());
    CHECK_FALSE(replaced.IsShown());
}

TEST_CASE("an empty cell keeps the scene's price, a 0 is a gift where gifts are allowed") {
    Academy academy;
    TestAssets assets;
    assets.Write("prices.csv", "id,price\r\nEmpty,\r\nZero,0\r\nFifty,50\r\n");
    DataSetConfig table;
    table.id = "Prices", table._dataAsset = "prices.csv", table._serializedKeys = {"price"};
    DatabaseConfig config;
    config.mainDataSetId = "Prices", config.allDataSets = {table};
    Stage::Put("Database").Add<DatabaseController>(std::move(config));

    constexpr int kOfTheScene = 10;
    struct {
        const char* row;
        bool mayBeFree;
        int price;
    } cases[] = {
        {"Empty", true, kOfTheScene}, {"Zero", true, 0}, {"Zero", false, kOfTheScene}, {"Fifty", true, 50}};
    for (auto& one : cases) {
        CAPTURE(one.row);
        TestUpgrade& upgrade = academy.AddUpgrade("Upgrade");
        upgrade.settings.mayBeFree = one.mayBeFree;
        upgrade.LoadDatabaseProperties("Prices", one.row);
        CHECK(upgrade.totalPrice == one.price);
    }
}
