#include "ScriptedPhone.h"
#include "sdk/CoreManager.h"

using namespace Qz;

TEST_CASE("what the phone can't do is answered with the usual") {
    Stage stage;
    CHECK(CoreManager::GetLanguage() == "zh");
    CHECK(CoreManager::GetChannel() == "");
    CHECK(CoreManager::GetNetState() == -1);
    CHECK(CoreManager::GetAuditSwitch());
    CHECK_FALSE(CoreManager::GetIsHarmonyOs());

    ScriptedPhone phone;
    phone.answers = {{"getLanguage", "en"}, {"getIsHarmonyOs", 2}};
    CHECK(CoreManager::GetLanguage() == "en");
    CHECK_FALSE(CoreManager::GetIsHarmonyOs());  // only 1 means yes
}

TEST_CASE("requests reach the phone as it wants them") {
    Stage stage;
    ScriptedPhone phone;
    const struct {
        const char* story;
        std::function<void()> ask;
        std::string name;
        std::vector<SdkValue> args;
    } cases[] = {
        {"a service address ends with a slash",
         [] { CoreManager::setGameSystemUrl("https://a.b", "3"); },
         "setGameSystemUrl",
         {"https://a.b/", "3"}},
        {"the old service knows no versions",
         [] { CoreManager::setGameSystemUrl("https://a.b/", "2"); },
         "setGameSystemUrl",
         {"https://a.b/"}},
        {"version 10 is newer than 2",
         [] { CoreManager::setGameSystemUrl("https://a.b/", "10"); },
         "setGameSystemUrl",
         {"https://a.b/", "10"}},
        {"feedback without a title", [] { CoreManager::OpenFeedback("me", ""); }, "openFeedback", {"me"}},
        {"several permissions",
         [] { CoreManager::RequestPermission({"a", "b", "c"}, {}); },
         "requestPermissions",
         {"a#b#c"}},
        {"a push message is written as JSON inside a text",
         [] { CoreManager::PushSubscribe(7, {{"say \"hi\"", "", "", ""}, {}}, {"9"}, {}); },
         "pushSubscribe",
         {"7",
          R"({\"msg\":{\"title\":\"say \\\"hi\\\"\",\"subtitle\":\"\",\"body\":\"\",\"img\":\"\"},\"extra\":{}})",
          R"({\"start_time\":\"9\"})"}},
        {"an account is asked for with twelve values",
         [] { CoreManager::gameSystemQuery("me", {}); },
         "gameSystemQuery",
         {"me", "", "", "", 0, 0, 0, 0, "", "", "", ""}},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        c.ask();
        REQUIRE_FALSE(phone.calls.empty());
        CHECK(phone.calls.back().name == c.name);
        CHECK(bool(phone.calls.back().args == c.args));
    }
}

TEST_CASE("only web pages open, and only the game's own files leave the phone") {
    Stage stage;
    ScriptedPhone phone;
    CoreManager::OpenUrl("file:///etc/passwd");
    CoreManager::OpenInnerUrl("javascript:alert(1)");
    CoreManager::openDeepLink("intent://other#app");
    CoreManager::UpLoadFile("to", "/etc/passwd", {});
    CoreManager::UpLoadFile("to", "../other/file", {});
    CHECK(phone.calls.empty());
    CoreManager::OpenUrl("HTTPS://example.org");
    CHECK(phone.Count("openUrl") == 1);
}

TEST_CASE("abroad is where the channel says so") {
    Stage stage;
    ScriptedPhone phone;
    const struct {
        const char *channel, *country;
        bool isAbroad;
    } cases[] = {{"AppleOversea", "US", true},
                 {"AppleOversea", "CN", false},
                 {"myGoogleStore", "CN", true},
                 {"oppo", "US", false}};
    for (auto& c : cases) {
        CAPTURE(c.channel);
        phone.answers = {{"getChannel", c.channel}, {"getCountry", c.country}};
        CHECK(CoreManager::IsOverSea() == c.isAbroad);
    }
}

