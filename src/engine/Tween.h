// Values that change over time: a hop, a pop, a slide.
//
//     MoveTo(note, hand, 0.25).With(Ease::OutBack).After(0.1).Then([this] { Count(); });
//     Sequence(lid).Append(LocalRotateTo(lid, open, 0.3)).Wait(1).Append(LocalRotateTo(lid, shut, 0.3));
//     co_await ScaleTo(bubble, 0, 0.2);
//
// A tween runs whether its target is shown or not, since money and items depend on its end. It reads where it
// starts from when it starts: after its delay, or at its turn in a sequence. The last step sets the exact
// end, then tells OnUpdate, then Then. With no time to take it sets the end at once, and tells at the next
// step. When its target is removed it ends without a word.
#pragma once
#include <cstdint>
#include <deque>
#include <vector>

#include "engine/Component.h"
#include "engine/Easing.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/SmallFunction.h"

enum class LoopKind : uint8_t { StartOver, BackAndForth, AddingUp };
inline constexpr int kEndless = -1;

// A started tween. A small value that copies freely and may be kept after the end; by itself it is none.
class Tween {
public:
    using Callback = SmallFunction<void(), 48>;

    // ---- How it runs: said in the frame in which it is made
    Tween With(Ease ease, float overshoot = kOvershoot) const { return With(Easing{ease, overshoot}); }
    Tween With(const Curve& curve) const { return With(Easing{.curve = &curve}); }
    Tween With(Easing easing) const;
    Tween After(double seconds) const;
    Tween Loops(int count, LoopKind kind = LoopKind::StartOver) const;  // how often in all, or kEndless
    Tween UntilHidden() const;             // ends without a word when its object is hidden
    Tween KeyedBy(const void* key) const;  // KillTweens(key) ends it: a material, a group of one's own
    Tween Paused() const { return Pause(), *this; }

    // ---- What it tells
    Tween OnUpdate(Callback call) const;
    Tween OnLoop(Callback call) const;  // at the end of each round, the last one too
    Tween Then(Callback call) const;    // at its end; it then counts as ended already

    // ---- Control
    void Play() const;
    void Pause() const;
    void Kill() const;  // stays where it is, and tells nobody
    bool IsAlive() const;
    float ElapsedShare() const;  // 0 to 1 over all its rounds; of the present round when it is endless

    // A routine goes on in the frame in which the tween ends, also when it was killed.
    struct HasEnded;
    TestWait<HasEnded, 1> operator co_await() const;

private:
    friend class Tweens;
    friend class Sequence;
    uint32_t place = 0, generation = 0;
};

struct Tween::HasEnded {
    Tween tween;
    bool operator()() const { return !tween.IsAlive(); }
};
inline TestWait<Tween::HasEnded, 1> Tween::operator co_await() const {
    return TestWait<HasEnded, 1>(HasEnded{*this});
}

// Tweens one after the other or side by side. They are handed over: only the sequence is controlled then.
// Rounds of a sequence start over; an endless part never lets it end.
class Sequence : public Tween {
public:
    explicit Sequence(SceneObject& owner);
    explicit Sequence(Component& owner);
    Sequence Append(Tween next) const;
    Sequence Join(Tween beside) const;  // starts with the one appended last
    Sequence Wait(double seconds) const;
    Sequence Call(Callback call) const;
};

// A movement's view of one step.
struct TweenMoment {
    bool isFirst;  // read the start value now
    float share;   // of the way: eased, so it may leave 0 to 1; above 1 in later rounds that add up
    float ratio;   // of the time
    const Easing& easing;
    bool isReplaced = false;  // by another of its kind: only put back what it distorted
};

// All that run. The movements below are what the game uses.
class Tweens {
public:
    using Movement = SmallFunction<void(const TweenMoment&), 96>;

    static Tweens& Get();
    Tween Start(SceneObject& target, double seconds, Movement move) {
        return Start(target, target, seconds, std::move(move));
    }
    Tween Start(Component& owner, double seconds, Movement move) {
        return Start(owner, owner.Object(), seconds, std::move(move));
    }
    void Kill(const Living& owner);
    void Kill(const void* key);
    // Puts movements of this kind at their end, so that the next one doesn't start from a distorted value.
    // Their callbacks still come in their time.
    void Settle(const Living& owner, const void* key);
    size_t Count() const { return running.size(); }

    void Step();  // once a frame, before the routines
    void Forget();

private:
    friend class Tween;
    friend class Sequence;

    struct Entry {
        uint32_t generation = 1;
        bool isAlive = false, isPaused = false, endsWhenHidden = false;
        bool hasStartValue = false, isSetAtOnce = false, isDone = false, isPart = false;
        LoopKind loopKind = LoopKind::StartOver;
        int loops = 1, loopsDone = 0;
        uint32_t timesHidden = 0;                                    // when it was told to end with that
        double startedAt = 0, pausedAt = 0, delay = 0, seconds = 0;  // seconds: of one round
        double elapsed = 0;                                          // since its delay
        Easing easing;
        Ref<Living> owner;
        const SceneObject* object = nullptr;  // lives as long as the owner
        const void* key = nullptr;
        Movement move;
        Tween::Callback onUpdate, onLoop, then;
        // A sequence and its parts
        uint32_t firstPart = 0, lastPart = 0, nextPart = 0;
        double beginsAt = 0, lastBeginsAt = 0;  // after the start of the sequence

        bool IsForsaken() const;
        double Length() const;  // with delay and all rounds
    };

