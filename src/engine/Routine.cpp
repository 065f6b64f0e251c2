#include "engine/Routine.h"

#include <algorithm>
#include <new>

#include "engine/Clock.h"
#include "engine/Component.h"

#if defined(__has_feature)
#if __has_feature(address_sanitizer)
#define ROUTINES_ARE_WATCHED 1
#endif
#elif defined(__SANITIZE_ADDRESS__)
#define ROUTINES_ARE_WATCHED 1
#endif

namespace {
#ifdef ROUTINES_ARE_WATCHED
constexpr size_t kClasses = 0;  // reused memory would hide every use after the end from the sanitizer
#else
constexpr size_t kClasses = 64;
#endif
constexpr size_t kSizeStep = 64;      // bytes; sizes are rounded up to whole steps
constexpr size_t kChunk = 64 * 1024;  // bytes taken from the heap at once

struct Free {
    Free* next;
};
Free* freeLists[kClasses + 1] = {};
}  // namespace

void* RoutineMemory::Take(size_t bytes) {
    size_t size = (bytes + kSizeStep - 1) / kSizeStep;
    if (size >= kClasses) return ::operator new(bytes);
    if (!freeLists[size]) {
        auto* chunk = static_cast<std::byte*>(::operator new(kChunk));
        for (size_t at = 0; at + size * kSizeStep <= kChunk; at += size * kSizeStep)
            freeLists[size] = new (chunk + at) Free{freeLists[size]};
    }
    return std::exchange(freeLists[size], freeLists[size]->next);
}

void RoutineMemory::Give(void* memory, size_t bytes) {
    size_t size = (bytes + kSizeStep - 1) / kSizeStep;
    if (size >= kClasses) return ::operator delete(memory);
    freeLists[size] = new (memory) Free{freeLists[size]};
}

Scheduler& Scheduler::Get() {
    // Never destroyed: routines may end as late as the last static object.
    static Scheduler& scheduler = *new Scheduler;
    return scheduler;
}

bool RunningRoutine::IsRunning() const { return Scheduler::Get().IsRunning(*this); }

RunningRoutine Scheduler::Start(Component& host, Routine routine) {
    if (!routine.handle) return {};
    uint32_t job;
    if (unused.empty()) {
        job = uint32_t(jobs.size());
        jobs.emplace_back();
    } else {
        job = unused.back();
        unused.pop_back();
    }
    auto handle = std::exchange(routine.handle, {});
    handle.promise().job = job;
    Job& entry = jobs[job];
    entry.root = entry.leaf = handle;
    entry.host = &host;
    entry.next = host.firstRoutine;
    if (host.firstRoutine) jobs[host.firstRoutine].previous = job;
    host.firstRoutine = job;
    RunningRoutine who{job, entry.generation};
    Resume(job);
    return who;
}

void Scheduler::Stop(RunningRoutine routine) {
    if (IsValid(routine)) Cancel(routine.job);
}

void Scheduler::StopAll(Component& host) {
    while (host.firstRoutine) Cancel(host.firstRoutine);
}

// Children and parents are entered from this loop, not from each other: the stack stays flat.
// `jobs` may grow while a routine runs, so it is indexed anew each time.
void Scheduler::Resume(uint32_t job) {
    jobs[job].isRunning = true;
    do {
        jobs[job].isReady = false;
        auto leaf = jobs[job].leaf;
        leaf.resume();
    } while (jobs[job].isReady && !jobs[job].isStopped);
    jobs[job].isRunning = false;
    if (jobs[job].isStopped || jobs[job].root.done()) Finish(job);
}

void Scheduler::Cancel(uint32_t job) {
    if (jobs[job].isRunning) {  // its own step stopped it: it runs on to its next wait
        jobs[job].isStopped = true;
        Unlink(job);
    } else {
        Finish(job);
    }
}

void Scheduler::Finish(uint32_t job) {
    Unlink(job);
    auto root = jobs[job].root;
    if (root.promise().error) error = root.promise().error;
    jobs[job].generation++;
    jobs[job].isStopped = false;
    root.destroy();  // destructors in there may start and stop other routines
    unused.push_back(job);
}

