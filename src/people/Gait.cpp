#include "people/Gait.h"

#include "people/FigureMotion.h"
#include "people/Rhythm.h"
#include "people/Skeleton.h"

namespace {
constexpr float kTurn = glm::two_pi<float>();

// The share of a stride that a foot stays on the floor. Below a half both are in the air at times.
float OnFloor(float pace) { return glm::clamp(0.58f - 0.075f * pace, 0.30f, 0.58f); }

// On the floor a foot goes back just as fast as the body gets along, and then ahead in an arc.
void Step(Posture& p, int side, const FigureMotion& m, float run) {
    float onFloor = OnFloor(m.pace), length = m.pace * onFloor * kTurn / StepRate(m.pace);
    float share = glm::fract(m.stride / kTurn + 0.5f * (onFloor + 1 + float(side)));
    if (share < onFloor) {
        float gone = share / onFloor;
        p.ahead[side] = (0.5f - gone) * length;
        p.toes[side] = 0.55f * glm::smoothstep(0.6f, 1.0f, gone) - 0.35f * glm::smoothstep(0.25f, 0.0f, gone);
    } else {
        // A runner's heel flies up behind.
        float gone = (share - onFloor) / (1 - onFloor), kick = std::sin(std::sqrt(gone) * glm::pi<float>());
        p.ahead[side] = (glm::smoothstep(0.0f, 1.0f, gone) - 0.5f) * length - 0.09f * run * kick;
        p.toes[side] = glm::mix(0.55f + 0.5f * run * kick, -0.35f, gone);
        p.lifts[side] = (0.07f + 0.05f * run) * kick;
    }
}

// Grown-ups scratch their head now and then while they wait, or rise on their toes.
void Fidget(Posture& p, const FigureMotion& m, float still) {
    bool thinks = glm::fract(m.variety * 0.29f) < 0.5f;
    float now = glm::smoothstep(0.0f, 0.6f, NowAndThen(m.clock + 4, 11.3f, thinks ? 1.9f : 1.1f)) * still;
    if (thinks) {
        p.hands[1] = glm::mix(p.hands[1], Vector3(0.04f + 0.02f * std::sin(m.clock * 15), 0.40f, 0.06f), now);
        p.tilt += 0.14f * now, p.nod += 0.06f * now;
    } else {
        p.hips.y += 0.05f * now, p.nod -= 0.08f * now;
        for (int side = 0; side < 2; side++) p.toes[side] += 0.45f * now, p.hands[side].z -= 0.08f * now;
    }
}
}  // namespace

// Short legs step quickly, yet a runner must not buzz.
float StepRate(float pace) { return 4 + 3 * pace; }

void Walk(Posture& p, const FigureMotion& m, float walking) {
    float run = glm::smoothstep(1.8f, 3.2f, m.pace);
    float step = std::sin(m.stride) * walking, over = std::cos(m.stride) * walking;  // over the right foot: 1
    for (int side = 0; side < 2; side++) {
        Step(p, side, m, run);
        p.lifts[side] *= walking, p.toes[side] *= walking;
    }
    // A walker is highest when one foot passes the other, a runner just then gives at the knee.
    float leap = glm::smoothstep(std::sin(OnFloor(m.pace) * glm::pi<float>()) - 0.1f, 1.0f, std::abs(step));
    p.air += 0.07f * run * leap;
    p.hips.y += std::abs(over) * glm::mix(0.045f, -0.035f, run);
    p.hips.x += 0.035f * over, p.sway += 0.06f * over, p.tilt -= 0.05f * over;
    p.lean += (0.05f + 0.13f * run) * walking, p.nod -= 0.06f * run * walking;
    p.twist -= 0.14f * step, p.turn += 0.10f * step;

    // Arms and head follow a little late.
    constexpr float kLate = 0.5f;
    float swing = std::sin(m.stride - kLate) * walking;
    p.nod += 0.05f * std::cos(2 * (m.stride - kLate)) * walking;
    for (int side = 0; side < 2; side++) {
        float arm = (side ? swing : -swing) * (0.8f + 0.35f * run), reach = 0.33f - 0.08f * run * walking;
        p.hands[side] = {0.09f + 0.05f * run * walking, -std::cos(arm) * reach,
                         std::sin(arm) * reach + 0.07f * run * walking};
    }
}

// Nobody stands like a post, and no two in step.
void Wait(Posture& p, const FigureMotion& m, float still) {
    float t = m.clock, breath = std::sin(t * 2.1f) * still;
    p.stretch += 0.012f * breath;
    for (Vector3& hand : p.hands) hand.x += 0.008f * breath;
    // The weight rests on one leg for a while, and the other foot is at ease.
    float shift = std::sin(t * 0.8f), aside = shift * (1.5f - 0.5f * shift * shift) * still;
    p.hips.x += 0.04f * aside, p.sway -= 0.06f * aside, p.tilt += 0.05f * aside;
    int atEase = aside > 0 ? 0 : 1;
    p.toes[atEase] += 0.3f * std::abs(aside), p.ahead[atEase] -= 0.05f * std::abs(aside);
    // A look to one side, later to the other; the shoulders go along.
    float look = NowAndThen(t, 6.3f, 1.9f) - NowAndThen(t + 2.7f, 8.9f, 2.3f);
    p.turn += look * 0.6f * still, p.twist += look * 0.14f * still;
}

