#include "stations/TattoTabelaAnimation.h"

#include "engine/Tween.h"
#include "engine/drawing/ModelView.h"

// Light falls onto the part's own colour.
static void Pulse(ModelView& part, const char* material, Color from, Color to, double seconds,
                  double delay = 0) {
    Color own = part.ColorOf(material);
    auto shine = [&part, material, own](Color light) { part.SetColor(material, Mix(own, light, 0.5f)); };
    shine(from);
    TweenValue(part, from, to, seconds, shine)
        .With(Ease::InOutQuad)
        .After(delay)
        .Loops(kEndless, LoopKind::BackAndForth);
}

void TattoTabelaAnimation::OnStarted() {
    constexpr Color kRed{1, 0, 0};
    constexpr double kBoard = 2, kStar = 1;  // seconds
    Pulse(*meshRenderer, "board", TabelaResetColor, Tabela2, kBoard);
    Pulse(*star1, "star", kRed, Start2, kStar);
    Pulse(*star2, "star", kRed, Start2, kStar, kStar);
    Pulse(*star3, "star", kRed, Start2, kStar);
}
