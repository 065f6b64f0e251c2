#include "content/interface/DailyLoginView.h"

#include "core/CountDownDayTimer.h"
#include "core/DailyGift.h"
#include "engine/interface/Kit.h"
#include "engine/interface/PanelMark.h"
#include "extensions/InterstitialsAndBanners/InterstitialOnEnableBlocker.h"

using Quillon::Extensions::InterstitialsAndBanners::InterstitialOnEnableBlocker;

SceneObject& MakeDailyLogin(SceneObject& home) {
    SceneObject& canvas = MakeCanvas("Daily login", 0, &home);
    Kit::Panel panel = Kit::MakePanel(canvas, "Daily gift", "每日礼物", 520, Kit::Tone::Orange);
    panel.root.Hide();
    panel.root.Add<InterstitialOnEnableBlocker>();
    auto& gift = panel.root.Add<DailyGift>();

    Kit::AddText(panel.content, "Text", "欢迎回来！今天的礼物到啦！", 30, Kit::kText, {460, 44});
    SceneObject& prize = MakeRect("Prize", &panel.content, {460, 190});
    Kit::AddRays(prize, "Rays", 300);
    Kit::AddIcon(prize, "Gem", "gem", 128, {0, 14});
    Kit::AddCaption(prize, "Count", "x" + std::to_string(gift.gems), 44, {160, 60}, {0, -60});

    Kit::ButtonParts take = Kit::AddButton(panel.buttons, "TakePrize", "领取");
    take.button.SetClick(gift, [&gift] { gift.Take(); });
    panel.root.Get<PanelMark>()->easyWay = take.button;
    SceneObject& tomorrow = MakeRect("Tomorrow", &panel.buttons, {440, 80});
    Kit::AddText(tomorrow, "Text", "下份礼物还要等", 28, Kit::kText, {200, 44}, {-100, 0});
    auto& timer = tomorrow.Add<CountDownDayTimer>();
    timer.cooldownName = "DailyLogin";
    timer.timerTexts = {Kit::AddText(tomorrow, "Time", "", 32, Kit::kGoodText, {220, 44}, {100, 0})};
    tomorrow.Hide();
    gift.take = take.Object(), gift.tomorrow = tomorrow;
    return panel.root;
}
