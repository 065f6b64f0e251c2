// Frames a second as numbers and a graph, and how much there is in the scene. Two fingers that sweep sideways
// bring it and take it away.
#pragma once
#include <optional>

#include "engine/interface/Widget.h"
#include "extensions/DebugTools/StatisticsToolFPSCounter.h"
#include "extensions/DebugTools/WindowActivator.h"

class Label;

namespace Quillon::Extensions::DebugTools {

class StatisticsToolOverlay final : public Widget {
public:
    Ref<Label> numbers, details;

    void CopyValues() const;

    void OnShown() override;
    void OnFrame() override;
    void Draw(Painter& painter, Vector2 size) override;

private:
    Routine CountScene();

    std::optional<StatisticsToolFPSCounter> counter;  // anew each time it is shown

    static const StatisticsToolConfig& Config();
    friend class StatisticsToolCanvasActivator;
};

// Watches for the two fingers.
class StatisticsToolCanvasActivator final : public Component {
public:
    Ref<WindowActivator> panel;

    void OnFrame() override;

private:
    float startX = 0;
    double startSeconds = 0;
    bool isSweeping = false;
};

WindowActivator& AddStatisticsOverlay(SceneObject& canvas);

}  // namespace Quillon::Extensions::DebugTools