    Tweens() : entries(1) {}  // place 0: none
    Tween Start(Living& owner, const SceneObject& object, double seconds, Movement move);
    Entry* Find(Tween tween);
    void Advance(Entry& entry, double sinceStart);
    void MoveInRound(Entry& entry, int round, double ratio);
    void Move(Entry& entry, float share, float ratio);
    void AddPart(Entry& sequence, Tween part, double beginsAt);
    void AdvanceParts(Entry& sequence, double elapsed);
    void StartPartsOver(Entry& sequence);
    void Free(uint32_t place);
    void PutBack(Entry& entry);

    std::deque<Entry> entries;  // stays in place while callbacks start others
    std::vector<uint32_t> running, unused;
};

// ---- Movements. Places, turns and scales are those in the world unless the name says local.

enum class Axis : uint8_t { X, Y, Z };

Tween MoveTo(SceneObject& object, Vector3 place, double seconds);
Tween MoveTo(SceneObject& object, Axis axis, float value, double seconds);
Tween LocalMoveTo(SceneObject& object, Vector3 place, double seconds);
Tween LocalMoveTo(SceneObject& object, Axis axis, float value, double seconds);
Tween ScaleTo(SceneObject& object, Vector3 scale, double seconds);  // the local scale, like all that scale
Tween ScaleTo(SceneObject& object, float scale, double seconds);
Tween ScaleTo(SceneObject& object, Axis axis, float value, double seconds);

// Turns the shorter way.
Tween RotateTo(SceneObject& object, Quaternion rotation, double seconds);
Tween LocalRotateTo(SceneObject& object, Quaternion rotation, double seconds);
Tween LookTo(SceneObject& object, Vector3 point, double seconds);
Tween LookLevelTo(SceneObject& object, Vector3 point, double seconds);  // as if the point were at own height
// The whole angle, also several times around: {0, 720, 0}.
Tween TurnBy(SceneObject& object, Vector3 degrees, double seconds);       // about the world's axes
Tween LocalTurnBy(SceneObject& object, Vector3 degrees, double seconds);  // about its own

// Hops that get there: `height` above the straight way.
Tween JumpTo(SceneObject& object, Vector3 place, float height, int hops, double seconds);
Tween LocalJumpTo(SceneObject& object, Vector3 place, float height, int hops, double seconds);

// Swells by `punch` and swings back to its own scale. The easing shapes each swing. Elasticity 0 to 1: how
// far it swings below its own scale.
Tween PunchScale(SceneObject& object, Vector3 punch, double seconds, int vibrations = 10,
                 float elasticity = 1);

// Trembles around its local place or rotation and comes back to it.
struct Shake {
    Vector3 strength{1};      // metres or degrees along each axis
    int vibrations = 10;      // a second
    float randomness = 90;    // degrees by which one swing may miss the opposite of the last
    bool isHarmonic = false;  // swings wander one way round, which looks calmer
    bool fadesOut = true;
};
Tween ShakePosition(SceneObject& object, double seconds, Shake shake);
Tween ShakeRotation(SceneObject& object, double seconds, Shake shake);

// Any number, vector or colour: `apply` gets each value in turn.
template <class Owner, class Value, class Apply>
Tween TweenValue(Owner& owner, Value from, std::type_identity_t<Value> to, double seconds, Apply apply);

// A field of the owner, from what it is when the tween starts: TweenField(*this, glow, 1, 0.2).
template <class Owner, class Value>
Tween TweenField(Owner& owner, Value& field, std::type_identity_t<Value> to, double seconds);

// Nothing but time: for what only needs OnUpdate, OnLoop or Then.
template <class Owner>
Tween Countdown(Owner& owner, double seconds) {
    return Tweens::Get().Start(owner, seconds, [](const TweenMoment&) {});
}

// Ends all tweens of an object or component where they are; nobody is told.
inline void KillTweens(const Living& owner) { Tweens::Get().Kill(owner); }
inline void KillTweens(const void* key) { Tweens::Get().Kill(key); }
void KillTweens(const Living* owner) = delete;  // an owner is named by reference, a key by address

// ---- Small effects that many places share

// Shows an object that grows from nothing to its own size.
Tween PopIn(SceneObject& object, double seconds = 0.3);
// Shrinks it to nothing and hides it. Its own size is back by then, for the next time it is shown.
Tween PopOut(SceneObject& object, double seconds = 0.3);

// ---------------------------------------------------------------------------------------------------------------

template <class Value>
Value Between(const Value& from, const Value& to, float share) {
    if (share == 0) return from;
    if (share == 1) return to;  // exactly, whatever rounding would make of it
    if constexpr (std::is_same_v<Value, Color>)
        return Mix(from, to, share);
    else if constexpr (std::is_arithmetic_v<Value>)
        return Value(double(from) + (double(to) - double(from)) * double(share));
    else
        return from + (to - from) * share;
}

template <class Owner, class Value, class Apply>
Tween TweenValue(Owner& owner, Value from, std::type_identity_t<Value> to, double seconds, Apply apply) {
    return Tweens::Get().Start(owner, seconds, [from, to, apply](const TweenMoment& now) mutable {
        apply(Between(from, to, now.share));
    });
}

template <class Owner, class Value>
Tween TweenField(Owner& owner, Value& field, std::type_identity_t<Value> to, double seconds) {
    return Tweens::Get().Start(owner, seconds, [&field, from = to, to](const TweenMoment& now) mutable {
        if (now.isFirst) from = field;
        field = Between(from, to, now.share);
    });
}
