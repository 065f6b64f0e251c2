#include "engine/Tween.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/Clock.h"
#include "engine/Random.h"

// ---- One tween

Tween Tween::With(Easing easing) const {
    if (auto* entry = Tweens::Get().Find(*this)) entry->easing = easing;
    return *this;
}

Tween Tween::After(double seconds) const {
    Tweens::Entry* entry = Tweens::Get().Find(*this);
    if (!entry || seconds <= 0) return *this;
    entry->delay = seconds;
    Tweens::Get().PutBack(*entry);
    return *this;
}

Tween Tween::Loops(int count, LoopKind kind) const {
    if (auto* entry = Tweens::Get().Find(*this)) entry->loops = count, entry->loopKind = kind;
    return *this;
}

Tween Tween::UntilHidden() const {
    if (auto* entry = Tweens::Get().Find(*this)) {
        entry->endsWhenHidden = true;
        entry->timesHidden = entry->object->TimesHidden();
    }
    return *this;
}

Tween Tween::KeyedBy(const void* key) const {
    if (auto* entry = Tweens::Get().Find(*this)) entry->key = key;
    return *this;
}

Tween Tween::OnUpdate(Callback call) const {
    if (auto* entry = Tweens::Get().Find(*this)) entry->onUpdate = call;
    return *this;
}

Tween Tween::OnLoop(Callback call) const {
    if (auto* entry = Tweens::Get().Find(*this)) entry->onLoop = call;
    return *this;
}

Tween Tween::Then(Callback call) const {
    if (auto* entry = Tweens::Get().Find(*this)) entry->then = call;
    return *this;
}

void Tween::Play() const {
    Tweens::Entry* entry = Tweens::Get().Find(*this);
    if (!entry || !entry->isPaused) return;
    entry->isPaused = false;
    entry->startedAt += Clock::Get().GameSeconds() - entry->pausedAt;
}

void Tween::Pause() const {
    Tweens::Entry* entry = Tweens::Get().Find(*this);
    if (!entry || entry->isPaused) return;
    entry->isPaused = true;
    entry->pausedAt = Clock::Get().GameSeconds();
}

void Tween::Kill() const {
    if (auto* entry = Tweens::Get().Find(*this)) entry->isAlive = false;
}

bool Tween::IsAlive() const { return Tweens::Get().Find(*this); }

float Tween::ElapsedShare() const {
    const Tweens::Entry* entry = Tweens::Get().Find(*this);
    if (!entry) return place ? 1 : 0;
    if (entry->seconds <= 0) return entry->isSetAtOnce ? 1 : 0;
    double rounds = entry->elapsed / entry->seconds;
    return float(entry->loops == kEndless ? rounds - std::floor(rounds)
                                          : std::min(1.0, rounds / std::max(entry->loops, 1)));
}

// ---- Sequences

Sequence::Sequence(SceneObject& owner) : Tween(Tweens::Get().Start(owner, 0, nullptr)) {}
Sequence::Sequence(Component& owner) : Tween(Tweens::Get().Start(owner, 0, nullptr)) {}

Sequence Sequence::Append(Tween next) const {
    if (auto* entry = Tweens::Get().Find(*this)) Tweens::Get().AddPart(*entry, next, entry->seconds);
    return *this;
}

Sequence Sequence::Join(Tween beside) const {
    if (auto* entry = Tweens::Get().Find(*this)) Tweens::Get().AddPart(*entry, beside, entry->lastBeginsAt);
    return *this;
}

Sequence Sequence::Wait(double seconds) const {
    if (auto* entry = Tweens::Get().Find(*this)) {
        entry->lastBeginsAt = entry->seconds;
        entry->seconds += std::max(seconds, 0.0);
    }
    return *this;
}

Sequence Sequence::Call(Callback call) const {
    Tweens& tweens = Tweens::Get();
    if (auto* entry = tweens.Find(*this))
        Append(tweens.Start(*entry->owner.Remains(), *entry->object, 0, nullptr).Then(call));
    return *this;
}

void Tweens::AddPart(Entry& sequence, Tween tween, double beginsAt) {
    Entry* part = Find(tween);
    if (!part || part->isPart || part == &sequence) return;
    PutBack(*part);
    part->isPart = true, part->isPaused = false;
    part->beginsAt = sequence.lastBeginsAt = beginsAt;
    sequence.seconds = std::max(sequence.seconds, beginsAt + part->Length());
    (sequence.lastPart ? entries[sequence.lastPart].nextPart : sequence.firstPart) = tween.place;
    sequence.lastPart = tween.place;
}

