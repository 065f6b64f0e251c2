// The counters and panels over the veterinary hospital.
#pragma once
#include "mechanics/screen/HudBase.h"

class UIManagerVet final : public HudBase, public Single<UIManagerVet> {
public:
    void CanvasesActivity(bool active) override;  // the quests go with it
    void ShopPanelActive(bool active) override;
    // The shop borrows the counters and leaves them somewhere else.
    void SendBackHeader();

    RoomChoiceBase* SpawnRoomUpgradePanel() override;
    LevelUpBase* SpawnLevelUpPanel() override;

    // ---- Prizes that fly to their counter
    void MoneyCollectUIEffect(float count) override;
    void GemCollectUIEffect(float count, bool mainCanvas);
    void MissionMoneyCollectUIEffect(float count) override;
    void MissionGemCollectUIEffect(float count) override;

    void OnCreated() override;
};
