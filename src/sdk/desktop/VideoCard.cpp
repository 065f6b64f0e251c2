/*
 * Builds a full-screen card under the canvas, stops the game clock and counts down in real time.
 * Open sets it up and runs the first OnFrame itself. Running out ends the card with true, the
 * close button or the object's destruction with false. All of them meet in End, where only the
 * first one counts.
 */
#include "sdk/desktop/VideoCard.h"

#include <cmath>

#include "engine/Clock.h"
#include "engine/Report.h"
#include "engine/Text.h"

namespace Qz {

namespace {
struct Advice {
    const char *icon, *title, *text;
    uint32_t top, bottom;  // colours behind it
};
constexpr Advice kAdvice[] = {
    {"drop", "饭前洗手", "洗够20秒，细菌全跑光", 0x6FD3F7, 0x2C7FE0},
    {"heart", "多走路", "心脏越走越有劲", 0xFFB0A0, 0xE8506A},
    {"bed", "早点睡", "睡得饱，精神好", 0x8F8BF0, 0x4B3FB4},
    {"pill", "按时吃药", "病才好得快", 0x8FE6B8, 0x25A07E},
};
}  // namespace

void VideoCard::Open(SceneObject& canvas, int number, std::function<void(bool)> onEnd) {
    // The number goes round the list: 5 % 4 = 1 picks the second advice.
    const Advice& advice = kAdvice[size_t(number) % std::size(kAdvice)];
    SceneObject& root = MakeRect("VideoCard", &canvas, {0, 0});
    root.Get<UiRect>()->Fill();
    Image& sheet = MakeRect("Sheet", &root, {0, 0}).Add<Image>();
    sheet.Rect().Fill({-400, -400});  // beyond the safe area, to every edge
    sheet.paint = Paint(advice.top, advice.bottom);
    sheet.catchesTouch = true;

    Kit::AddRays(root, "Rays", 900, {0, 90});
    Kit::AddIcon(root, "Picture", advice.icon, 300, {0, 90});
    Kit::AddCaption(root, "Title", advice.title, 76, {640, 100}, {0, -140});
    Kit::AddCaption(root, "Text", advice.text, 36, {640, 60}, {0, -220});

    Kit::AddCaption(root, "Mark", "公益广告", 28, {120, 44}, {90, -48}, {0, 1});
    Kit::Bar bar = Kit::AddBar(root, "Bar", {480, 44}, Kit::Tone::Orange);
    bar.object.Get<UiRect>()->Anchor({0.5f, 0}).SetPlace({0, 58});
    bar.label.style.size = 28;
    Kit::ButtonParts close =
        Kit::AddRoundButton(root, "VideoClose", "cross", Kit::Tone::Grey, 62, {-60, -48}, {1, 1});

    VideoCard& card = root.Add<VideoCard>();
    card.onEnd = std::move(onEnd);
    card.countdown = bar.label, card.bar = bar.fill;
    card.scaleBefore = Clock::Get().Scale();
    Clock::Get().SetScale(0);
    close.button.SetClick(card, [&card] { card.End(false); });
    // Fills in the countdown at once, so label and bar must be set before it.
    card.OnFrame();
}

// The game stands still, so the card goes by the real clock.
void VideoCard::OnFrame() {
    secondsLeft -= float(Clock::Get().RealFrameSeconds());
    if (secondsLeft <= 0) return End(true);
    int seconds = int(std::ceil(secondsLeft));
    // The text changes only with the whole second: 4.9 and 4.1 both show 5.
    if (std::exchange(shownSeconds, seconds) != seconds && countdown)
        countdown->SetText(Format("{0}秒后领奖励", seconds));
    if (bar) bar->fillAmount = 1 - secondsLeft / kSeconds;
}

void VideoCard::End(bool isWatched) {
    if (!onEnd) return;
    // A scale that was set by somebody else meanwhile is left alone.
    if (Clock::Get().Scale() == 0) Clock::Get().SetScale(scaleBefore);
    // The callback is taken out before it runs, so a later OnDestroyed finds none and can't report
    // a second time.
    std::exchange(onEnd, nullptr)(isWatched);
    Object().Hide();
    Object().Destroy();
}

void VideoCard::OnDestroyed() { End(false); }

void VideoCard::Describe(Report& report) const { report("secondsLeft", secondsLeft); }

}  // namespace Qz
