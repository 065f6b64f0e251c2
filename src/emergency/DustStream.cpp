#include "emergency/DustStream.h"

#include <cmath>

#include "engine/Clock.h"

void DustStream::Draw(SceneRenderer& renderer) {
    if (!mouth) return;
    constexpr float kFlightSeconds = 0.7f;
    constexpr int kPieces = 26;
    constexpr Vector3 kBed{1, 0.2f, 1.8f};  // it comes from all over it
    constexpr Color kPaints[] = {Color::Hex(0xB7B3C6), Color::Hex(0xD3D0DE), Color::Hex(0xC9B78E)};
    auto fraction = [](float value) { return value - std::floor(value); };
    float now = float(std::fmod(Clock::Get().GameSeconds(), 3600));  // a float of many days would jerk
    Vector3 to = mouth->Position();
    static Model dust;  // keeps its memory from frame to frame
    dust.parts.clear();
    for (int i = 0; i < kPieces; i++) {
        float place = float(i) * 0.618f, turn = now / kFlightSeconds + float(i) / float(kPieces);
        float share = fraction(turn), seed = std::floor(turn) * 0.37f + place;
        Vector3 start(fraction(seed) - 0.5f, 0, fraction(seed * 2.7f) - 0.5f);
        Vector3 from = Object().ToWorld(start * kBed);
        float pulled = share * share, whirl = (1 - share) * share * 0.9f, angle = share * 9 + float(i);
        Vector3 at = glm::mix(from, to, pulled) + Vector3(std::cos(angle) * whirl,
                                                          0.5f * whirl + 0.2f * share * (1 - share),
                                                          std::sin(angle) * whirl);
        dust.Ball(at, Vector3((0.13f + 0.08f * fraction(place * 3)) * (1.1f - 0.7f * share)), kPaints[i % 3]);
    }
    renderer.Add(dust, Matrix4(1));
}
