#include "content/hospital/HospitalBuilder.h"
#include "content/hospital/PoolKinds.h"
#include "content/hospital/Services.h"
#include "content/hospital/panels/AbilitiesArea.h"
#include "content/hospital/people/People.h"
#include "economy/MoneyCollector.h"
#include "engine/Physics.h"
#include "engine/Stage.h"
#include "features/AbilitiesManager.h"
#include "features/AbilitiesPanel.h"
#include "features/CharacterManager.h"
#include "mechanics/money/Storage.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/player/HandStackBase.h"
#include "mechanics/player/PlayerBase.h"
#include "services/GameTables.h"

namespace {
using Type = Ability::AbilityType;

// A hall with a player, and the abilities.
struct School : Stage {
    AbilitiesManager* abilities = nullptr;

    explicit School(int tokens = 0, int gems = 0) {
        OpenTables({"Skills", "GemPoints", "Levels"});
        HudView hud = AddServices(0);
        AddPool();
        static constexpr HospitalPlan kBareFloor{};
        HospitalBuilder builder(kBareFloor, hud);
        AddAbilities(builder);
        AddPlayer({0, 0, -20}, hud.joystick);
        SceneObject::Make("Characters").Add<CharacterManager>();
        abilities = AbilitiesManager::Instance();
        WalletBase& wallet = Hospital().Wallet();
        wallet.UpdateToken(tokens - wallet.totalToken);
        wallet.UpdateGem(gems - wallet.totalGem);
        Wait(3);
        abilities->OpenPanel();
        Frame();
    }
    static int Tokens() { return Hospital().Wallet().totalToken; }
    static int Gems() { return Hospital().Wallet().totalGem; }
    AbilitiesPanel& Panel() const { return *abilities->abilitiesPanel; }
    void BuyUpTo(int level) const {
        for (int from = abilities->abilityCurrentLevel; from < level; from++) abilities->BuyCurrentAbility();
        REQUIRE(abilities->abilityCurrentLevel == level);
    }
};
}  // namespace

TEST_CASE("each ability works from the moment in which it is bought") {
    School school(10'000);
    PlayerBase& player = Hospital().Player();
    CHECK(player.GetBonusAbilitySpeed() == 1.01f);
    float reach = player.cleanCollider->radius;
    school.BuyUpTo(0);
    CHECK(player.GetBonusAbilitySpeed() == 1.03f);
    const Collider& pickup = *player.Object().GetBelow<MoneyCollector>()->collider;
    float grasp = pickup.radius;
    school.BuyUpTo(2);
    CHECK(pickup.radius == doctest::Approx(grasp * 1.07f));
    school.BuyUpTo(3);
    CHECK(player.cleanCollider->radius == doctest::Approx(reach * 1.05f));
    school.BuyUpTo(7);
    CHECK(Hospital().Hand().handStorage->maxCapacity == 4);
    CHECK(AbilitiesManager::GetAbilityValue(Type::Income) == 10);
    school.BuyUpTo(98);
    CHECK(pickup.radius == doctest::Approx(grasp * 1.98f));
    int tokens = school.Tokens();
    school.abilities->BuyCurrentAbility();
    CHECK(school.Tokens() == tokens);
}

TEST_CASE("tokens are paid once for what is bought") {
    struct {
        const char* story;
        int tokens, gems;
        void (*play)(School&);
        int tokensLeft, gemsLeft, level;
    } cases[] = {
        {"the first one is free", 0, 0, [](School& s) { s.Panel().UpgradeButton(); }, 0, 0, 0},
        {"tapped twice", 20, 0, [](School& s) { s.Panel().UpgradeButton(), s.Panel().UpgradeButton(); }, 20,
         0, 0},
        {"closed at once", 20, 0,
         [](School& s) { s.BuyUpTo(0), s.Panel().UpgradeButton(), s.Panel().Object().Hide(); }, 15, 0, 1},
        {"five tokens short are two gems", 0, 3,
         [](School& s) { s.BuyUpTo(0), s.Panel().UpgradeButton(), s.Panel().ExchangeButton(); }, 5, 1, 0},
        {"three short are one", 2, 3,
         [](School& s) { s.BuyUpTo(0), s.Panel().UpgradeButton(), s.Panel().ExchangeButton(); }, 5, 2, 0},
        {"too few gems", 0, 1,
         [](School& s) { s.BuyUpTo(0), s.Panel().UpgradeButton(), s.Panel().ExchangeButton(); }, 0, 1, 0},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        School school(c.tokens, c.gems);
        c.play(school);
        school.Wait(0.3);
        CHECK(school.Tokens() == c.tokensLeft);
        CHECK(school.Gems() == c.gemsLeft);
        CHECK(school.abilities->abilityCurrentLevel == c.level);
    }
}
