#include "rooms/RoomMoney.h"

#include <algorithm>
#include <cmath>

#include "economy/RoomUpgradePanel.h"
#include "engine/Physics.h"
#include "engine/Random.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "features/AbilitiesManager.h"
#include "mechanics/MoneyNotes.h"
#include "mechanics/OwedMoney.h"
#include "mechanics/PlayerBase.h"
#include "mechanics/RunningHospital.h"
#include "services/Reward.h"

namespace {

constexpr int kFixedPrice = 10;  // of kinds without cards of their own
constexpr float kFloorHeight = 0.1f;
constexpr int kMostTips = 20;

using Levels = std::vector<RoomUpgradePanel::RoomLevels>;

// Where the cards of each kind stand; none: a fixed price.
constexpr Levels RoomUpgradePanel::* kCards[Room::kKindCount] = {
    &RoomUpgradePanel::roomLevels,
    &RoomUpgradePanel::surgeryLevels,
    &RoomUpgradePanel::pregnatLevels,
    &RoomUpgradePanel::breastLevels,
    &RoomUpgradePanel::hairImplantLevels,
    &RoomUpgradePanel::buttLevels,
    &RoomUpgradePanel::antiAgingLevels,
    &RoomUpgradePanel::genderTransLevels,
    &RoomUpgradePanel::tanningLevels,
    &RoomUpgradePanel::hairRemoveLevels,
    &RoomUpgradePanel::primaryCareLevels,
    &RoomUpgradePanel::pysicalTherapyLevels,
    &RoomUpgradePanel::maternityLevels,
    &RoomUpgradePanel::psychiatryLevels,
    &RoomUpgradePanel::pandemicLevels,
    &RoomUpgradePanel::thematicSurgeryLevels,
    &RoomUpgradePanel::intensiveCareLevels,
    &RoomUpgradePanel::intensiveCareLevels,  // massage
    nullptr,                                 // lips
    &RoomUpgradePanel::intensiveCareLevels,  // teeth
    &RoomUpgradePanel::intensiveCareLevels,  // skin
    &RoomUpgradePanel::intensiveCareLevels,  // botox
};

}  // namespace

void RoomMoney::OnCreated() {
    RoomComponent::OnCreated();
    account = Object().Need<OwedMoney>();
    constexpr double kOpeningRush = 6, kFirst = 10, kEvery = 0.5;
    CallEvery(kOpeningRush + kFirst, kEvery, [this] { RemoveMoneyControl(); });
}

void RoomMoney::OnStarted() {
    int left = moneyPoints.empty() ? 0 : account->Amount();
    int worth = std::max(GetTip(), (left + kMostTips - 1) / kMostTips);
    for (; left > 0; left -= worth) {
        NoteLook look{.thick = true, .tag = "Tip", .owedBy = account.Get()};
        Ref<SceneObject> note = TakeNote(std::min(left, worth), PlaceOnFloor(), look);
        if (!note) return;
        note->SetEuler({0, float(Random::Range(0, 360)), 0});
        KeepHere(*note);
    }
}

// ---- Prices

int RoomMoney::moneyPriceMultiply() const {
    const RoomUpgradePanel* panel = RoomUpgradePanel::Pattern();
    if (!panel || !room || room->roomType >= Room::kKindCount || !kCards[room->roomType]) return kFixedPrice;
    const Levels& levels = panel->*kCards[room->roomType];
    // A normal, a surgery and a pregnancy room are themselves the three cards of one upgrade.
    int card = room->roomType <= Room::PregnatRoom ? room->roomType : room->roomButtonType;
    if (room->roomLevel >= int(levels.size())) return kFixedPrice;
    const auto& cards = levels[size_t(room->roomLevel)].roomLevelValues;
    return card < int(cards.size()) ? cards[size_t(card)].roomPrice : kFixedPrice;
}

int RoomMoney::GetRoomPrice(bool offlineGame) const { return moneyPriceMultiply() * 10; }

int RoomMoney::GetTip() const {
    constexpr const char* kTips[] = {"tip_0", "tip_1", "tip_2"};  // by the room's level
    int tip = Reward::For(kTips[room ? std::clamp(room->roomLevel, 0, 2) : 0]).money;
    return tip + GetAbility(tip);
}

int RoomMoney::GetAbility(int roomTip) const {
    float percent = AbilitiesManager::GetAbilityValue(Ability::AbilityType::TipEarnings);
    return int(std::ceil((1 + percent / 100) * float(roomTip))) - roomTip;
}

