#include "rooms/RoomMoney.h"

#include "economy/RoomUpgradePanel.h"
#include "engine/Physics.h"
#include "engine/Random.h"
#include "engine/Tween.h"
#include "mechanics/money/MoneyNotes.h"
#include "mechanics/money/OwedMoney.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "rooms/Room.h"

namespace {

constexpr int kFixedPrice = 10;  // of kinds without cards of their own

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
    &RoomUpgradePanel::intensiveCareLevels,  // Botox
};

}  // namespace

int RoomMoney::moneyPriceMultiply() const {
    const RoomUpgradePanel* panel = RoomUpgradePanel::Pattern();
    const Room* mine = static_cast<const Room*>(room.Get());
    if (!panel || !mine || mine->roomType >= Room::kKindCount || !kCards[mine->roomType]) return kFixedPrice;
    const Levels& levels = panel->*kCards[mine->roomType];
    // A normal, a surgery and a pregnancy room are themselves the three cards of one upgrade.
    int card = mine->HasChoices() ? mine->roomButtonType : mine->roomType;
    if (mine->roomLevel >= int(levels.size())) return kFixedPrice;
    const auto& cards = levels[size_t(mine->roomLevel)].roomLevelValues;
    return card < int(cards.size()) ? cards[size_t(card)].roomPrice : kFixedPrice;
}

const RoomMoneyBase::TipSettings& RoomMoney::Tips() const {
    static constexpr TipSettings tips{.oncePerCleaning = true, .isThick = true, .spread = {1, 0, 0.75f}};
    return tips;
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
