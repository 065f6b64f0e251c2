#include "engine/formats/Json.h"
#include "engine/testing/TestAssets.h"
#include "porting/MyGuestLogin.h"
#include "porting/MyQZManager.h"
#include "porting/PayUnityManager.h"
#include "porting/PublisherConfig.h"
#include "sdk/ScriptedPhone.h"

using namespace Kx;

namespace {
// A phone whose account server answers what the test has it say.
struct Account {
    Account() { PublisherConfig::Get().gameSystemHost = "https://game.example"; }

    static void Answer(const char* action, const char* answer) {
        ScriptedPhone::Say("CoreManager", "ReportUserDataCallBack", std::string(action) + "#" + answer);
    }
    MyQZManager::Callback Listen() {
        return [this](bool succ, const std::string& response) {
            heard += fmt::format("({} {})", succ, succ ? "" : response);
        };
    }
    Stage stage;
    ScriptedPhone phone;
    std::string heard;
};
}  // namespace

TEST_CASE("without a server there is no account, and nobody is asked") {
    Stage stage;
    ScriptedPhone phone;
    std::string heard;
    MyGuestLogin::Instance()->StartGuestLogin();
    MyQZManager::Login(true, [&](bool succ, const std::string&) { heard += succ ? "yes" : "no"; });
    MyQZManager::BindWxLogin({});
    MyQZManager::GameSystemReport("{\"save\":1}");
    MyQZManager::GameSystemQuery();
    Stage::Wait(60);
    CHECK(phone.calls.empty());
    CHECK(heard == "no");
    CHECK_FALSE(MyGuestLogin::LoginFail);
}

TEST_CASE("a guest gets an id and keeps it") {
    const struct {
        const char *story, *before, *answer, *after, *heard;
    } cases[] = {
        {"first start", "", R"(true#{"body":{"player":{"loginId":12345678}}})", "12345678", "(true )"},
        {"a later start", "old", R"(true#{"body":{"player":{"loginId":"new"}}})", "new", "(true )"},
        {"no answer", "old", "false#", "old", "(false 登录失败，请检查网络)"},
        {"an answer without a player", "old", "true#{}", "old", "(false 登录失败，请检查网络)"},
        {"shut out", "", R"(true#{"body":{"player":{"loginId":"me"},"forbidden":{"leftTime":9}}})", "me",
         "(false 被加入黑名单)"},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Account account;
        Store().SetText("QzLoginId", c.before);
        MyQZManager::Login(false, account.Listen());
        Account::Answer("login", c.answer);
        CHECK(account.heard == c.heard);
        CHECK(MyQZManager::loginId() == c.after);
        CHECK_FALSE(Log::Contains("12345678"));
    }
}

TEST_CASE("the start logs in by itself") {
    Account account;
    MyGuestLogin::Instance()->StartGuestLogin();
    CHECK(account.phone.Count("setGameSystemUrl") == 1);
    Account::Answer("login", R"(true#{"body":{"player":{"loginId":"me"}}})");
    CHECK(MyGuestLogin::LoginSucc);
    CHECK(account.phone.calls.back() == ScriptedPhone::Call{"setAccountId", {"me"}});
}

TEST_CASE("an account of the chat app") {
    Account account;
    const char* user = R"({"openid":"o1","nickname":"n","headimgUrl":"p"}#true)";
    SUBCASE("logs in") {
        MyQZManager::Login(true, account.Listen());
        ScriptedPhone::Say("SocialManager", "GetUserInfoCallBack", user);
        CHECK(account.phone.Count("gameSystemLogin") == 1);
        Account::Answer("login", R"(true#{"body":{"player":{"loginId":"me"}}})");
        CHECK(MyQZManager::loginId() == "me");
    }
    SUBCASE("is bound to the guest") {
        Store().SetText("QzLoginId", "guest");
        Store().SetText("wx_nike_name", "kept");
        MyQZManager::BindWxLogin(account.Listen());
        ScriptedPhone::Say("SocialManager", "GetUserInfoCallBack", user);
        CHECK(account.phone.calls.back() ==
              ScriptedPhone::Call{"gameSystemBind", {"guest", "o1", "", "p", "n", 1}});
        Account::Answer("bind", "true#{}");
        CHECK(Store().GetText("wx_nike_name") == "kept");
    }
    CHECK(account.heard == "(true )");
    CHECK(Store().GetInt("Qz_Login_Type") == 1);
    CHECK(Store().GetText("Qz_wx_icon") == "p");
}