void Saunter(Posture& p, const FigureMotion& m, float walking) {
    float step = std::sin(m.stride) * walking, hop = glm::smoothstep(0.5f, 1.0f, std::abs(step));
    float t = m.clock, still = 1 - walking;
    switch (m.gait) {
        case Gait::Plain:
            if (still > 0) Fidget(p, m, still);
            break;
        case Gait::March:
            p.lean -= 0.10f, p.nod -= 0.06f, p.lifts[0] *= 1.7f, p.lifts[1] *= 1.7f;
            for (Vector3& hand : p.hands) hand.z *= 1.35f;
            break;
        case Gait::Strut:
            p.sway += 0.13f * step, p.hips.x += 0.05f * step, p.twist *= 2;
            p.hips.x += 0.04f * still, p.tilt += 0.08f * still;
            p.hands[0] = {0.17f, -0.25f, 0.05f};
            break;
        case Gait::Waddle:
            p.sway += 0.17f * step, p.tilt += 0.08f * step, p.lean -= 0.08f, p.spread += 0.12f;
            for (Vector3& hand : p.hands) hand.x += 0.09f, hand.z *= 0.5f;
            break;
        case Gait::Skip:
            p.air += 0.11f * hop, p.nod -= 0.05f, p.tilt += 0.10f * step;
            for (Vector3& hand : p.hands) hand.x += 0.07f * hop, hand.y += 0.10f * hop;
            break;
        case Gait::Swagger:
            p.spread += 0.20f, p.hips.y -= 0.02f, p.sway += 0.10f * step;
            for (Vector3& hand : p.hands) hand.x = 0.19f, hand.z = hand.z * 0.5f + 0.04f;
            break;
        case Gait::Groove: {
            float beat = std::sin(t * 5.2f);
            p.hips.y -= 0.05f * std::abs(beat) * still, p.nod += 0.10f * std::abs(beat);
            p.tilt += 0.09f * std::sin(t * 2.6f), p.twist += 0.16f * std::sin(t * 2.6f) * still;
            p.hands[1] = glm::mix(p.hands[1], Vector3(0.08f, -0.10f + 0.05f * beat, 0.26f), still);
            break;
        }
        case Gait::Stomp:
            p.lean += 0.10f, p.nod -= 0.12f, p.sway += 0.13f * step, p.spread += 0.10f;
            p.air += 0.05f * hop, p.lifts[0] *= 1.5f, p.lifts[1] *= 1.5f;
            p.hands[0] = {-0.02f, -0.12f + 0.04f * step, 0.25f};
            p.hands[1] = {-0.02f, -0.12f - 0.04f * step, 0.25f};
            break;
        case Gait::Float:
            p.air += 0.26f + 0.05f * std::sin(t * 2.2f), p.lean += 0.16f * walking;
            p.ahead[0] = p.ahead[1] = -0.08f * walking, p.twist = 0;
            for (Vector3& hand : p.hands) hand = {-0.14f, -0.13f, 0.27f};
            break;
        case Gait::Tiptoe:
            p.lean += 0.20f, p.nod -= 0.14f, p.air += 0.05f * hop;
            p.hands[0] = {-0.06f, -0.13f + 0.03f * std::sin(t * 4), 0.27f};
            p.hands[1] = {-0.06f, -0.13f - 0.03f * std::sin(t * 4), 0.27f};
            break;
        case Gait::Playful: {
            // Two hops on the spot, and a rest.
            float jump = std::sin(t * 9), isAtIt = glm::smoothstep(0.75f, 0.85f, std::sin(t * 1.3f)) * still;
            p.air += 0.07f * hop + 0.11f * glm::max(jump, 0.0f) * isAtIt;
            p.hips.y -= 0.06f * glm::max(-jump, 0.0f) * isAtIt, p.tilt += 0.08f * step;
            for (Vector3& hand : p.hands) hand.x += 0.12f * isAtIt, hand.y += 0.14f * (1 + jump) * isAtIt;
            break;
        }
        case Gait::Frail:
            p.lean += 0.17f, p.nod -= 0.14f, p.hips.y -= 0.03f, p.sway += 0.05f * step;
            p.tilt += 0.008f * std::sin(t * 15), p.lifts[0] *= 0.5f, p.lifts[1] *= 0.5f;
            p.hands[0] = {-0.08f, -0.27f, -0.15f};
            p.hands[1] = {0.05f, -0.30f, 0.16f + 0.05f * step};
            break;
    }
}

void StandOnFloor(Posture& p) {
    for (int side = 0; side < 2; side++) {
        float ahead = p.ahead[side] - p.hips.z;
        float drop = glm::max(Skeleton::kLeg + p.hips.y - p.lifts[side], 0.1f);
        // A tipped foot stands on its toes or its heel.
        drop -= glm::max(0.13f * p.toes[side], -0.08f * p.toes[side]);
        p.legs[side] = std::atan2(ahead, drop);
        p.lifts[side] = Skeleton::kLeg - std::sqrt(ahead * ahead + drop * drop);
        p.toes[side] += p.legs[side];
    }
    p.hips.y += p.air, p.air = 0;
}
