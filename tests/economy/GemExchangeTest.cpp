#include "Stage.h"
#include "content/hospital/Services.h"
#include "economy/GemExchange.h"
#include "mechanics/money/WalletBase.h"
#include "services/GameTables.h"

TEST_CASE("gems buy a multiple of what counts as a good sum, as often as there are gems") {
    struct {
        const char* story;
        int gems, dearest, price, multiplier, taps;
        int gemsLeft, money;
    } cases[] = {
        {"one tap", 10, 200, 4, 3, 1, 6, 600},
        {"a new player's sum", 10, 0, 4, 3, 1, 6, 150},
        {"the gems last for two", 10, 200, 4, 3, 3, 2, 1200},
        {"too few gems", 3, 200, 4, 3, 1, 3, 0},
        {"more than a purse can count", 10, 90'000'000, 4, 30, 1, 6, 2'147'483'647},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        OpenTables({"Rewards"});
        AddServices(0);
        WalletBase& wallet = Hospital().Wallet();
        wallet.UpdateCurrency(-wallet.totalCurrency);
        wallet.UpdateGem(c.gems - wallet.totalGem);
        Store().SetInt("0highMoney", c.dearest);
        SceneObject& card = Stage::Put("Card");
        card.Hide();
        auto& offer = card.Add<GemExchange>();
        offer.price = c.price, offer.multiplier = c.multiplier;
        card.Show();
        Stage::Frame();
        for (int tap = 0; tap < c.taps; tap++) offer.MakeExchange();
        CHECK(wallet.totalGem == c.gemsLeft);
        CHECK(wallet.totalCurrency == c.money);
    }
}