TEST_CASE("launch options and the channel's own values") {
    Stage stage;
    ScriptedPhone phone;
    phone.answers = {{"getLaunchOption", R"({"a":1,"page":"https://x.y/z"})"},
                     {"getChannel", "desktop"},
                     {"getAssetsFileData", "<root><oppo><k>1</k></oppo><desktop><k>2</k></desktop></root>"}};
    CHECK(CoreManager::GetLaunchOption() == TextPairs{{"a", "1"}, {"page", "https://x.y/z"}});
    CHECK(CoreManager::getGameConfigXmlByKey("k") == "2");
    CHECK(CoreManager::getGameConfigXmlByKey("missing") == "");
    phone.answers["getAssetsFileData"] = "no XML";
    CHECK(CoreManager::getGameConfigXmlByKey("k") == "");
}

TEST_CASE("the phone's answers reach who asked") {
    Stage stage;
    std::string heard;
    auto text = [&](std::string_view result) { heard += fmt::format("({})", result); };
    auto flagAndText = [&](bool isGood, std::string_view result) {
        heard += fmt::format("({} {})", isGood, result);
    };
    auto numberAndText = [&](int code, std::string_view result) {
        heard += fmt::format("({} {})", code, result);
    };
    auto code = [&](CDKeyState state, std::string_view first, std::string_view third) {
        heard += fmt::format("({} {} {})", int(state), first, third);
    };
    auto box = [&](BoxEventType event, std::string_view info) {
        heard += fmt::format("({} {})", int(event), info);
    };
    const struct {
        const char* story;
        std::function<void()> ask;
        const char *method, *payload, *expected;
    } cases[] = {
        {"a code is good", [&] { CoreManager::UseCDKey("x", code); }, "CDKeyCallBack", "a#1#b", "(200 a b)"},
        {"a code isn't in use yet", [&] { CoreManager::UseCDKey("x", code); }, "CDKeyCallBack", "a#-1#b",
         "(406 a b)"},
        {"a code was used before", [&] { CoreManager::UseCDKey("x", code); }, "CDKeyCallBack", "a#405#b",
         "(405 a b)"},
        {"the last field keeps its separators", [&] { CoreManager::UseCDKey("x", code); }, "CDKeyCallBack",
         "a#1#b#c", "(200 a b#c)"},
        {"half an answer is dropped", [&] { CoreManager::UseCDKey("x", code); }, "CDKeyCallBack", "a#1", ""},
        {"settings have come",
         [&] { CoreManager::InitGameConfig(1, [&](bool is) { text(is ? "yes" : "no"); }); },
         "GetGameConfigCallBack", "0", "(yes)"},
        {"settings are missing",
         [&] { CoreManager::InitGameConfig(1, [&](bool is) { text(is ? "yes" : "no"); }); },
         "GetGameConfigCallBack", "1", "(no)"},
        {"an account answers", [&] { CoreManager::gameSystemGetServerTime(flagAndText); },
         "ReportUserDataCallBack", "getTime#false#{}", "(false {})"},
        {"an account answers without data", [&] { CoreManager::gameSystemGetServerTime(flagAndText); },
         "ReportUserDataCallBack", "getTime#true#", "(true )"},
        {"a questionnaire was filled in", [&] { CoreManager::openQuestionH5("w", flagAndText); },
         "GetQuestionDataCallBack", "close#1", "(true 1)"},
        {"somebody only listens", [&] { CoreManager::SetQuestionCallBack("close", flagAndText); },
         "GetQuestionDataCallBack", "close#1", "(true 1)"},
        {"a questionnaire was closed", [&] { CoreManager::openQuestionH5("w", flagAndText); },
         "GetQuestionDataCallBack", "close#0", "(false 0)"},
        {"no list of questionnaires", [&] { CoreManager::getQuestionWinConfig(flagAndText); },
         "GetQuestionDataCallBack", "queryPopList#0", "(false 0)"},
        {"no account level", [&] { CoreManager::GetAccountLevel(flagAndText); }, "AccountLevelCallBack", "",
         "(false -1)"},
        {"an account level", [&] { CoreManager::GetAccountLevel(flagAndText); }, "AccountLevelCallBack", "3",
         "(true 3)"},
        {"a push message is ordered", [&] { CoreManager::PushSubscribe(1, {}, {}, numberAndText); },
         "PushCallBack", "subscribe#0#t", "(0 t)"},
        {"only the first of two who want products",
         [&] { CoreManager::getProductData(text), CoreManager::getProductData(text); },
         "GetIntegralDataCallBack", "3#list", "(list)"},
        {"a box by name", [&] { CoreManager::SetBoxCallBack(box); }, "BoxRewardCallBack", "BoxShow#i",
         "(2 i)"},
        {"a box by number", [&] { CoreManager::SetBoxCallBack(box); }, "BoxRewardCallBack", "2#i", "(2 i)"},
        {"everybody who sent the same file",
         [&] {
             CoreManager::UpLoadFile("to", "a.txt", flagAndText);
             CoreManager::UpLoadFile("to", "a.txt", flagAndText);
         },
         "UploadFileCallBack", "false#to", "(false to)(false to)"},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        World::Get().Restart();
        ScriptedPhone phone;
        heard.clear();
        c.ask();
        CHECK(heard == "");
        ScriptedPhone::Say("CoreManager", c.method, c.payload);
        CHECK(heard == c.expected);
    }
}

TEST_CASE("who is answered may ask again at once") {
    Stage stage;
    int answers = 0;
    std::function<void(bool)> again = [&](bool) {
        if (++answers == 1) CoreManager::InitGameConfig(1, again);
    };
    CoreManager::InitGameConfig(1, again);
    ScriptedPhone::Say("CoreManager", "GetGameConfigCallBack", "0");
    ScriptedPhone::Say("CoreManager", "GetGameConfigCallBack", "0");
    CHECK(answers == 2);
    ScriptedPhone::Say("CoreManager", "GetGameConfigCallBack", "0");
    CHECK(answers == 2);
}

TEST_CASE("a message reaches only answers, and the log keeps quiet about what it says") {
    Stage stage;
    ScriptedPhone phone;
    int answers = 0;
    CoreManager::gameSystemFlushAesKey([&](bool, std::string_view) { answers++; });
    ScriptedPhone::Say("CoreManager", "OnDestroyed", "secret-4711");
    ScriptedPhone::Say("Console", "Submit", "secret-4711");
    CHECK(answers == 0);
    ScriptedPhone::Say("CoreManager", "ReportUserDataCallBack", "aes#true#{\"key\":\"secret-4711\"}");
    CHECK(answers == 1);
    CHECK_FALSE(Log::Contains("4711"));
}
