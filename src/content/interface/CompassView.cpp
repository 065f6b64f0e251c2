#include "content/interface/CompassView.h"

#include "content/interface/CanvasOrder.h"
#include "core/ProgressManager.h"
#include "core/behaviours/ScaleUpTween.h"
#include "engine/Store.h"
#include "guidance/CompassTutorial.h"

void AddCompassIntroduction(ProgressManager& progress) {
    Kit::Panel panel = Kit::MakePanel(MakeCanvas("Compass introduction", CanvasOrder::kCompassIntroduction),
                                      "Compass panel", "指南针");
    panel.root.Hide();
    SceneObject& stage = MakeRect("Stage", &panel.content, {500, 230});
    Kit::AddRays(stage, "Rays", 340);
    progress.compass = Kit::AddIcon(stage, "Picture", "compass", 170).Object();
    progress.compassTutorialText =
        Kit::AddText(panel.content, "Text", "点一下，带你去看下个目标！", 26, Kit::kText, {400, 60}).Object();
    Kit::ButtonParts understood = Kit::AddButton(panel.buttons, "Understood", "知道了");
    auto& call = panel.root.Add<CompassTutorial>();
    call.compassButton = understood.button.Object();
    call.Hand = Kit::AddHand(understood.button.Object(), "Hand", {80, -20});
    for (Button* button : {&understood.button, &panel.close})
        button->SetClick(progress, [&progress] { progress.CloseCompassTutorial(); });
    progress.CompassTutorial_ = panel.root;
}

void AddCompass(const HudView& hud, ProgressBase& progress) {
    Kit::SideButton compass = Kit::AddSideButton(hud.tools, "Compass", "compass", "指南针", Kit::Tone::Blue);
    compass.button.onClick.Add(progress, [&progress] { progress.ShowCurrentGoals(); });
    SceneObject& button = compass.button.Object();
    bool isKnown = Store().Has("CompassTutorial");
    button.SetActive(isKnown);
    button.Add<ScaleUpTween>().scaled = isKnown;
    progress.compassInGame = button;
}
