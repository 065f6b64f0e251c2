#include "mechanics/rooms/RoomUpgradeBase.h"

#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/progress/QuestsBase.h"
#include "mechanics/rooms/RoomBase.h"
#include "porting/AD.h"
#include "services/SoundManager.h"

PointFace RoomUpgradeBase::Face() const { return {"star", "等级 " + std::to_string(upgradeLevel + 1)}; }

void RoomUpgradeBase::OnCreated() {
    std::string number = std::to_string(roomToUpgrade->roomIndex);
    prefKey = "Upgrade" + number + std::to_string(upgradeLevel);
    eventSource = "Room" + number;
}

void RoomUpgradeBase::FinishFree(int gems) {
    gemsPaid = gems;
    Finish(false);
}

void RoomUpgradeBase::UpgradeRoom(bool fromMoney, int buyGem) {
    Announce();
    Hospital().Player().PlayerBusy(false);
    Hospital().Progress().LastOpenPay(*this, prefKey, buyGem);
    owned = true;
    roomToUpgrade->UpgradeRoom(upgradeLevel, prefKey);
    OpenUp();
    Object().Hide();
    OnUpgradeMade();
    SoundManager::Play(SoundEffects::RoomLevelUp);
    LeaveCompass();
    QuestsBase::AddProgressToDailyQuest(QuestsBase::QuestType::UpgradeRoom, 1);
    CountUpgrade();
    OnRoomUpgrade(*this);
    if (fromMoney) Kx::AD::OpenPlaque("level_win");
}