void Tweens::AdvanceParts(Entry& sequence, double elapsed) {
    for (uint32_t place = sequence.firstPart; place && sequence.isAlive; place = entries[place].nextPart) {
        Entry& part = entries[place];
        if (part.isAlive && !part.isDone && elapsed > part.beginsAt - Clock::kSliver)
            Advance(part, elapsed - part.beginsAt);
    }
}

void Tweens::StartPartsOver(Entry& sequence) {
    for (uint32_t place = sequence.firstPart; place; place = entries[place].nextPart) {
        Entry& part = entries[place];
        part.isDone = false, part.loopsDone = 0;
        StartPartsOver(part);
    }
}

// ---- All tweens

Tweens& Tweens::Get() {
    static Tweens& tweens = *new Tweens;  // what is static may still ask while the program ends
    return tweens;
}

double Tweens::Entry::Length() const {
    if (loops == kEndless) return std::numeric_limits<double>::infinity();
    return delay + seconds * std::max(loops, 1);
}

Tween Tweens::Start(Living& owner, const SceneObject& object, double seconds, Movement move) {
    // Room for a whole pile of notes that fly off at once: play shouldn't wait for the heap.
    constexpr uint32_t kMore = 512;
    if (unused.empty()) {
        auto first = uint32_t(entries.size());
        entries.resize(first + kMore);
        for (uint32_t i = kMore; i-- > 0;) unused.push_back(first + i);
    }
    uint32_t place = unused.back();
    unused.pop_back();
    running.push_back(place);

    Entry& entry = entries[place];
    entry.isAlive = true;
    entry.owner = owner, entry.object = &object;
    entry.seconds = std::max(seconds, 0.0);
    entry.startedAt = Clock::Get().GameSeconds();
    entry.move = std::move(move);
    if (seconds <= 0 && entry.move) {
        Move(entry, 1, 1);
        entry.isSetAtOnce = true;
    }
    Tween tween;
    tween.place = place, tween.generation = entry.generation;
    return tween;
}

Tweens::Entry* Tweens::Find(Tween tween) {
    if (!tween.place) return nullptr;
    Entry& entry = entries[tween.place];
    return entry.generation == tween.generation && entry.isAlive && !entry.isDone ? &entry : nullptr;
}

void Tweens::Step() {
    // Movements that callbacks start meanwhile have their first step in the next frame.
    for (size_t i = 0, count = running.size(); i < count; i++) {
        Entry& entry = entries[running[i]];
        if (entry.isAlive && !entry.isPart) Advance(entry, Clock::Get().GameSeconds() - entry.startedAt);
    }
    // Only now, since a callback may have ended the tween that called it. Parts go with their sequence.
    std::erase_if(running, [this](uint32_t place) {
        if (entries[place].isAlive || entries[place].isPart) return false;
        Free(place);
        return true;
    });
}

bool Tweens::Entry::IsForsaken() const {
    if (!owner) return true;
    // A thing from a pool may be hidden and shown again between two steps.
    return endsWhenHidden && (!object->IsShown() || object->TimesHidden() != timesHidden);
}

void Tweens::Advance(Entry& entry, double sinceStart) {
    if (entry.IsForsaken()) {
        entry.isAlive = false;
        return;
    }
    if (entry.isPaused || sinceStart < entry.delay - Clock::kSliver) return;

    entry.elapsed = std::max(0.0, sinceStart - entry.delay);
    int most = entry.loops == kEndless && entry.seconds > 0 ? std::numeric_limits<int>::max()
                                                            : std::max(entry.loops, 1);
    double rounds = entry.seconds > 0 ? (entry.elapsed + Clock::kSliver) / entry.seconds : most;
    bool isOver = rounds >= most;
    int roundsDone = isOver ? most : int(rounds);
    MoveInRound(entry, isOver ? most - 1 : roundsDone, isOver ? 1 : rounds - roundsDone);

    if (entry.isAlive && entry.onUpdate) entry.onUpdate();
    while (entry.isAlive && entry.loopsDone < roundsDone) {
        entry.loopsDone++;
        if (entry.onLoop) entry.onLoop();
    }
    if (!entry.isAlive || !isOver) return;
    entry.isDone = true;
    entry.isAlive = entry.isPart;  // a part may have to start over
    if (entry.then) entry.then();
}

