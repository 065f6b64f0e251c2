#include "engine/drawing/Particles.h"

#include <algorithm>
#include <cmath>

#include "engine/Clock.h"
#include "engine/Random.h"

namespace {

// A point of the box from -1 to 1.
Vector3 AnyPoint(RandomSource& chance) {
    float x = chance.Range(-1.f, 1.f), y = chance.Range(-1.f, 1.f), z = chance.Range(-1.f, 1.f);
    return {x, y, z};
}

}  // namespace

void Particles::Play() {
    startedAt = Clock::Get().GameSeconds();
    stoppedAt = -1;
}

void Particles::Stop() {
    if (stoppedAt < 0) stoppedAt = Clock::Get().GameSeconds();
}

void Particles::Clear() { startedAt = stoppedAt = -1; }

bool Particles::IsPlaying() const {
    if (!style || startedAt < 0) return false;
    if (style->loops && stoppedAt < 0) return true;
    double lastLeaves = style->loops ? stoppedAt : startedAt + style->seconds;
    if (stoppedAt >= 0) lastLeaves = std::min(lastLeaves, stoppedAt);
    return Clock::Get().GameSeconds() < lastLeaves + style->lifeSeconds;
}

void Particles::OnShown() {
    Drawable::OnShown();
    if (playsWhenShown) Play();
}

void Particles::OnHidden() {
    Drawable::OnHidden();
    Clear();
}

void Particles::Draw(SceneRenderer& renderer) {
    if (!IsPlaying()) return;
    float reach = 4 * std::abs(Object().Scale().x);  // some are mirrored
    Vector3 middle = Object().Position();
    if (!renderer.Sees({middle - reach, middle + reach})) return;
    if (piece.parts.empty()) piece = style->piece();

    double time = Clock::Get().GameSeconds() - startedAt, pause = style->seconds / style->count;
    double leaving = stoppedAt < 0 ? time : std::min(time, stoppedAt - startedAt);
    int oldest = std::max(0, int(std::ceil((time - style->lifeSeconds) / pause)));
    int newest = int(leaving / pause);
    if (!style->loops) newest = std::min(newest, style->count - 1);
    for (int number = oldest; number <= newest; number++)
        DrawPiece(renderer, number, float(time - number * pause));
}

void Particles::DrawPiece(SceneRenderer& renderer, int number, float age) const {
    RandomSource chance(uint64_t(Object().InstanceId()) << 32 | uint32_t(number));
    Vector3 start = style->area * AnyPoint(chance), speed = style->speed + style->spread * AnyPoint(chance);
    Vector3 axis = glm::normalize(AnyPoint(chance) + Vector3(0, 0.01f, 0));
    float life = age / style->lifeSeconds;
    if (life < 0 || life >= 1) return;

    // Drag shortens the way, weight bends it down.
    float way = style->drag > 0 ? (1 - std::exp(-style->drag * age)) / style->drag : age;
    Vector3 scale = Object().Scale();
    Vector3 place = Object().Position() + Object().Rotation() * (scale * (start + speed * way));
    place.y -= style->fall * 0.5f * age * way * scale.y;
    float size = glm::mix(style->size, style->endSize, life) * std::min(1.0f, age * 12) *
                 std::min(1.0f, (1 - life) * 6) * std::abs(scale.x);
    if (style->fall > 0) place.y = std::max(place.y, size * 0.2f);  // it lands and lies

    Matrix4 at = glm::translate(Matrix4(1), place);
    if (style->turns > 0) at = glm::rotate(at, age * style->turns * glm::two_pi<float>(), axis);
    const Color color = Color::Hex(style->colors[size_t(number % style->colorCount)]);
    renderer.Add(piece, glm::scale(at, Vector3(size)), color);
}
