#include "content/hospital/PoolKinds.h"
#include "content/hospital/Services.h"
#include "economy/MoneyCollector.h"
#include "economy/TweenManager.h"
#include "engine/Physics.h"
#include "engine/Stage.h"
#include "engine/drawing/Particles.h"
#include "features/CharacterManager.h"
#include "mechanics/money/MoneyNotes.h"
#include "mechanics/money/WalletBase.h"
#include "services/EventManager.h"
#include "services/Pool.h"

namespace {
struct Floor : Stage {
    Floor() {
        AddServices(0);
        AddPool();
        characters = &Put("Characters").Add<CharacterManager>();
        SceneObject& reach = Put("Collector");
        reach.SetLayer(Layer::Pickup);
        Collider::AddCapsule(reach, 1.5f, 2).isBody = true;
        reach.Add<MoneyCollector>().moneyPickUpParticles = Put("Glitter").Add<Particles>("glitter");
        Frame();
        before = Money();
    }
    static int Money() { return Hospital().Wallet().totalCurrency; }
    int Gained() const { return Money() - before; }

    CharacterManager* characters;
    int before = 0;
};
}  // namespace

TEST_CASE("notes within reach fly to the player, with the character's own income on top") {
    Floor floor;
    floor.characters->currentCharacterIncome = 2;
    std::vector<int> told;
    EventManager::OnEvent.Add(floor.characters, [&](const GameEvent& event) {
        if (event.name.find("ncome") != std::string_view::npos) told.push_back(1);
    });
    int ready = Pool::Instance()->CountOf("Money");
    for (int i = 0; i < 10; i++) TakeNote(10, {0.3f, 0, 0.3f}, {.tag = "Tip"});
    Ref<SceneObject> far = TakeNote(10, {5, 0, 0}, {.tag = "Tip"});

    Stage::Wait(0.4);
    CHECK(floor.Gained() == 0);  // still in the air
    Stage::Wait(2);
    CHECK(floor.Gained() == 120);
    CHECK(told.size() == 1);
    CHECK(Pool::Instance()->CountOf("Money") == ready - 1);
    CHECK(far->Layer() == Layer::Money);
}

TEST_CASE("money in the air isn't lost when the game pauses, and counts once") {
    Floor floor;
    for (int i = 0; i < 3; i++) TakeNote(20, {});
    Stage::Wait(0.3);
    CHECK(floor.Gained() == 0);
    CHECK(Store().GetInt("0money") == floor.before + 60);
    TweenManager::Instance()->OnPaused();
    CHECK(floor.Gained() == 60);
    Stage::Wait(2);
    CHECK(floor.Gained() == 60);
}
