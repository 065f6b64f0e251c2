#include "content/interface/PrizeFlights.h"

#include "core/Pool.h"
#include "economy/MoneyGemUICanvas.h"
#include "mechanics/IconFlights.h"

namespace {

constexpr int kOverPanels = 60;
constexpr float kIconSize = 44;

struct FlyingKind {
    const char* kind;
    const char* icon;
    int ready;
};
constexpr FlyingKind kKinds[] = {
    {"MoneyUI", "cash", 40},
    {"GemUI", "gem", 10},
    {"GemUI2", "gem", 10},
    {"LotteryGem", "gem", 10},
    {"StarUI", "star", 10},
    {"ChipsUI", "token", 10},
    {"HearthUI", "heart", 10},
    {"TicketUI", "ticket", 10},
    {"WeaponUI", "battery", 10},
    {"AmmoMaterialUI", "lightning", 10},
    {"HealingJourneyUI", "trophy", 10},
    {"MoneyMagnetUI", "bag", 10},
};

Pool& AddIconPool(SceneObject& canvas) {
    Pool& pool = SceneObject::Make("Icons", &canvas).Add<Pool>();
    pool.isScenePool = false;
    for (const FlyingKind& kind : kKinds) {
        SceneObject& icon = MakeRect(kind.kind, nullptr, Vector2(kIconSize));
        icon.Add<Image>().icon = kind.icon;
        icon.Add<FlyingIcon>();
        pool.AddKind(icon, kind.ready);
    }
    return pool;
}

}  // namespace

void AddPrizeFlights(const HudView& hud) {
    SceneObject& canvas = MakeCanvas("Prizes", kOverPanels);
    canvas.Add<IconFlights>().pool = AddIconPool(canvas);

    MoneyGemUICanvas& prizes = canvas.Add<MoneyGemUICanvas>();
    prizes.MoneyDestinationTransform = prizes.MoneyIconUI = hud.money.icon.Object();
    prizes.GemDestinationTransform = hud.gems.icon.Object();
    prizes.chipsDestination = hud.tokens.icon.Object();
    prizes.hearhDestination = hud.hearts.icon.Object();
    prizes.ticketDestination = hud.tickets.icon.Object();
    prizes.weaponDestination = prizes.weaponNewDestination = hud.ammunition.icon.Object();
    prizes.ammoMaterialTransform = hud.ammunition.icon.Object();
    prizes.headerCanvas = hud.header;
}