void Tweens::MoveInRound(Entry& entry, int round, double ratio) {
    if (!entry.move) {
        for (int over = entry.loopsDone; over < round && entry.isAlive; over++) {
            AdvanceParts(entry, entry.seconds);
            StartPartsOver(entry);
        }
        AdvanceParts(entry, std::isfinite(entry.seconds) ? ratio * entry.seconds : entry.elapsed);
    } else if (!std::exchange(entry.isSetAtOnce, false)) {
        float way = float(ratio);
        if (entry.loopKind == LoopKind::BackAndForth && round % 2) way = 1 - way;
        Move(entry, entry.easing(way) + (entry.loopKind == LoopKind::AddingUp ? float(round) : 0), way);
    }
}

void Tweens::Move(Entry& entry, float share, float ratio) {
    entry.move({!std::exchange(entry.hasStartValue, true), share, ratio, entry.easing});
}

// A movement without length was set when it was made, yet its time is still to come.
void Tweens::PutBack(Entry& entry) {
    if (!std::exchange(entry.isSetAtOnce, false)) return;
    Move(entry, 0, 0);
    entry.hasStartValue = false;
}

void Tweens::Kill(const Living& owner) {
    for (uint32_t place : running)
        if (entries[place].owner == &owner) entries[place].isAlive = false;
}

void Tweens::Kill(const void* key) {
    for (uint32_t place : running)
        if (key && entries[place].key == key) entries[place].isAlive = false;
}

void Tweens::Settle(const Living& owner, const void* key) {
    for (uint32_t place : running) {
        Entry& entry = entries[place];
        if (!entry.isAlive || entry.key != key || entry.owner != &owner) continue;
        if (entry.hasStartValue) entry.move({false, 1, 1, entry.easing, true});
        entry.move = nullptr, entry.key = nullptr;
    }
}

void Tweens::Free(uint32_t place) {
    Entry& entry = entries[place];
    for (uint32_t part = entry.firstPart; part; part = entries[part].nextPart)
        entries[part].isAlive = entries[part].isPart = false;  // to be freed by the next sweep
    uint32_t generation = entry.generation + 1;
    entry = Entry();
    entry.generation = generation;
    unused.push_back(place);
}

void Tweens::Forget() {
    for (uint32_t place : running) Free(place);
    running.clear();
}

// ---- Movements

namespace {
// The properties that a movement reads and writes.
struct WorldPlace {
    static Vector3 Of(const SceneObject& object) { return object.Position(); }
    static void Set(SceneObject& object, Vector3 place) { object.SetPosition(place); }
};
struct LocalPlace {
    static Vector3 Of(const SceneObject& object) { return object.LocalPosition(); }
    static void Set(SceneObject& object, Vector3 place) { object.SetLocalPosition(place); }
};
struct OwnScale {
    static Vector3 Of(const SceneObject& object) { return object.LocalScale(); }
    static void Set(SceneObject& object, Vector3 scale) { object.SetLocalScale(scale); }
};

template <class What>
Tween Bring(SceneObject& object, Vector3 to, double seconds) {
    auto move = [&object, to, from = Vector3()](const TweenMoment& now) mutable {
        if (now.isFirst) from = What::Of(object);
        What::Set(object, Between(from, to, now.share));
    };
    return Tweens::Get().Start(object, seconds, move);
}

template <class What>
Tween BringAxis(SceneObject& object, Axis axis, float to, double seconds) {
    auto move = [&object, axis, to, from = 0.f](const TweenMoment& now) mutable {
        Vector3 value = What::Of(object);  // others may move the other axes
        if (now.isFirst) from = value[int(axis)];
        value[int(axis)] = Between(from, to, now.share);
        What::Set(object, value);
    };
    return Tweens::Get().Start(object, seconds, move);
}

template <class What>
Tween Hop(SceneObject& object, Vector3 to, float height, int hops, double seconds) {
    auto move = [&object, to, height, hops, from = Vector3()](const TweenMoment& now) mutable {
        if (now.isFirst) from = What::Of(object);
        Vector3 place = Between(from, to, now.share);
        float hop = now.share * float(std::max(hops, 1)), part = hop - std::floor(hop);
        if (now.share < 1) place.y += height * 4 * part * (1 - part);
        What::Set(object, place);
    };
    return Tweens::Get().Start(object, seconds, move);
}

// The goal is asked for when the turn starts: both may have moved until then.
template <class Goal>
Tween Turn(SceneObject& object, double seconds, Goal goal) {
    auto move = [&object, goal, from = Quaternion(), to = Quaternion()](const TweenMoment& now) mutable {
        if (now.isFirst) from = object.Rotation(), to = goal(object);
        object.SetRotation(now.share == 1 ? to : glm::slerp(from, to, now.share));
    };
    return Tweens::Get().Start(object, seconds, move);
}

// Somebody on the very place looks on as before.
Quaternion Facing(const SceneObject& object, Vector3 way) {
    return SamePlace(way, Vector3(0)) ? object.Rotation() : LookAlong(way);
}

// Swings of growing length and shrinking width. Gives the number of the one that runs, and how far it is.
struct Swings {
    int count;

