#include "people/PetMotion.h"

#include <algorithm>
#include <iterator>

#include "people/Joints.h"
#include "people/Pet.h"
#include "people/Rhythm.h"

namespace {
constexpr float kPi = glm::pi<float>();

bool IsFront(int paw) { return paw < 2; }
float SideOf(int paw) { return Side(paw % 2); }

// Both paws of a pair, mirrored.
void Front(PetPosture& p, Vector3 right) { p.paws[1] = right, p.paws[0] = {-right.x, right.y, right.z}; }
void Hind(PetPosture& p, Vector3 right) { p.paws[3] = right, p.paws[2] = {-right.x, right.y, right.z}; }

// ---- On its legs

void Stand(PetPosture& p, const PetLook& look) {
    p.body = {0, look.legs, 0};
    Front(p, {0.095f * look.girth, 0, 0.17f * look.length});
    Hind(p, {0.105f * look.girth, 0, -0.17f * look.length});
}

// Trots with one front and the other hind paw at a time, and bounds when that gets too slow for its legs.
void Walk(PetPosture& p, const PetMotion& m, const PetLook& look, float walking) {
    float bound = glm::smoothstep(6.5f, 11.0f, m.pace / look.legs) * walking;
    float reach = (0.05f + 0.40f * look.legs) * walking;
    float lift = (look.IsCat() ? 0.20f : 0.34f) * look.legs * walking;
    for (int paw = 0; paw < 4; paw++) {
        float trot = paw == 0 || paw == 3 ? 0 : kPi;
        float gallop = IsFront(paw) ? 0.35f * SideOf(paw) : kPi * 0.8f + 0.3f * SideOf(paw);
        float phase = m.stride + glm::mix(trot, gallop, bound);
        p.paws[paw].z += Wave(phase) * reach * (1 + 0.35f * bound);
        p.paws[paw].y += glm::max(0.0f, std::cos(phase)) * lift * (1 + bound);
        // Cats set one paw before the other.
        if (look.IsCat()) p.paws[paw].x *= 1 - 0.45f * walking;
    }
    float bounce = std::abs(std::cos(m.stride));
    p.body.y += ((look.IsCat() ? 0.012f : 0.035f) * bounce + 0.05f * bound * (bounce + 0.4f)) * walking;
    p.pitch += 0.17f * bound * Wave(m.stride + 0.6f);
    p.roll += (look.IsCat() ? 0.03f : 0.06f) * Wave(m.stride) * walking;
    p.yaw += (look.IsCat() ? 0.10f : 0.05f) * Wave(m.stride) * walking;
    p.head.y += 0.02f * Wave(m.stride * 2 + 0.8f) * walking;
    p.head.z += 0.03f * bound;
    p.ears += (0.35f * Wave(m.stride * 2) - 0.15f * bound) * walking;
}

void Idle(PetPosture& p, const PetLook& look, float t, float stillness) {
    float breath = Wave(t * 2.6f);
    p.body.y += 0.005f * breath * stillness;
    p.head.y += 0.008f * breath;
    p.turn += 0.6f * (NowAndThen(t, 5.3f, 1.7f) - NowAndThen(t + 2.1f, 7.9f, 2.1f)) * stillness;
    // Wonders at a noise, with its head to one side.
    p.tilt += 0.38f * (NowAndThen(t + 1, 8.3f, 1.5f) - NowAndThen(t + 5, 10.7f, 1.5f)) * stillness;
    p.ears += 0.35f + 0.5f * NowAndThen(t, 4.7f, 0.25f);
    p.eyes = 1 - NowAndThen(t, look.IsCat() ? 4.9f : 3.6f, 0.16f);
    if (look.IsCat()) {
        p.tail = glm::mix(0.7f, 1.35f, 1 - stillness);
        p.wag = 0.30f * Wave(t * 1.5f);
        p.curl = 0.7f + 0.5f * Wave(t * 1.5f - 1.2f);
    } else {
        p.wag = 0.40f * Wave(t * 9);
        p.curl = 0.4f * Wave(t * 9 - 0.9f);
    }
}

// ---- The other poses, each made out of a pet that stands

void Sit(PetPosture& p, const PetLook& look, float) {
    p.body = {0, 0.13f + 0.15f * look.length, -0.02f * look.length};
    p.pitch = 0.85f;
    Front(p, {0.085f * look.girth, 0, 0.04f + 0.11f * look.length});
    Hind(p, {0.16f * look.girth, 0, 0.06f * look.length});
    p.head.z += 0.06f;
    p.tail -= 0.45f;
}

void Lie(PetPosture& p, const PetLook& look, float) {
    p.body = {0, 0.135f, 0};
    p.pitch = 0.05f;
    Front(p, {0.11f * look.girth, 0.02f, 0.37f * look.length});
    Hind(p, {0.19f * look.girth, 0.01f, -0.06f * look.length});
    p.tail -= 0.6f;
}

// The legs point away from the side it lies on; the upper ones lie on the lower.
void LieOnSide(PetPosture& p, const PetLook& look, float roll) {
    float reach = 0.10f + 0.75f * look.legs, z = look.length;
    p.body = {0, 0.155f * look.girth, 0}, p.roll = roll;
    p.paws[0] = {reach + 0.03f, 0.02f, 0.23f * z}, p.paws[1] = {reach, 0.11f, 0.13f * z};
    p.paws[2] = {reach + 0.03f, 0.02f, -0.22f * z}, p.paws[3] = {reach, 0.11f, -0.13f * z};
    p.tail = 0.15f, p.wag *= 0.15f, p.curl = 0.5f;
}

void Sleep(PetPosture& p, const PetLook& look, float t) {
    LieOnSide(p, look, 1.3f);
    p.body.y += 0.008f * Wave(t * 1.7f);
    p.head = {0.08f, 0.05f, 0.05f}, p.tilt = 0.75f, p.turn = 0, p.nod = -0.2f, p.eyes = 0;
    p.ears = -0.2f + 0.5f * NowAndThen(t, 3.1f, 0.2f);
    // It runs in its dreams.
    p.paws[1].z += 0.04f * NowAndThen(t, 4.3f, 1.3f) * Wave(t * 15);
}

void GiveBirth(PetPosture& p, const PetLook& look, float t) {
    float push = 0.5f - 0.5f * std::cos(t * 2.6f);
    LieOnSide(p, look, 0.85f - 0.12f * push);
    p.body.y += 0.03f + 0.012f * Wave(t * 11) * push;
    p.head = {0.10f, 0.06f + 0.03f * push, 0.02f}, p.tilt = 0.15f, p.turn = 0.25f, p.nod = -0.15f * push;
    p.eyes = 1 - 0.95f * push, p.worry = 1, p.tongue = 1 - push, p.ears = -0.6f * push;
}

// Leans on the table with its front paws.
void Eat(PetPosture& p, const PetLook& look, float t) {
    float bite = 0.5f - 0.5f * std::cos(t * 9);
    Sit(p, look, t);
    p.body += Vector3(0, 0.02f, 0.1f), p.pitch = 0.5f;
    Front(p, {0.15f * look.girth, 0.16f, 0.1f + 0.24f * look.length});
    p.head += Vector3(0, -0.14f + 0.05f * bite, 0.13f), p.nod = 0.5f - 0.25f * bite;
    p.turn = p.tilt = 0, p.tongue = 1 - bite, p.ears -= 0.3f * bite, p.tail += 0.6f;
}

void Wash(PetPosture& p, const PetLook& look, float t) {
    Sit(p, look, t);
    p.foam = 1, p.roll = 0.09f * Wave(t * 6), p.tilt = 0.20f * Wave(t * 6 - 0.7f), p.turn = 0;
    p.ears = -0.5f;
    // Dogs love a bath. Cats don't.
    if (look.IsCat())
        p.worry = 1, p.eyes = 1.15f, p.tail -= 0.3f;
    else
        p.eyes = 0, p.nod -= 0.2f, p.tongue = 1;
}

void ShakeDry(PetPosture& p, const PetLook&, float t) {
    float shake = t * 27;
    for (Vector3& paw : p.paws) paw.x *= 1.5f;
    p.body.y -= 0.03f, p.roll = 0.38f * Wave(shake), p.yaw = 0.08f * Wave(shake * 0.5f);
    p.tilt = 0.55f * Wave(shake + 0.9f), p.turn = 0, p.nod = 0.1f;
    p.ears = 1.5f * Wave(shake + 1.5f), p.eyes = 0, p.spray = 1;
    p.wag = 0.9f * Wave(shake - 0.9f), p.curl = -p.wag;
}

void Play(PetPosture& p, const PetLook& look, float t) {
    float pounce = NowAndThen(t, 2.3f, 0.5f);
    p.body.y = look.legs + 0.01f + 0.16f * pounce, p.pitch = -0.34f + 0.3f * pounce;
    for (int paw = 0; paw < 4; paw++) {
        float pat = glm::max(0.0f, Wave(t * 10 + float(paw) * kPi)) * (1 - pounce);
        if (IsFront(paw))
            p.paws[paw].y = 0.12f * pat + 0.14f * pounce, p.paws[paw].z = 0.30f * look.length + 0.05f * pat;
        else
            p.paws[paw].y = 0.10f * pounce;
    }
    p.head.z += 0.04f, p.turn = 0.15f * Wave(t * 5), p.nod += 0.12f, p.tongue = 1;
    p.tail = 1.3f, p.wag *= 1.5f;
}

// Upright, however steep it gets.
void Slide(PetPosture& p, const PetLook& look, float t) {
    p.body = {0, 0.03f + 0.205f * look.length, -0.04f}, p.pitch = 0.95f, p.roll = 0.06f * Wave(t * 8);
    Front(p, {0.24f * look.girth, 0.50f + 0.03f * Wave(t * 9), 0.14f * look.length});
    Hind(p, {0.13f * look.girth, 0.06f, 0.24f * look.length});
    p.head.z += 0.06f, p.nod = -0.35f, p.ears = -0.6f, p.tongue = 1, p.turn = 0, p.tail = 0.1f;
}

void Crawl(PetPosture& p, const PetLook& look, float) {
    p.body.y = 0.145f + 0.1f * (p.body.y - look.legs), p.head += Vector3(0, -0.06f, 0.05f);
    for (int paw = 0; paw < 4; paw++) p.paws[paw].x = SideOf(paw) * 0.16f * look.girth, p.paws[paw].z *= 1.2f;
    p.ears = -0.8f, p.tail = 0, p.turn *= 0.4f, p.tilt = 0;
}

void Leap(PetPosture& p, const PetLook& look, float) {
    p.body.y = look.legs + 0.04f, p.pitch = 0.14f, p.turn = p.tilt = 0;
    Front(p, {0.08f * look.girth, look.legs * 0.75f, 0.37f * look.length});
    Hind(p, {0.09f * look.girth, look.legs * 0.55f, -0.36f * look.length});
    p.head += Vector3(0, 0.02f, 0.04f), p.ears = -0.8f, p.tail = 0.35f, p.wag *= 0.3f;
}

void JumpForJoy(PetPosture& p, const PetLook&, float t) {
    float hop = std::abs(Wave(t * 6.2f)), twist = Wave(t * 3.1f);
    p.body.y += 0.27f * hop, p.pitch = 0.26f * std::cos(t * 12.4f), p.yaw = 0.35f * twist;
    for (Vector3& paw : p.paws) paw.y = 0.24f * hop, paw.z *= 1 + 0.35f * hop, paw.x *= 1 + 0.4f * hop;
    p.turn = 0, p.tilt = 0.22f * twist, p.nod = -0.16f, p.ears = 0.2f + 0.9f * std::cos(t * 12.4f);
    p.tongue = 1;
}

void HangInArms(PetPosture& p, const PetLook& look, float t) {
    p.body = {0, 0.06f, 0.03f}, p.pitch = 0.22f;
    Front(p, {0.10f * look.girth, -0.14f, 0.22f * look.length});
    Hind(p, {0.11f * look.girth, -0.19f, -0.15f * look.length});
    for (int paw = 0; paw < 4; paw++) p.paws[paw].z += 0.025f * Wave(t * 2.4f + float(paw) * 1.7f);
    p.tail -= 1.0f;
}

// In the order of `PetPose`, by the names of animation clips.
constexpr struct {
    std::string_view name;
    void (*take)(PetPosture&, const PetLook&, float t);
} kPoses[] = {
    {"Stand", nullptr}, {"Sit", Sit},   {"Lie", Lie},        {"Sleep", Sleep},        {"Birth", GiveBirth},
    {"Eat", Eat},       {"Wash", Wash}, {"Shake", ShakeDry}, {"Play", Play},          {"Slide", Slide},
    {"Crawl", Crawl},   {"Leap", Leap}, {"Joy", JumpForJoy}, {"Carried", HangInArms},
};
static_assert(std::size(kPoses) == size_t(PetPose::Carried) + 1);

// ---- Moods, which colour every pose

void BeGlad(PetPosture& p, const PetLook& look, float t, float w) {
    float beat = look.IsCat() ? 5.0f : 15.0f;
    p.wag = glm::mix(p.wag, 0.75f * Wave(t * beat), w);
    p.curl = glm::mix(p.curl, look.IsCat() ? 1.0f : 0.6f * Wave(t * beat - 0.9f), w);
    p.tail += 0.35f * w, p.ears += 0.3f * w, p.tongue = glm::max(p.tongue, look.IsCat() ? 0.0f : w);
}

void BeIll(PetPosture& p, bool lies, float w) {
    p.head += Vector3(0, lies ? -0.085f : -0.05f, lies ? 0.10f : 0.03f) * w;
    p.nod += (lies ? 0.05f : 0.2f) * w, p.turn *= 1 - 0.7f * w;
    p.eyes *= 1 - 0.28f * w, p.worry = glm::max(p.worry, w);
    p.ears = glm::mix(p.ears, -0.7f, w), p.tail = glm::mix(p.tail, -0.4f, w), p.wag *= 1 - 0.9f * w;
}

void BeAfraid(PetPosture& p, float t, float w) {
    float tremble = 0.007f * Wave(t * 47) * w;
    p.body.x += tremble, p.head.x += tremble;
    p.head += Vector3(0, -0.03f, -0.04f) * w;
    // Looks left and right for a way out.
    p.turn = glm::mix(p.turn, 0.55f * glm::clamp(3 * Wave(t * 1.9f), -1.0f, 1.0f), w), p.tilt *= 1 - w;
    p.eyes = glm::mix(p.eyes, p.eyes * 1.18f, w), p.worry = glm::max(p.worry, w);
    p.ears = glm::mix(p.ears, -1.0f, w), p.tail = glm::mix(p.tail, -0.7f, w), p.wag *= 1 - w;
}
}  // namespace

