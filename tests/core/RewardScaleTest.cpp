#include "Stage.h"
#include "content/hospital/Services.h"
#include "core/ComponentManager.h"
#include "economy/Ownership.h"
#include "mechanics/money/PaymentPoint.h"
#include "mechanics/progress/RunningHospital.h"
#include "services/EventManager.h"
#include "services/GameTables.h"

namespace {
Ownership& AddPad(int price, Ownership::Type type = Ownership::Type::Room) {
    SceneObject& object = Stage::Put("Pad");
    object.Hide();
    auto& pad = object.Add<Ownership>();
    pad._Type = type;
    pad.point = Stage::Put("Point", &object).Add<PaymentPoint>();
    object.Show();
    pad.NeededMoney = price;
    return pad;
}
}  // namespace

TEST_CASE("prizes in money grow with the dearest thing that was ever for sale") {
    struct {
        const char* story;
        int price, ambulance, hidden, before, prize;
    } cases[] = {
        {"nothing for sale", 0, 0, 0, 0, 50},
        {"rounded down", 1275, 0, 0, 0, 1250},
        {"rounded up", 1276, 0, 0, 0, 1300},
        {"it was dearer before", 900, 0, 0, 4000, 4000},
        {"an ambulance doesn't count", 200, 9000, 0, 0, 200},
        {"nor what can't be seen yet", 200, 0, 9000, 0, 200},
    };
    for (auto& c : cases) {
        CAPTURE(c.story);
        Stage stage;
        OpenTables({"Rewards"});
        Hospital().SetIndex(0);
        Store().SetInt("0highMoney", c.before);
        auto& scale = Stage::Put("Scale").Add<ComponentManager>();
        scale.ownerships = {AddPad(c.price), AddPad(c.ambulance, Ownership::Type::Ambulance),
                            AddPad(c.hidden)};
        scale.ownerships[2]->Object().Hide();
        CHECK(ComponentManager::GetMoneyBagValue() == c.prize);
        scale.ownerships.clear();
        CHECK(ComponentManager::GetMoneyBagValue() == c.prize);  // bought meanwhile
    }
}

TEST_CASE("the report at the end tells what was still for sale") {
    Stage stage;
    OpenTables({"Rewards"});
    AddServices(0);
    AddPad(40).uniqueID = "Cheap";
    AddPad(900).uniqueID = "Dear";
    AddPad(5000).Object().Hide();
    AddPad(7000).owned = true;
    std::string told;
    EventManager::OnEvent.Add(EventManager::Instance(), [&told](const GameEvent& event) {
        if (event.name != "AppClosedEvent") return;
        for (auto& [name, value] : event.details) value.AppendTo(told, ""), told += ' ';
    });
    EventManager::Instance()->OnQuitting();
    CHECK(told == "Dear Cheap null null null 20 900 40 ");
}
