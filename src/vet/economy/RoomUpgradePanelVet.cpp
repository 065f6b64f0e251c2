#include "vet/economy/RoomUpgradePanelVet.h"

#include <algorithm>

#include "extensions/PiggyBank/PiggyBankController.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/progress/SeasonTrack.h"
#include "mechanics/rooms/RoomBase.h"
#include "services/EventManager.h"
#include "vet/floor/rooms/RoomVet.h"
#include "vet/guidance/DoctorTutorialVet.h"

void RoomUpgradePanelVet::SetButtons(RoomBase& room) {
    Open(room);
    int level = std::clamp(room.roomLevel, 1, 2);
    for (int kind = 0; kind < kCards; kind++) {
        Levels levels = ReadCards(kVeterinaryHospital, kind);
        if (size_t(level) >= levels.size()) continue;
        buttons[size_t(kind)]->Set(levels[size_t(level)].roomLevelValues[size_t(kind)]);
        ShowPhoto(kind, level);
    }
    bool mayBeNormal = level == 1 || room.roomType == 0;
    if (!mayBeNormal) TakeAwayFirstCard();
    Suggest(level == 1 ? room.roomIndex % kCards : room.roomType);  // a hospital with rooms of every kind
}

void RoomUpgradePanelVet::AfterChoice(int index, PaidWith how) {
    auto* season = SeasonTrack::Instance();
    if (season && season->activeHealingJourneyBool)
        PiggyBankController::Add(index == kPremium ? "RoomUpgradeRv" : "RoomUpgrade");
    if (how == PaidWith::Video && currentRoom)
        EventManager::ShowRewardedEvent("RewardedRoom", 1,
                                        "zone_" + std::to_string(currentRoom->stageID + 1));
    auto* doctor = currentRoom ? currentRoom->Object().GetInParents<DoctorTutorialVet>() : nullptr;
    if (doctor && index != RoomVet::NormalRoom) doctor->StartDoctorTutorial();
}