// ---- Tips

void RoomMoney::ThrowMoneyInRoom(SceneObject& sourceTransform) {
    if (!room || !room->tipMoneyReady || moneyPoints.empty() || !moneyPoints[0]) return;
    room->tipMoneyReady = false;
    Ref<SceneObject> note =
        account->PutOut(GetTip(), sourceTransform.Position(), {.thick = true, .tag = "Tip"});
    if (!note) return;

    note->SetLayer(Layer::MoneyInFlight);
    float turn = float(Random::Range(0, 360));
    note->SetEuler({0, turn, 0});
    RotateTo(*note, FromEuler({float(Random::Range(120, 90)), turn, 0}), 0.5);
    JumpTo(*note, PlaceOnFloor(), 1, 1, 0.5).Then([this, note, turn] {
        if (!note || LayOnAnother(*note)) return;
        RotateTo(*note, FromEuler({0, turn, 0}), 0.25);
        KeepHere(*note);
    });
}

Vector3 RoomMoney::PlaceOnFloor() const {
    Vector3 place =
        moneyPoints[0]->Position() + Vector3(Random::Range(-1.0f, 1.0f), 0, Random::Range(0.75f, -0.75f));
    place.y = kFloorHeight;
    return place;
}

void RoomMoney::ThrowMoneyInRoomEmergency(SceneObject& sourceTransform, SceneObject& dropTransform,
                                          int value) {
    Ref<SceneObject> note = account->PutOut(value, sourceTransform.Position(), {.tag = "specialTask"});
    if (!note) return;
    note->SetLayer(Layer::MoneyInFlight);
    RotateTo(*note, FromEuler({0, float(Random::Range(0, 360)), 0}), 0.4);
    Vector3 place =
        dropTransform.Position() + Vector3(Random::Range(-1.5f, 1.5f), 0, Random::Range(-1.25f, 1.25f));
    place.y = kFloorHeight;
    JumpTo(*note, place, 2, 1, Random::Range(0.95f, 1.0f)).With(Ease::OutBack).Then([this, note] {
        ThrowToPlayer(note);
    });
}

// The player moves on meanwhile, so the note corrects its way at every step.
void RoomMoney::ThrowToPlayer(Ref<SceneObject> note) {
    if (!note) return;
    constexpr float kHeight = 2;
    TweenValue(*note, 0.0f, 1, Random::Range(0.95f, 1.0f),
               [note = note.Get(), from = note->Position()](float share) {
                   Vector3 way = glm::mix(from, Hospital().Player().Object().Position(), share);
                   note->SetPosition(way + Vector3(0, kHeight * 4 * share * (1 - share), 0));
               })
        .With(Ease::OutBack)
        .Then([this, note] {
            if (!note) return;
            note->SetParent(&Object());
            KeepHere(*note);
        });
}

void RoomMoney::KeepHere(SceneObject& note) {
    note.SetLayer(Layer::Money);
    moneyList.push_back(note);
}

// Where nobody picks up the tips they don't pile up for ever: the next ones make those worth more that lie
// there.
bool RoomMoney::LayOnAnother(SceneObject& note) {
    if (moneyList.size() < size_t(kMostTips)) return false;
    auto lies = [](const Ref<SceneObject>& tip) {
        return tip && tip->IsShown() && tip->Layer() == Layer::Money && tip->Tag() == "Tip";
    };
    auto tip = std::find_if(moneyList.begin(), moneyList.end(), lies);
    if (tip == moneyList.end()) return false;
    (*tip)->SetName(std::to_string(NoteValue(**tip) + NoteValue(note)));
    ReturnNote(note);
    return true;
}

SceneObject* RoomMoney::selectMoney() const {
    for (Ref<SceneObject> money : moneyList)
        if (money && money->IsShown()) return money.Get();
    return nullptr;
}

void RoomMoney::RemoveMoney(SceneObject& money) { std::erase(moneyList, Ref<SceneObject>(money)); }

void RoomMoney::RemoveMoneyControl() {
    // The one behind a forgotten tip moves up unseen; the next look is for it.
    for (size_t i = 0; i < moneyList.size(); i++)
        if (!moneyList[i] || moneyList[i]->Layer() == Layer::MoneyInFlight)
            moneyList.erase(moneyList.begin() + long(i));
}

void RoomMoney::Describe(Report& report) const { report("tips", moneyList.size())("price", GetRoomPrice()); }