    Swings(int vibrations, double seconds) : count(std::max(2, int(vibrations * seconds))) {}
    std::pair<int, float> At(float ratio) const {
        float done = ratio * float(count * (count + 1)) / 2;
        int swing = std::min(int((std::sqrt(8 * done + 1) - 1) / 2), count - 1);
        return {swing, std::min(1.f, (done - float(swing * (swing + 1)) / 2) / float(swing + 1))};
    }
    float Width(int swing) const { return 1 - float(swing) / float(count); }
};

// The swings of one trembling, each roughly opposite to the last.
class Trembling {
public:
    Trembling(const Shake& shake, double seconds) : shake(shake), swings(shake.vibrations, seconds) {}

    Vector3 At(const TweenMoment& now) {
        if (now.ratio >= 1) return Vector3(0);
        auto [number, done] = swings.At(now.ratio);
        if (number != swing) {
            swing = number;
            from = now.isFirst ? Vector3(0) : to;
            to = number == swings.count - 1 ? Vector3(0) : NextEnd();
        }
        return Between(from, to, now.easing(done));
    }

private:
    Vector3 NextEnd() {
        float least = shake.isHarmonic ? 0 : -shake.randomness;
        angle += 180 + Random::decoration.Range(least, shake.randomness);
        float tilt = glm::radians(Random::decoration.Range(least, shake.randomness)),
              turn = glm::radians(angle);
        Vector3 way{std::cos(turn) * std::cos(tilt), std::sin(turn), std::cos(turn) * std::sin(tilt)};
        return way * shake.strength * (shake.fadesOut ? swings.Width(swing) : 1.f);
    }

    Shake shake;
    Swings swings;
    int swing = -1;
    float angle = Random::decoration.Range(0.f, 360.f);
    Vector3 from{0}, to{0};
};

// Keys of the movements that put back what they distort.
constexpr char kPunch = 0, kPop = 0, kShakenPlace = 0, kShakenRotation = 0;
}  // namespace

Tween MoveTo(SceneObject& object, Vector3 place, double seconds) {
    return Bring<WorldPlace>(object, place, seconds);
}
Tween MoveTo(SceneObject& object, Axis axis, float value, double seconds) {
    return BringAxis<WorldPlace>(object, axis, value, seconds);
}
Tween LocalMoveTo(SceneObject& object, Vector3 place, double seconds) {
    return Bring<LocalPlace>(object, place, seconds);
}
Tween LocalMoveTo(SceneObject& object, Axis axis, float value, double seconds) {
    return BringAxis<LocalPlace>(object, axis, value, seconds);
}
Tween ScaleTo(SceneObject& object, Vector3 scale, double seconds) {
    return Bring<OwnScale>(object, scale, seconds);
}
Tween ScaleTo(SceneObject& object, float scale, double seconds) {
    return Bring<OwnScale>(object, Vector3(scale), seconds);
}
Tween ScaleTo(SceneObject& object, Axis axis, float value, double seconds) {
    return BringAxis<OwnScale>(object, axis, value, seconds);
}
Tween JumpTo(SceneObject& object, Vector3 place, float height, int hops, double seconds) {
    return Hop<WorldPlace>(object, place, height, hops, seconds);
}
Tween LocalJumpTo(SceneObject& object, Vector3 place, float height, int hops, double seconds) {
    return Hop<LocalPlace>(object, place, height, hops, seconds);
}

Tween RotateTo(SceneObject& object, Quaternion rotation, double seconds) {
    return Turn(object, seconds, [rotation](const SceneObject&) { return rotation; });
}

