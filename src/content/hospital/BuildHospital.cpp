#include "content/hospital/BuildHospital.h"

#include "content/hospital/Services.h"
#include "content/hospital/areas/GhostHunt.h"
#include "content/hospital/areas/QuietCorner.h"
#include "content/hospital/pads/PadBuilder.h"
#include "content/hospital/pads/Showcases.h"
#include "content/hospital/panels/AbilitiesArea.h"
#include "content/hospital/panels/CharacterArea.h"
#include "content/hospital/panels/Savings.h"
#include "content/hospital/people/People.h"
#include "content/interface/JourneyPanel.h"
#include "content/interface/LotteryPanel.h"
#include "content/interface/SettingsView.h"
#include "content/interface/ShopPanel.h"
#include "content/story/StoryView.h"
#include "economy/PriceManager.h"
#include "engine/DeveloperMode.h"
#include "engine/Physics.h"
#include "features/CharacterManager.h"
#include "ghosthunt/LotteryManager.h"
#include "mechanics/money/PaymentVFX.h"
#include "mechanics/progress/RunningHospital.h"
#include "people/Figure.h"

namespace {

void AddRooms(HospitalBuilder& builder) {
    for (const SlotPlan& slot : builder.plan.slots)
        if (slot.use == SlotUse::TreatmentRoom) builder.AddRoom(slot);
    for (const SlotPlan& slot : builder.plan.slots) {
        if (slot.use == SlotUse::CabinRoom) builder.AddCabinRoom(slot);
        if (slot.use == SlotUse::StoreRoom) builder.AddStore(slot);
    }
}

// They know where the player is. Players count departments from one.
void AddDepartmentZones(const HospitalPlan& plan) {
    SceneObject& zones = SceneObject::Make("Departments");
    auto add = [&zones](int stage, const FloorPlan::Area& area) {
        SceneObject& zone = SceneObject::Make(std::to_string(stage + 1), &zones, area.Center());
        zone.SetLayer(Layer::FloorStage);
        Collider::AddBox(zone, {area.Size().x, 1, area.Size().y});
    };
    add(0, FloorPlan::kHall);
    for (int stage = 0; stage < int(plan.stages.size()); stage++) add(stage, plan.AreaOf(stage));
}

void OpenRooms(HospitalBuilder& builder, PadBuilder& pads) {
    constexpr int kOpenFromTheStart = 1;
    const HospitalPlan& plan = builder.plan;
    for (const SlotPlan& slot : plan.slots) {
        std::string number = std::to_string(slot.number);
        SceneObject& inner = builder.Inner(slot.stage);
        if (slot.use == SlotUse::TreatmentRoom && slot.number > kOpenFromTheStart)
            pads.OpenWith("Room" + number, *inner.Child("Room " + number));
        if (slot.use == SlotUse::CabinRoom)
            pads.OpenWith("SpecialRoom" + number, *inner.Child("CabinRoom" + number));
    }
    for (const StorePlan& store : plan.stores) {
        if (!store.openedWith) continue;
        const SlotPlan& slot = *plan.Find(SlotUse::StoreRoom, store.number);
        pads.OpenWith(store.openedWith,
                      *builder.Inner(slot.stage).Child("StoreRoom" + std::to_string(store.number)));
    }
    for (int stage = 1; stage < int(plan.stages.size()); stage++)
        pads.OpenWith(plan.ZonePadIdOf(stage), builder.Inner(stage));
}

constexpr int kVisitors = 7;
}  // namespace

void BuildHospital(const HospitalPlan& plan) {
    const HospitalParts& parts = plan.parts;
    HudView hud = parts.addServices(plan.index);
    parts.addPool();
    HospitalBuilder builder(plan, hud);
    builder.AddShell();
    builder.AddSlots();
    builder.AddDepartments();
    parts.addReception(plan);
    AddRooms(builder);
    AddDepartmentZones(plan);

    PadBuilder pads(builder);
    pads.AddAll();
    OpenRooms(builder, pads);
    parts.addOtherStaff(plan, pads);
    pads.AddDoors();
    pads.TuneOrder();
    AddShowcases(builder, pads);
    AddQuietCorner(builder, pads);
    if (DeveloperMode::isOn && plan.index != kVeterinaryHospital)
        SceneObject::Make("PriceManager").Add<PriceManager>();
    SceneObject::Make("PaymentVFX").Add<PaymentVFX>();

    AddSettings(hud);
    AddJourney(hud);
    for (HospitalPlan::Feature add : plan.features) add(builder, pads);
    AddAbilities(builder);
    AddSavings(builder);
    parts.addFloorOffers(builder);
    AddLottery(hud, SceneObject::Make("Lottery").Add<LotteryManager>());
    parts.addPlayer(hud);
    CharacterManager& characters = AddCharacters(builder);
    AddGhostHunt(builder);
    AddShop(hud);
    if (plan.index == kMedicalHospital) AddGameStory(characters.playerFigure->Object());
    AddVisitors(kVisitors);
    AddLoadingPicture(plan.index);
}
