#include "economy/UIManager.h"

#include "economy/LevelUpPanel.h"
#include "economy/MoneyGemUICanvas.h"
#include "economy/RoomUpgradePanel.h"
#include "economy/TweenManager.h"
#include "emergency/EmergencyArea.h"
#include "engine/Log.h"
#include "engine/Store.h"
#include "engine/Text.h"
#include "engine/World.h"
#include "engine/drawing/Particles.h"
#include "engine/interface/Image.h"
#include "engine/interface/Label.h"
#include "guidance/TutorialManager.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/screen/NumberTexts.h"
#include "mechanics/screen/PolishTweener.h"
#include "mechanics/screen/ScreenHold.h"
#include "porting/MyTipManager.h"
#include "staff/TipHelperManager.h"

void UIManager::OnCreated() {
    HudBase::OnCreated();
    BecomeInstance();
}

void UIManager::OnStarted() {
    HudBase::OnStarted();
    Run(EndOfGame());
}

// A profile that has finished the game is greeted once. Then the player goes on as before.
Routine UIManager::EndOfGame() {
    if (!gemPanel || !Store().Has("endGame") || Store().Has("endGameStart")) co_return;
    Store().SetInt("endGameStart", 1);
    ScreenHold hold({.player = true, .hud = true});
    if (circleOut) circleOut->Show();
    if (starImage && !startImage.empty())
        starImage->icon = startImage[size_t(Store().GetCount("endGame", int(startImage.size()) - 1))];
    co_await Seconds(0.5);
    if (auto* tutorial = TutorialManager::Instance()) tutorial->KnowWalking();
    gemPanel->Show();
    co_await Until([this] { return !gemPanel->IsShown(); });
    if (circleOut) circleOut->Hide();
}

// ---- Numbers and stars

std::string UIManager::ValueText2(int value, std::string_view type) {
    if (value < 1000 || value >= 1000000) return ValueText(value, type);
    return std::string(type) + NumberText(float(value) / 1000, "F1") + "K";
}

void UIManager::ShowBalance(Currency currency) {
    if (currency == Currency::Money && currencyTM)
        currencyPunchTween =
            PolishTweener::PunchScale(currencyPunchTween, currencyTM->Object(), 0.4f, 0.3f, 1, 1);
    HudBase::ShowBalance(currency);
}

void UIManager::LevelUpStarParticle() {
    if (StarImage) starPunchTween = PolishTweener::PunchScale(starPunchTween, *StarImage, 0.7f, 0.4f, 1, 1);
    if (StarParticle) StarParticle->Play();
}

// ---- Prizes that fly

void UIManager::MoneyCollectUIEffect(float count) {
    if (auto* icons = MoneyGemUICanvas::Instance()) icons->UIMoneyEffectPop(mainCanvasTransform.Get(), count);
}
void UIManager::DailyLoginMoneyCollectUIEffect(SceneObject& moneySpawn, float count) {
    if (auto* icons = MoneyGemUICanvas::Instance()) icons->UIMoneyEffect(&moneySpawn, count);
}
void UIManager::DailyLoginGemCollectUIEffect(SceneObject& spawnGem, float count) {
    if (auto* icons = MoneyGemUICanvas::Instance()) icons->UIGemEffect(&spawnGem, count);
}
void UIManager::MissionMoneyCollectUIEffect(float count) {
    if (auto* icons = MoneyGemUICanvas::Instance())
        icons->UIMoneyEffect(MissionRewardSpawnTransform.Get(), count);
}
void UIManager::MissionGemCollectUIEffect(float count) {
    if (auto* icons = MoneyGemUICanvas::Instance())
        icons->UIGemEffect(MissionRewardSpawnTransform.Get(), count);
}

void UIManager::GemCollectUIEffect(float count, int canvasNumber, SceneObject* gemDestination) {
    constexpr int kMainCanvas = 0, kDepartments = 1, kQuests = -1;
    auto* flights = TweenManager::Instance();
    auto* icons = MoneyGemUICanvas::Instance();
    if (canvasNumber == kMainCanvas)
        FlyGems(count);
    else if (canvasNumber == kDepartments && flights)
        flights->UIGemEffect(gemDestinationTransformDeparmentCanvas.Get(), count,
                             deparmentCanvasTransform.Get(), 1.2f, 0.1f, true);
    else if (canvasNumber == kQuests && icons)
        icons->UIGemEffectForDailyQuest(count, dailyQuestPanelTransform.Get(), 1.2f, 0.05f, true,
                                        gemDestination);
}

// ---- Panels

RoomChoiceBase* UIManager::SpawnRoomUpgradePanel() { return &RoomUpgradePanel::Make(); }

LevelUpBase* UIManager::SpawnLevelUpPanel() {
    const ProgressBase& progress = Hospital().Progress();
    if (progress.currentLevel >= progress.maxLevel) return &SpawnEndLevelUpPanel();
    LevelUpStarParticle();
    return &LevelUpPanel::Make(false);
}

LevelUpPanel& UIManager::SpawnEndLevelUpPanel() {
    LevelUpStarParticle();
    return LevelUpPanel::Make(true);
}

void UIManager::CanvasesActivity(bool active) {
    HudBase::CanvasesActivity(active);
    auto* ward = EmergencyArea::Instance();
    if (active && Hospital().Index() == kMedicalHospital && ward && ward->IsTimeRunning())
        ward->UIAnimatorActive(true);
}

void UIManager::ShopPanelActive(bool active) {
    HudBase::ShopPanelActive(active);
    if (active) MoveScroll(true);
}

void UIManager::MoveScroll(bool gem) {
    if (gem) Kx::MyTipManager::ShowTip("钻石不足");
    OnShopPart(gem ? ShopPart::Gems : ShopPart::Money);
}

bool UIManager::PanelsContol() const { return !IsMet(ScreenNeed::SeasonClosed); }

// ---- For developers

void UIManager::OpenStorePanel() { Log::WarningTrace("Store Panel açıldı"); }

void UIManager::ChangeABValue() {
    abActive = !abActive;
    Store().SetInt("abActive", abActive);
    if (debugImage) debugImage->paint = abActive ? Color(0, 1, 0) : Color(1, 0, 0);
}

// ---- What the tip collector would fetch

void UIManager::TipCollectorInfoOpen(Vector3 position, bool Tutorial) {
    auto* collectors = TipHelperManager::Instance();
    if (!TipCollectorInfo || !collectors) return;
    std::string prize = std::to_string(collectors->PromisedMoney());
    for (const Ref<Label>& label : {TipCollectorPrize, TipCollectorPrizeTutorial})
        if (label) label->SetText(prize);
    CancelCall(tipInfoCloses);
    TipCollectorInfo->SetPosition(Above(position));
    TipCollectorInfo->Show();
    if (TutorialPanel) TutorialPanel->SetActive(Tutorial);
    if (!NormalPanel) return;
    NormalPanel->SetActive(!Tutorial);
    if (!Tutorial) PopIn(*NormalPanel, 0.4);
}

Routine UIManager::LateTipCollectorInfoOpen(Vector3 position, float time) {
    co_await Seconds(time);
    TipCollectorInfoOpen(position, false);
}

void UIManager::TipCollectorInfoClose(bool popUp) {
    if (!TipCollectorInfo) return;
    CancelCall(tipInfoCloses);
    if (!popUp) return TipCollectorInfo->Hide();
    for (const Ref<SceneObject>& panel : {NormalPanel, TutorialPanel})
        if (panel) PopOut(*panel, 0.4);
    tipInfoCloses = CallLater(0.4, [this] {
        if (TipCollectorInfo) TipCollectorInfo->Hide();
    });
}
