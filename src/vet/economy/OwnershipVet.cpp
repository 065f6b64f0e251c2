#include "vet/economy/OwnershipVet.h"

#include "mechanics/money/MoneyBagManagerBase.h"
#include "mechanics/player/BoosterManagerBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "services/SoundManager.h"
#include "vet/floor/patients/SideMissionManagerVet.h"

namespace {
using enum PadKind::Worth;
constexpr PadKind kKinds[] = {
    {"Room", "bed", 2, Room},
    {"Helper", "nurse", 4, Staff},
    {"Receptionist", "bell", 4, Receptionist},
    {"XRAY", "scan", 3, Cabin},
    {"StarField", "lock", 1, Zone, true},
    {"Ambulance", "heart", 3, Station},
    {"Loader", "person", 4, Staff},
    {"Vallet", "person", 4, Staff},
    {"Doctor", "syringe", 4, Staff},
    {"FoodArea", "fish", 3, Station, true, kVeterinaryHospital},
    {"WashingArea", "drop", 3, Station, true, kVeterinaryHospital},
    {"WashingAreaHelper", "person", 4, Staff},
    {"GameArea", "ball", 3, Station, true, kVeterinaryHospital},
    {"GameAreaToy", "ball", 5, Station},
    {"GameAreaHelper", "person", 4, Staff},
    {"Waiter", "person", 4, Staff},
};
}  // namespace

std::span<const PadKind> OwnershipVet::Kinds() { return kKinds; }
const PadKind& OwnershipVet::Kind() const { return kKinds[size_t(_Type)]; }

const PaySettings& OwnershipVet::Settings() const {
    static constexpr PaySettings settings{
        .growsWithPrice = true, .haptic = PayHaptic::Steps, .offerNeedsKey = false, .category = "Unlocks"};
    return settings;
}

void OwnershipVet::Announce() {
    if (_Type == Type::Room) SoundManager::Play(SoundEffects::RoomBuying);
}

void OwnershipVet::OpenWhatFollows() {
    PadKind::Worth worth = Kind().worth;
    if (worth == Room || worth == Cabin) RoomOpenAnimation();
    if (worth == Zone) OpenZoneFeatures();
    if (worth != Room) return;
    if (index == 3) MoneyBagManagerBase::Begin();
}

void OwnershipVet::OpenZoneFeatures() {
    auto* wishes = SideMissionManagerVet::Instance();
    if (index == 2 && wishes) wishes->Unlock();
    auto* rides = BoosterManagerBase::Instance();
    if (index != 2 && rides) rides->boosterInactive(false);
    ProgressBase& progress = Hospital().Progress();
    progress.MoveRidesOn();
    progress.MoveBagsOn();
}
