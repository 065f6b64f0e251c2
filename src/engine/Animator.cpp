#include "engine/Animator.h"

#include <algorithm>
#include <limits>
#include <set>

#include "engine/Clock.h"
#include "engine/Log.h"

namespace {
constexpr double kNever = std::numeric_limits<double>::infinity();

auto& Controllers() {
    static std::map<std::string, AnimatorController, std::less<>> all;
    return all;
}
}  // namespace

// ---- Tables

void AnimatorController::Add(AnimatorController controller) {
    std::string name = controller.name;
    Controllers().insert_or_assign(std::move(name), std::move(controller));
}

const AnimatorController* AnimatorController::Find(std::string_view name) {
    auto found = Controllers().find(name);
    return found == Controllers().end() ? nullptr : &found->second;
}

const AnimationClip* AnimatorController::Clip(std::string_view clipName) const {
    for (const AnimationClip& clip : clips)
        if (clip.name == clipName) return &clip;
    return nullptr;
}

std::multimap<std::string, std::function<bool(SceneObject&)>>& ClipOperation::Table() {
    static std::multimap<std::string, std::function<bool(SceneObject&)>> table;
    return table;
}

void ClipOperation::Call(SceneObject& object, const std::string& name) {
    bool isHeard = false;
    auto [first, last] = Table().equal_range(name);
    for (auto one = first; one != last; ++one) isHeard |= one->second(object);
    static std::set<std::string> missed;  // a clip that loops would fill the log
    if (!isHeard && missed.insert(name).second)
        Log::Warning("A clip of {} calls {}, which nothing there can do", object.Path(), name);
}

// ---- Parameters

float Animator::Decimal(std::string_view name) const {
    for (const Parameter& one : parameters)
        if (one.name == name) return one.value;
    return 0;
}

void Animator::Set(std::string_view name, float value, bool isTrigger) {
    auto one = std::find_if(parameters.begin(), parameters.end(), [&](auto& p) { return p.name == name; });
    if (one == parameters.end()) one = parameters.insert(one, {std::string(name), 0, isTrigger});
    if (one->value == value) return;
    one->value = value, one->isTrigger = isTrigger;
    FollowRules();
}

float Animator::LayerWeight(int layer) const {
    if (layer <= 0) return 1;
    return size_t(layer) < layerWeights.size() ? layerWeights[size_t(layer)] : 0;
}

void Animator::SetLayerWeight(int layer, float weight) {
    if (layer <= 0) return;
    if (size_t(layer) >= layerWeights.size()) layerWeights.resize(size_t(layer) + 1);
    layerWeights[size_t(layer)] = weight;
}

// ---- Clips

void Animator::SetController(std::string_view name) {
    if (controllerName == name) return;
    controllerName = name;
    controller = AnimatorController::Find(name);
    StartOver();
}

void Animator::StartOver() {
    for (Parameter& one : parameters) one.value = 0;
    Play(controller && !controller->clips.empty() ? controller->clips[0].name : "");
}

const AnimatorController::Rule* Animator::FindRule() const {
    if (!controller) return nullptr;
    for (const auto& rule : controller->rules)
        if (rule.clip != clipName && (rule.from.empty() || rule.from == clipName) && Holds(rule))
            return &rule;
    return nullptr;
}

bool Animator::Holds(const AnimatorController::Rule& rule) const {
    for (const Parameter& one : parameters)
        if (one.name == rule.parameter)
            return one.value == rule.value && (one.value != 0 || !one.isTrigger);  // used up isn't "off"
    return false;
}

void Animator::FollowRules() {
    // Two rules may send each other back and forth; a few steps get anywhere that makes sense.
    for (int steps = 0; steps < 8; steps++) {
        const AnimatorController::Rule* rule = FindRule();
        if (!rule) return;
        for (Parameter& one : parameters)
            if (one.isTrigger && one.name == rule->parameter) one.value = 0;
        Play(rule->clip);
    }
}

void Animator::Play(std::string_view name, float fadeSeconds) {
    clipName = name;
    clip = controller ? controller->Clip(name) : nullptr;
    fade = fadeSeconds;
    played = 0, settledAt = Clock::Get().GameSeconds();
    nextCall = 0, round = 0, clipsEntered++;
    WaitForNextStop();
    if (!clipName.empty()) clipEntered(std::string(clipName));
}

double Animator::ClipSeconds() const {
    return IsActive() ? played + (Clock::Get().GameSeconds() - settledAt) * double(speed) : played;
}

float Animator::ClipShare() const {
    if (!clip || clip->seconds <= 0) return 0;
    double rounds = ClipSeconds() / clip->seconds;
    return float(clip->loops ? rounds : std::min(rounds, 1.0));
}

void Animator::Settle() {
    played = ClipSeconds();
    settledAt = Clock::Get().GameSeconds();
}

void Animator::SetSpeed(float newSpeed) {
    if (speed == newSpeed) return;
    Settle();
    speed = newSpeed;
    WaitForNextStop();
}

// When the clip calls somebody next, or ends.
double Animator::NextStop() const {
    if (!clip) return kNever;
    if (nextCall < clip->calls.size()) return round * clip->seconds + clip->calls[nextCall].at;
    bool hasMore = clip->loops ? !clip->calls.empty() : !clip->next.empty();
    return hasMore && clip->seconds > 0 ? (round + 1) * clip->seconds : kNever;
}

void Animator::WaitForNextStop() {
    CancelCall(timer);
    double stop = NextStop();
    if (stop == kNever || speed <= 0 || !IsActive()) return;
    timer = CallLater((stop - played) / double(speed), [this] { PassStops(); });
}

void Animator::PassStops() {
    Settle();
    for (int entered = clipsEntered; NextStop() <= played + Clock::kSliver;) {
        if (nextCall < clip->calls.size()) {
            ClipOperation::Call(Object(), clip->calls[nextCall++].operation);
            // The operation may have hidden the patient or sent it on to another clip.
            if (entered != clipsEntered || !IsActive()) return;
        } else if (clip->loops) {
            round++, nextCall = 0;
        } else {
            Play(clip->next);
            return FollowRules();
        }
    }
    WaitForNextStop();
}

void Animator::OnShown() {
    settledAt = Clock::Get().GameSeconds();
    WaitForNextStop();
}

void Animator::OnHidden() {
    // Off already, so the time since it was settled has to be added here.
    played += (Clock::Get().GameSeconds() - settledAt) * double(speed);
    CancelCall(timer);
    if (!Object().IsShown()) StartOver();
}