void Scheduler::Unlink(uint32_t job) {
    Job& entry = jobs[job];
    if (!entry.host) return;
    (entry.previous ? jobs[entry.previous].next : entry.host->firstRoutine) = entry.next;
    if (entry.next) jobs[entry.next].previous = entry.previous;
    entry.host = nullptr;
    entry.next = entry.previous = 0;
}

void Scheduler::WaitUntil(std::vector<Timer>& timers, double at, Routine::Handle handle) {
    timers.push_back({at, order++, frame, Who(handle)});
    std::push_heap(timers.begin(), timers.end());
}

void Scheduler::WakeTimers(std::vector<Timer>& timers, double now) {
    std::vector<Timer>& later = laterTimers;
    while (!timers.empty() && timers.front().at <= now + Clock::kSliver) {
        Timer timer = timers.front();
        std::pop_heap(timers.begin(), timers.end());
        timers.pop_back();
        if (timer.frame == frame)
            later.push_back(timer);
        else if (IsValid(timer.who))
            Resume(timer.who.job);
    }
    for (const Timer& timer : later) {
        timers.push_back(timer);
        std::push_heap(timers.begin(), timers.end());
    }
    later.clear();
}

void Scheduler::WakeAll(std::vector<RunningRoutine>& waiting) {
    std::swap(waiting, waking);
    for (size_t i = 0; i < waking.size(); i++)
        if (IsValid(waking[i])) Resume(waking[i].job);
    waking.clear();
}

void Scheduler::WakeTests() {
    size_t kept = 0, count = tests.size();  // tests added meanwhile wait for the next frame
    for (size_t i = 0; i < count; i++) {
        Test test = tests[i];
        if (!IsValid(test.who)) continue;
        if (test.frame == frame || --test.countdown > 0) {
            tests[kept++] = test;
            continue;
        }
        test.countdown = test.every;
        if (!test.holds(test.awaiter))
            tests[kept++] = test;
        else if (IsValid(test.who))  // the test itself may have ended it
            Resume(test.who.job);
    }
    tests.erase(tests.begin() + long(kept), tests.begin() + long(count));
}

void Scheduler::AddTest(RunningRoutine who, bool (*holds)(void*), void* awaiter, int every) {
    tests.push_back({who, holds, awaiter, every, every, frame});
}

void Scheduler::BeginFrame(double game, double real) {
    gameTime = game, realTime = real;
    frame++;
}

void Scheduler::WakeForFrame() {
    WakeTimers(gameTimers, gameTime);
    WakeTimers(realTimers, realTime);
    WakeTests();
    RethrowError();
}

void Scheduler::WakeForPhysicsStep() { WakeAll(physicsStep); }
void Scheduler::WakeForFrameEnd() { WakeAll(frameEnd); }

void Scheduler::RethrowError() {
    if (auto thrown = std::exchange(error, {})) std::rethrow_exception(thrown);
}

void Routine::await_suspend(Handle parent) noexcept {
    auto& promise = handle.promise();
    promise.job = parent.promise().job;
    promise.parent = parent;
    Scheduler::Get().Enter(handle, promise.job);
}

void Routine::promise_type::ToParent::await_suspend(Handle ended) noexcept {
    auto& promise = ended.promise();
    if (promise.parent) Scheduler::Get().Enter(promise.parent, promise.job);
}

void Seconds::await_suspend(Routine::Handle handle) {
    auto& scheduler = Scheduler::Get();
    scheduler.WaitUntil(scheduler.gameTimers, scheduler.gameTime + seconds, handle);
}
void RealSeconds::await_suspend(Routine::Handle handle) {
    auto& scheduler = Scheduler::Get();
    scheduler.WaitUntil(scheduler.realTimers, scheduler.realTime + seconds, handle);
}
void NextFrame::await_suspend(Routine::Handle handle) {
    auto& scheduler = Scheduler::Get();
    scheduler.WaitUntil(scheduler.gameTimers, -1, handle);  // due at once, but never in the same frame
}
void PhysicsStep::await_suspend(Routine::Handle handle) {
    auto& scheduler = Scheduler::Get();
    scheduler.physicsStep.push_back(scheduler.Who(handle));
}
void FrameEnd::await_suspend(Routine::Handle handle) {
    auto& scheduler = Scheduler::Get();
    scheduler.frameEnd.push_back(scheduler.Who(handle));
}
