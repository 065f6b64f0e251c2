// Prizes with three ways to get them: each is paid once, whatever is tapped and however late a video ends.
#include "mechanics/Shop.h"
#include "mechanics/progress/LevelUpBase.h"
#include "mechanics/rooms/RoomChoiceBase.h"
#include "sdk/ScriptedPhone.h"

namespace {

constexpr int kGems = 5, kPrice = 3;

struct LevelUp : LevelUpBase {
    using LevelUpBase::ShowPrize;
    double PlainPrizeAfter() const override { return 1.5; }
    bool HasGemOption() const override { return true; }
};

struct Choice : RoomChoiceBase {
    std::string looks;
    void SetButtons(RoomBase&) override {}
    void ShowLook(int) override {}
    void ApplyLook(int index) override { looks += std::to_string(index); }
};

struct Party : Shop {
    ScriptedPhone phone;
    OfferPanel& offer;

    Party() : offer(Put("Offer").Add<OfferPanel>()) { purse.totalGem = kGems; }
    void Free() { offer.PressFree(); }
    void Gems() { offer.PressGems(); }
    void Video() { offer.PressVideo(); }
    void EndVideo(int result = 0) { ScriptedPhone::EndAdvert(offer.settings.placement, result); }
};

constexpr struct {
    const char* story;
    void (*play)(Party&);
    int times, gems;  // the prize, and what is left
} kStories[] = {
    {"taken as it is, twice", [](Party& p) { p.Free(), p.Free(); }, 1, kGems},
    {"gems, and then more taps", [](Party& p) { p.Gems(), p.Gems(), p.Free(), p.Video(); }, 2,
     kGems - kPrice},
    {"a video", [](Party& p) { p.Video(), p.EndVideo(), p.Free(); }, 2, kGems},
    {"a video that failed", [](Party& p) { p.Video(), p.EndVideo(1); }, 0, kGems},
    {"more taps while the video comes", [](Party& p) { p.Video(), p.Free(), p.Gems(), p.EndVideo(); }, 2,
     kGems},
    {"taken when no video has come", [](Party& p) { p.Video(), Stage::Wait(6), p.Free(), p.EndVideo(); }, 1,
     kGems},
    {"too few gems", [](Party& p) { p.purse.totalGem = 2, p.Gems(); }, 0, 2},
    {"a video that ends too late", [](Party& p) { p.Video(), Stage::Wait(70), p.EndVideo(); }, 0, kGems},
};

}  // namespace

TEST_CASE("a level's prize is paid once, and a killed game pays it at the next start") {
    for (auto& c : kStories) {
        CAPTURE(c.story);
        Party party;
        SceneObject& object = Stage::Put("LevelUp");
        object.Hide();
        auto& panel = object.Add<LevelUp>();
        panel.offer = party.offer;
        object.Show();
        Stage::Frame();
        Hospital().Save().KeepPrize(500, 2);
        panel.ShowPrize(500, 2);
        int money = party.purse.totalCurrency, tokens = party.purse.totalToken;
        c.play(party);
        CHECK(party.purse.totalCurrency == money + 500 * c.times);
        CHECK(party.purse.totalToken == tokens + 2 * c.times);
        CHECK(party.purse.totalGem == c.gems);
        CHECK(Store().GetInt("LevelUpPrizeSave") == (c.times == 0 ? 500 : 0));
        CHECK(Store().GetInt("LevelUpTokenPrizeSave") == (c.times == 0 ? 2 : 0));
    }
}

TEST_CASE("an upgraded room gets one look, and its stars once") {
    for (auto& c : kStories) {
        CAPTURE(c.story);
        Party party;
        SceneObject& object = Stage::Put("Choice");
        object.Hide();
        auto& panel = object.Add<Choice>();
        panel.offer = party.offer;
        object.Show();
        c.play(party);
        const char* looks[] = {"", "0", "2"};  // none, the first free card, the dear one
        CHECK(panel.looks == looks[c.times]);
        CHECK(party.purse.totalGem == c.gems);
    }
}
