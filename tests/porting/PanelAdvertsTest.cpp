#include "../sdk/ScriptedPhone.h"
#include "porting/GameTest.h"
#include "porting/panels/AdvertGuards.h"
#include "porting/panels/AdvertPlaces.h"
#include "porting/panels/MoreGame.h"
#include "porting/panels/MyAdAuditSwitchV.h"
#include "porting/panels/MyPanelSetAdsStatus.h"

using namespace Kx;

namespace {
constexpr const char *kOthers = "mini_video", *kBanner = "load_msg";

struct Panels : Stage {
    ScriptedPhone phone;

    Panels() { phone.answers["isAdReady"] = true; }
    // Whether this advert is on the screen now.
    bool IsOpen(std::string_view advert) const {
        bool isOpen = false;
        for (const ScriptedPhone::Call& call : phone.calls) {
            bool isMeant = !call.args.empty() && call.args[0].Text() == advert;
            if (isMeant && call.name == "openYsAd") isOpen = true;
            if (isMeant && call.name == "closeAd") isOpen = false;
        }
        return isOpen;
    }
    static SceneObject& Panel(const char* name) {
        SceneObject& panel = Put(name);
        panel.Hide();
        return panel;
    }
    template <class Place>
    static void Mark(SceneObject& panel) {
        MakeRect("Place", &panel, {640, 100}).Add<Place>();
    }
};
}  // namespace

TEST_CASE("an advert for other games shows with its panel, where the store wants one and there is a place") {
    for (bool isWanted : {true, false})
        for (bool hasPlace : {true, false}) {
            CAPTURE(isWanted);
            CAPTURE(hasPlace);
            Panels panels;
            GameTest::OpenHutui = isWanted;
            SceneObject &panel = Panels::Panel("Pause"), &cover = Panels::Panel("Question");
            if (hasPlace) Panels::Mark<AdHutui>(panel);
            panel.Add<SetMyHuTui>();
            cover.Add<MyPanelSetAdsStatus>();
            bool isSeen = isWanted && hasPlace;

            panel.Show();
            CHECK(panels.IsOpen(kOthers) == isSeen);
            cover.Show();
            CHECK_FALSE(panels.IsOpen(kOthers));
            cover.Hide();
            CHECK(panels.IsOpen(kOthers) == isSeen);
            panel.Hide();
            CHECK_FALSE(panels.IsOpen(kOthers));
            if (!isWanted) CHECK(panels.phone.calls.empty());
        }
}

TEST_CASE("hidden adverts for other games come back only after the last hide") {
    Panels panels;
    SceneObject& panel = Panels::Panel("Pause");
    Panels::Mark<AdHutui>(panel);
    panel.Show();
    AD::HideHutui(true), AD::HideHutui(true), AD::ShowHutui();
    CHECK_FALSE(AD::isHutuiOpened);
    AD::HideHutui(false), AD::ShowHutui();
    CHECK(AD::isHutuiOpened);
}

TEST_CASE("a panel moves the banner to its own place, and back, each time it opens") {
    const struct {
        const char* story;
        bool wasOpen, isCoverLow, isSkipped;
        double seconds;  // that the panel stays open
        bool isOpenAfter;
    } cases[] = {
        {"high, and then low", true, true, false, 1, true},
        {"high, and high again", true, false, false, 1, true},
        {"none before", false, true, false, 1, false},
        {"closed at once", false, true, false, 0, false},
        {"a store without banners", true, true, true, 1, false},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Panels panels;
        GameTest::skipLoadmsg = c.isSkipped;
        SceneObject &below = Panels::Panel("Below"), &cover = Panels::Panel("Cover");
        Panels::Mark<AdLoadMsgH>(below);
        Panels::Mark<AdLoadMsgL>(below);
        auto& adverts = cover.Add<MyPanelSetAdsStatus>();
        adverts.showLoadMsg = true, adverts.showLoadMsgLow = c.isCoverLow;
        below.Show();
        if (c.wasOpen) AD::ShowLoadMsgH();
        for (int time = 0; time < 2; time++) {
            cover.Show();
            Stage::Wait(c.seconds);
            if (c.seconds > 0 && !c.isSkipped) CHECK(AD::isShowingH == !c.isCoverLow);
            cover.Hide();
            CHECK(AD::isLoadMsgOpened == c.isOpenAfter);
            CHECK(panels.IsOpen(kBanner) == c.isOpenAfter);
            if (c.isOpenAfter) CHECK(AD::isShowingH);
        }
    }
}