Tween LocalRotateTo(SceneObject& object, Quaternion rotation, double seconds) {
    auto move = [&object, rotation, from = Quaternion()](const TweenMoment& now) mutable {
        if (now.isFirst) from = object.LocalRotation();
        object.SetLocalRotation(now.share == 1 ? rotation : glm::slerp(from, rotation, now.share));
    };
    return Tweens::Get().Start(object, seconds, move);
}

Tween LookTo(SceneObject& object, Vector3 point, double seconds) {
    return Turn(object, seconds,
                [point](const SceneObject& object) { return Facing(object, point - object.Position()); });
}

Tween LookLevelTo(SceneObject& object, Vector3 point, double seconds) {
    return Turn(object, seconds, [point](const SceneObject& object) {
        return Facing(object, Flat(point - object.Position()));
    });
}

Tween TurnBy(SceneObject& object, Vector3 degrees, double seconds) {
    auto move = [&object, degrees, from = Quaternion()](const TweenMoment& now) mutable {
        if (now.isFirst) from = object.Rotation();
        object.SetRotation(FromEuler(degrees * now.share) * from);
    };
    return Tweens::Get().Start(object, seconds, move);
}

Tween LocalTurnBy(SceneObject& object, Vector3 degrees, double seconds) {
    auto move = [&object, degrees, from = Quaternion()](const TweenMoment& now) mutable {
        if (now.isFirst) from = object.LocalRotation();
        object.SetLocalRotation(from * FromEuler(degrees * now.share));
    };
    return Tweens::Get().Start(object, seconds, move);
}

Tween PunchScale(SceneObject& object, Vector3 punch, double seconds, int vibrations, float elasticity) {
    Tweens::Get().Settle(object, &kPunch);
    Swings swings(vibrations, seconds);
    auto move = [&object, punch, swings, elasticity, from = Vector3()](const TweenMoment& now) mutable {
        if (now.isFirst) from = object.LocalScale();
        // Out, back below its own scale, out again ..., and home with the last swing.
        auto endOf = [&](int swing) {
            if (swing < 0 || swing == swings.count - 1) return 0.f;
            return swings.Width(swing) * (swing % 2 ? -elasticity : 1.f);
        };
        auto [swing, done] = swings.At(now.ratio);
        float width = Between(endOf(swing - 1), endOf(swing), now.easing(done));
        object.SetLocalScale(now.ratio >= 1 ? from : from + punch * width);
    };
    return Tweens::Get().Start(object, seconds, move).KeyedBy(&kPunch);
}

Tween ShakePosition(SceneObject& object, double seconds, Shake shake) {
    Tweens::Get().Settle(object, &kShakenPlace);
    auto move = [&object, trembling = Trembling(shake, seconds),
                 from = Vector3()](const TweenMoment& now) mutable {
        if (now.isFirst) from = object.LocalPosition();
        object.SetLocalPosition(from + trembling.At(now));
    };
    return Tweens::Get().Start(object, seconds, move).KeyedBy(&kShakenPlace);
}

Tween ShakeRotation(SceneObject& object, double seconds, Shake shake) {
    Tweens::Get().Settle(object, &kShakenRotation);
    auto move = [&object, trembling = Trembling(shake, seconds),
                 from = Quaternion()](const TweenMoment& now) mutable {
        if (now.isFirst) from = object.LocalRotation();
        object.SetLocalRotation(now.ratio >= 1 ? from : from * FromEuler(trembling.At(now)));
    };
    return Tweens::Get().Start(object, seconds, move).KeyedBy(&kShakenRotation);
}

Tween PopIn(SceneObject& object, double seconds) {
    Tweens::Get().Settle(object, &kPop);
    Vector3 own = object.LocalScale();
    object.Show();
    object.SetLocalScale(0);
    return ScaleTo(object, own, seconds).With(Ease::OutBack).KeyedBy(&kPop);
}

Tween PopOut(SceneObject& object, double seconds) {
    Vector3 from = object.LocalScale();
    Tweens::Get().Settle(object, &kPop);
    Vector3 own = object.LocalScale();
    auto move = [&object, from, own](const TweenMoment& now) {
        if (now.ratio >= 1 && !now.isReplaced) object.Hide();
        object.SetLocalScale(now.ratio >= 1 ? own : from * (1 - now.share));
    };
    return Tweens::Get().Start(object, seconds, move).With(Ease::InBack).KeyedBy(&kPop);
}