PetPosture Mix(const PetPosture& a, const PetPosture& b, float s) {
    PetPosture p;
    auto mix = [s](auto from, auto to) { return glm::mix(from, to, s); };
    p.body = mix(a.body, b.body), p.head = mix(a.head, b.head);
    p.pitch = mix(a.pitch, b.pitch), p.roll = mix(a.roll, b.roll), p.yaw = mix(a.yaw, b.yaw);
    p.nod = mix(a.nod, b.nod), p.tilt = mix(a.tilt, b.tilt), p.turn = mix(a.turn, b.turn);
    for (int paw = 0; paw < 4; paw++) p.paws[paw] = mix(a.paws[paw], b.paws[paw]);
    p.ears = mix(a.ears, b.ears), p.eyes = mix(a.eyes, b.eyes), p.worry = mix(a.worry, b.worry);
    p.tail = mix(a.tail, b.tail), p.wag = mix(a.wag, b.wag), p.curl = mix(a.curl, b.curl);
    p.tongue = mix(a.tongue, b.tongue), p.foam = mix(a.foam, b.foam), p.spray = mix(a.spray, b.spray);
    return p;
}

void PetMotion::Advance(float seconds, const PetLook& look) {
    constexpr float kBlendSeconds = 0.25f;  // from one pose to the next
    if (pose != shownPose) {
        before = Now(look);
        shownPose = pose;
        blend = 0;
    }
    clock += seconds;
    blend = glm::min(1.0f, blend + seconds / kBlendSeconds);
    pace += (speed - pace) * glm::min(1.0f, seconds * 12);
    // Short legs patter, long ones lope.
    stride = std::fmod(stride + seconds * 2 * kPi * pace / (0.55f + 2.3f * look.legs), 2 * kPi);
    auto glide = [&](float& weight, PetMood of) {
        weight += (float(mood == of) - weight) * glm::min(1.0f, seconds * 6);
    };
    glide(gladness, PetMood::Happy), glide(illness, PetMood::Sick), glide(fear, PetMood::Afraid);
}