TEST_CASE("the store decides whether a video's button and icon are seen") {
    enum class By { Flag, Scale, StoryFlag, StoryScale };
    const struct {
        By by;
        bool isReady, isIconAllowed, isButtonSeen, isIconSeen;
    } cases[] = {
        {By::Flag, true, true, true, true},        {By::Flag, true, false, true, false},
        {By::Flag, false, true, false, false},     {By::Scale, true, false, true, false},
        {By::Scale, false, true, false, false},    {By::StoryFlag, true, false, true, false},
        {By::StoryScale, true, false, true, true}, {By::StoryScale, false, true, false, false},
    };
    for (auto& c : cases) {
        CAPTURE(int(c.by));
        CAPTURE(c.isReady);
        CAPTURE(c.isIconAllowed);
        Panels panels;
        panels.phone.answers["isAdReady"] = c.isReady;
        panels.phone.answers["getCustomSwitch"] = c.isIconAllowed ? "1" : "0";
        SceneObject& panel = Panels::Panel("Offer");
        SceneObject &button = Stage::Put("Button", &panel), &icon = Stage::Put("Icon", &button);
        auto set = [&](auto& audit) {
            audit.rvBtn = {button}, audit.rvIcon = {icon}, audit.videoAdName = "box_mfzs";
            audit.SetForVis = c.by == By::Flag || c.by == By::StoryFlag;
        };
        c.by >= By::StoryFlag ? set(panel.Add<MyAdAuditSwitchV_Story>()) : set(panel.Add<MyAdAuditSwitchV>());
        auto isSeen = [](const SceneObject& object) { return object.IsShown() && object.Scale().x > 0; };
        panel.Show(), panel.Hide();  // closed before it could act
        Stage::Wait(0.2);
        CHECK(button.IsActiveSelf());
        panel.Show();
        Stage::Wait(0.2);
        CHECK(isSeen(button) == c.isButtonSeen);
        CHECK(isSeen(icon) == c.isIconSeen);
        CHECK(panels.phone.Count("TJCustomEvent") == int(c.isReady));
    }
}

TEST_CASE("a text takes the place of an icon that may not be seen") {
    for (bool isAllowed : {true, false}) {
        Panels panels;
        panels.phone.answers["getCustomSwitch"] = isAllowed ? "1" : "0";
        SceneObject& panel = Panels::Panel("Offer");
        SceneObject &icon = Stage::Put("Icon", &panel), &text = Stage::Put("Text", &panel);
        auto& audit = panel.Add<MyAdAuditSwitchV_ShowText>();
        audit.rvIcon = {icon}, audit.rvText = {text};
        panel.Show();
        Stage::Wait(0.1);
        CHECK(icon.IsShown() == isAllowed);
        CHECK(text.IsShown() == !isAllowed);
    }
}

TEST_CASE("more games are offered by some stores only, also when the panel opens again") {
    for (bool isOffered : {true, false}) {
        Panels panels;
        GameTest::isOppoChanel = isOffered;
        SceneObject& panel = Panels::Panel("Question");
        Button& button = MakeRect("More", &panel, {200, 80}).Add<Button>();
        panel.Add<MoreGame>().moreGame = button;
        for (int time = 1; time <= 2; time++) {
            panel.Show();
            Stage::Frame();
            CHECK(button.Press() == isOffered);
            panel.Hide();
            CHECK(panels.phone.Count("openMoreGame") == (isOffered ? time : 0));
        }
    }
}

TEST_CASE("the golden label takes the usual one's place") {
    Stage stage;
    SceneObject& panel = Stage::Put("Panel");
    SceneObject &normal = Stage::Put("Normal", &panel), &gold = Stage::Put("Gold", &panel);
    gold.Hide();
    auto& labels = panel.Add<MySetLabelVis>();
    labels.normalLabel = normal, labels.goldLabel = gold;
    for (bool isGold : {false, true, false}) {
        gold.SetActive(isGold);
        Stage::Wait(0.6);
        CHECK((normal.LocalScale().x == 0) == isGold);
    }
}
