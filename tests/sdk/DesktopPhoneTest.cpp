#include "Stage.h"
#include "porting/PublisherConfig.h"
#include "sdk/CoreManager.h"
#include "sdk/PayManager.h"
#include "sdk/SocialManager.h"
#include "sdk/desktop/DesktopPhone.h"

using namespace Qz;

TEST_CASE("on a desktop nobody waits for a store that isn't there") {
    PayParam pack;
    pack.payId = "7";
    using Callback = PayManager::OrderPayCallbackHandler;
    const struct {
        const char* story;
        std::function<void(Callback)> buy;
    } cases[] = {
        {"by number", [](Callback heard) { PayManager::OrderPay(7, 600, heard); }},
        {"by name", [](Callback heard) { PayManager::OrderPay("7", heard); }},
        {"a whole request", [&](Callback heard) { PayManager::OrderPay(pack, heard); }},
        {"a request in parts", [&](Callback heard) { PayManager::OrderPay(true, pack, heard); }},
        {"with a way to pay", [](Callback heard) { PayManager::OrderPayWithType("7", 600, 1, "u", heard); }},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        Stage::Put("Phone").Add<DesktopPhone>();
        std::string heard;
        c.buy([&](PayStatus status, Text payId, Text, Text) {
            heard += fmt::format("{} {}", int(status), payId);
        });
        Stage::Frame();
        CHECK(heard == "2 7");
    }
}

TEST_CASE("a desktop has one player and no redeem codes") {
    Stage stage;
    Stage::Put("Phone").Add<DesktopPhone>();
    std::string heard;
    SocialManager::GetUserInfo(LoginType::TYPE_WX, [&](bool isGood, const SocialUserInfo& user) {
        heard += fmt::format("({} {})", isGood, user.openid);
    });
    CoreManager::UseCDKey("code",
                          [&](CDKeyState state, Text, Text) { heard += fmt::format("({})", int(state)); });
    Stage::Frame();
    CHECK(heard == "(true desktop)(404)");
    CHECK_FALSE(PayManager::HasOrderServer());
    Kx::PublisherConfig::Get().paymentHost = "https://pay.example";
    Kx::PublisherConfig::Get().applicationKey = "key";
    CHECK(PayManager::HasOrderServer());
}
