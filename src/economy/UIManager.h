// The counters and panels over the medical and the beauty hospital.
#pragma once
#include "engine/Tween.h"
#include "engine/interface/Image.h"
#include "engine/interface/Label.h"
#include "mechanics/HudBase.h"

class LevelUpPanel;

// The counters hold no numbers of their own: the wallet asks them to show what it has.
class UIManager : public HudBase, public Single<UIManager> {
public:
    Ref<SceneObject> mainCanvas, circleOut, shopPanel;
    Ref<Label> currencyTM, gemTM, tokenTM, hearthTM, ticketTM, eventAmmoTM;
    Ref<Label> levelTM, starProgressionTM;
    Ref<Image> starProgressionFill;
    Ref<SceneObject> StarImage;

    void UpdateCurrencyDisplay() override;
    void UpdateGemDisplay() override;
    void UpdateTokenDisplay() override;
    void UpdateHearthDisplay() override;
    void UpdateTicketDisplay() override;
    void UpdateEventAmmoDisplay() override;
    void AddStar(float count) override;
    Routine UpdateStarProgression();

    void CanvasesActivity(bool active) override;
    void ShopPanelActive(bool active) override;
    LevelUpPanel& SpawnLevelUpPanel();
    LevelUpPanel& SpawnEndLevelUpPanel();

    void OnCreated() override;
    void OnStarted() override;

private:
    Tween currencyPunchTween, starPunchTween, punchStarProgressionTMTween;
};
