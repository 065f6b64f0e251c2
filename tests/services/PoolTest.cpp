#include "Stage.h"
#include "services/ParticleManager.h"
#include "services/Pool.h"

namespace {
// A pool with notes and one effect, as a scene would bring it.
struct PoolStage : Stage {
    PoolStage() {
        SceneObject& holder = Put("Pool");
        holder.Hide();
        pool = &holder.Add<Pool>();
        pool->AddKind(Put("Money"), 2);
        SceneObject& effect = Put("Confetti");
        effect.Add<Particles>("confetti");
        pool->AddKind(effect);
        holder.SetPosition({5, 0, 5});
        holder.Show();
        Put("ParticleManager").Add<ParticleManager>();
        Frame();
    }
    Pool* pool;
};
}  // namespace

TEST_CASE_FIXTURE(PoolStage, "things go out in the order in which they came in, and the last one stays") {
    SceneObject* first = pool->Get("Money");
    SceneObject* second = pool->Get("Money");
    SceneObject* pattern = pool->Return("Money");
    SceneObject* third = pool->Get("Money");
    CHECK(first != second);
    CHECK(third != pattern);
    CHECK(pool->CountOf("Money") == 1);
    CHECK(pattern == pool->Return("Money"));
    CHECK(third->Name() == "Money");
    CHECK(third->IsShown());

    pool->SendBack(second);
    pool->SendBack(first);
    CHECK_FALSE(first->IsShown());
    CHECK(pool->Get("Money") == pattern);
    CHECK(pool->Get("Money") == second);
}

TEST_CASE_FIXTURE(PoolStage, "whatever a note is called, it finds its way back") {
    struct {
        const char *story, *name, *tag;
    } cases[] = {
        {"by its name", "Money", "VIP"},
        {"by its tag", "20", "Money"},
        {"by where it came from", "20", "VIP"},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        int before = pool->CountOf("Money");
        SceneObject* note = pool->Get("Money");
        note->SetName(c.name);
        note->SetTag(c.tag);
        note->SetParent(nullptr);
        pool->SendBack(note);
        CHECK(pool->CountOf("Money") == before);
        CHECK_FALSE(note->IsShown());
    }
    CHECK(Log::Contains("20 does not exist in SubPoolDictionary!"));
}

TEST_CASE_FIXTURE(PoolStage, "strangers stay where they are") {
    SceneObject& stranger = Put("Chair");
    pool->SendBack(&stranger);
    CHECK(stranger.Parent() == nullptr);
    CHECK(pool->Get("Chair") == nullptr);
    pool->FillPool("Money", 0);
    CHECK(Log::Contains("Number must be positive!"));
}

TEST_CASE_FIXTURE(PoolStage, "a loan with a date ends by itself, also when the thing is gone") {
    SceneObject* kept = pool->Get("Money");
    SceneObject* broken = pool->Get("Money");
    pool->SendBackAfterTime(kept, 1);
    pool->SendBackAfterTime(broken, 1);
    broken->Destroy();
    Wait(0.9);
    CHECK(kept->IsShown());
    Wait(0.2);
    CHECK_FALSE(kept->IsShown());
}

TEST_CASE_FIXTURE(PoolStage, "effects play where they should and come back") {
    ParticleManager* manager = ParticleManager::Instance();
    REQUIRE(manager);
    manager->Get("Confetti", {1, 2, 3}, 2);
    SceneObject* effect = pool->Taken->Child(0);
    CHECK(effect->Position().y == 2);
    CHECK(effect->Get<Particles>()->IsPlaying());
    Wait(2.1);
    CHECK(pool->CountOf("Confetti") == 2);

    SceneObject& hand = Put("Hand");
    hand.SetPosition({4, 0, 0});
    manager->GetChildParticle("Confetti", hand, 1);
    REQUIRE(hand.ChildCount() == 1);
    CHECK(hand.Child(0)->Position().x == 4);
}
