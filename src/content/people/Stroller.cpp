#include "content/people/Stroller.h"

#include "engine/NavAgent.h"
#include "engine/Random.h"

Routine Stroller::Stroll() {
    auto& agent = *Object().Get<NavAgent>();
    while (!places.empty()) {
        Vector3 goal = places[size_t(Random::Range(0, int(places.size())))];
        goal += Vector3(Random::Range(-1.2f, 1.2f), 0, Random::Range(-1.2f, 1.2f));
        agent.SetDestination(goal);
        co_await CoroutineUtils::WaitUntilBool([&agent] { return agent.RemainingDistance() < 0.2f; });
        co_await Seconds(Random::Range(1.0f, 6.0f));
    }
}
