#include "vet/economy/UIManagerVet.h"

#include "vet/economy/LevelUpPanelVet.h"
#include "vet/economy/RoomUpgradePanelVet.h"
#include "vet/economy/TweenManagerVet.h"

void UIManagerVet::OnCreated() {
    BecomeInstance();
    HudBase::OnCreated();
}

// ---- Panels

void UIManagerVet::CanvasesActivity(bool active) {
    HudBase::CanvasesActivity(active);
    if (dailyQuestCanvas) dailyQuestCanvas->SetActive(active);
}

void UIManagerVet::ShopPanelActive(bool active) {
    HudBase::ShopPanelActive(active);
    if (!active) SendBackHeader();
}

void UIManagerVet::SendBackHeader() {
    constexpr int kPlace = 4;  // among the parts of the HUD
    if (!header || !mainCanvas || header->Parent() == mainCanvas.Get()) return;
    header->SetParent(mainCanvas.Get());
    header->SetSiblingIndex(kPlace);
}

RoomChoiceBase* UIManagerVet::SpawnRoomUpgradePanel() { return &RoomUpgradePanelVet::Make(); }

LevelUpBase* UIManagerVet::SpawnLevelUpPanel() { return &LevelUpPanelVet::Make(); }

// ---- Prizes that fly

void UIManagerVet::MoneyCollectUIEffect(float count) {
    if (auto* flights = TweenManagerVet::Instance())
        flights->UIMoneyEffect(moneyDestinationTransform.Get(), count, mainCanvasTransform.Get(), 1, 0.1f);
}

void UIManagerVet::GemCollectUIEffect(float count, bool mainCanvas) {
    if (mainCanvas)
        FlyGems(count);
    else
        FlyGems(count, dailyQuestPanelTransform.Get(), gemDestinationTransform.Get());
}

void UIManagerVet::MissionMoneyCollectUIEffect(float count) {
    if (auto* flights = TweenManagerVet::Instance())
        flights->MissionUIMoneyEffect(MissionRewardSpawnTransform.Get(), moneyDestinationTransform.Get(),
                                      count, missionCanvasTransform.Get(), 1, 0.1f);
}

void UIManagerVet::MissionGemCollectUIEffect(float count) {
    if (auto* flights = TweenManagerVet::Instance())
        flights->MissionUIGemEffect(MissionRewardSpawnTransform.Get(), gemDestinationTransform.Get(), count,
                                    missionCanvasTransform.Get(), 1, 0.1f);
}