TEST_CASE("who isn't known to the chat app hears so") {
    for (const char* user : {"false", R"({"nickname":"n"}#true)"}) {
        CAPTURE(user);
        Account account;
        MyQZManager::Login(true, account.Listen());
        ScriptedPhone::Say("SocialManager", "GetUserInfoCallBack", user);
        MyQZManager::BindWxLogin(account.Listen());
        ScriptedPhone::Say("SocialManager", "GetUserInfoCallBack", user);
        CHECK(account.heard == "(false )(false )");
        CHECK(account.phone.Count("gameSystemLogin") + account.phone.Count("gameSystemBind") == 0);
    }
}

TEST_CASE("a cloud save is sent until the server has it, with pauses") {
    Account account;
    auto sent = [&] { return account.phone.Count("gameSystemReport"); };
    MyQZManager::GameSystemReport("one");
    SUBCASE("never taken") {
        for (int i = 0; i < 10; i++) {
            Account::Answer("report", "false#");
            int before = sent();
            Stage::Wait(1);
            CHECK(sent() == before);
            Stage::Wait(200);
        }
        CHECK(sent() == 6);
    }
    SUBCASE("taken at the third try") {
        for (const char* answer : {"false#", "false#", "true#{}"})
            Account::Answer("report", answer), Stage::Wait(200);
        CHECK(sent() == 3);
    }
    SUBCASE("an old one doesn't follow a newer one") {
        Account::Answer("report", "false#");
        MyQZManager::GameSystemReport("two");
        Account::Answer("report", "true#{}");
        Stage::Wait(200);
        CHECK(sent() == 2);
    }
    SUBCASE("one player's save doesn't go to another player's account") {
        Account::Answer("report", "false#");
        MyQZManager::Login(false, {});
        Account::Answer("login", R"(true#{"body":{"player":{"loginId":"other"}}})");
        Stage::Wait(200);
        CHECK(sent() == 1);
    }
}

TEST_CASE("blanks go only from between the parts of JSON") {
    CHECK(MyQZManager::CompressJson("{ \"a b\" :\n [1, \"c \\\" d\\\\\" , 2 ] }") ==
          "{\"a b\":[1,\"c \\\" d\\\\\",2]}");
}

// ---- Products for money

namespace {
std::string Product(const char* package, const char* store, const char* price = "600") {
    return fmt::format(
        "<feeinfo><payId>7</payId><packageName>{}</packageName><showPrice>¥6</showPrice><shopType>1</"
        "shopType>"
        "<productId>2</productId><iap_product_id>{}</iap_product_id><price>{}</price><desc>d</desc><paycode/"
        "></feeinfo>",
        package, store, price);
}
}  // namespace

TEST_CASE("a wrong product is left out, the others are sold") {
    const std::string list = "<a><b>" + Product("A", "a") + "</b>" + Product("B", "b", "much") +
                             "<feeinfo/>" + Product("A", "a2") + Product("C", "a") + Product("D", "d") +
                             "</a>";
    for (const char* file : {"feedata_ali.xml", "feedata_wx.xml"}) {
        CAPTURE(file);
        Stage stage;
        TestAssets assets;
        assets.Write(file, list);
        const PayUnityManager& shop = *PayUnityManager::Instance();
        REQUIRE(shop.GetPayParamByUnityPayId("A"));
        CHECK(shop.GetPayParam("a")->price == 600);
        CHECK(shop.GetPayParam("a")->custom == "a");
        CHECK(shop.GetUnityShowMoney("D") == "¥6");
        CHECK(shop.GetPayDataInfoByPayId(7, "d")->packageName == "D");  // both have the number 7
        CHECK_FALSE(shop.GetPayDataInfoByGamePayId("B"));
        CHECK_FALSE(shop.GetPayDataInfoByGamePayId("C"));
        CHECK_FALSE(shop.GetPayDataInfoByIDK("a2"));
    }
}

TEST_CASE("a redeem code tells what it is worth") {
    Stage stage;
    ScriptedPhone phone;
    std::string heard;
    PayUnityManager::UseCDKey("code-4711", [&](Qz::CDKeyState state, Qz::Text payid, Qz::Text msg) {
        heard = fmt::format("{} {} {}", int(state), payid, msg);
    });
    CHECK(phone.calls.back() == ScriptedPhone::Call{"useCDKey", {"code-4711"}});
    ScriptedPhone::Say("CoreManager", "CDKeyCallBack", "30#2#m");
    CHECK(heard == "407 30 m");
    CHECK(Log::Contains("兑换码已使用"));
    CHECK_FALSE(Log::Contains("4711"));
}