void PetMotion::Settle() {
    shownPose = pose, blend = 1;
    gladness = mood == PetMood::Happy, illness = mood == PetMood::Sick, fear = mood == PetMood::Afraid;
}

PetPosture PetMotion::Now(const PetLook& look) const {
    float t = clock + variety, walking = glm::clamp(pace / 0.8f, 0.0f, 1.0f);
    PetPosture p;
    Stand(p, look);
    Idle(p, look, t, 1 - walking);
    if (shownPose == PetPose::Stand || shownPose == PetPose::Crawl) Walk(p, *this, look, walking);
    if (auto take = kPoses[size_t(shownPose)].take) take(p, look, t);
    if (shownPose != PetPose::Sleep) {
        BeGlad(p, look, t, gladness);
        BeIll(p, shownPose == PetPose::Lie, illness);
        BeAfraid(p, t, fear);
    }
    return blend < 1 ? Mix(before, p, glm::smoothstep(0.0f, 1.0f, blend)) : p;
}

PetPose PetPoseNamed(std::string_view clip) {
    const auto* found =
        std::ranges::find(kPoses, clip.substr(0, clip.find('.')), [](auto& pose) { return pose.name; });
    return found == std::end(kPoses) ? PetPose::Stand : PetPose(found - kPoses);
}
