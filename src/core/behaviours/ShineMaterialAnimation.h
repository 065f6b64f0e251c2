// A light runs over a thing again and again, so that players look at it.
#pragma once
#include <cmath>
#include <string>

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Tween.h"
#include "engine/drawing/ModelView.h"
#include "services/BetterWaitForSeconds.h"

class ShineMaterialAnimation final : public Component {
public:
    Ref<ModelView> renderer;
    std::string material = "shine";  // of the renderer's model
    bool infinity = false;           // runs evenly, without a pause between two lights

    void OnShown() override {
        if (!renderer) {
            Log::Error("No Renderer component found on this game object.");
            return;
        }
        plain = renderer->ColorOf(material);
        if (!infinity) Run(Sweep());
    }
    void OnHidden() override {
        KillTweens(*this);
        if (renderer) renderer->SetColor(material, plain);
    }
    void OnFrame() override {
        if (!renderer) return;
        offset += float(Clock::Get().FrameSeconds());
        float distance = std::abs(offset - std::floor(offset) - 0.5f);  // of the light from the middle
        renderer->SetColor(material, Mix(plain, Color{}, std::max(0.0f, 0.8f - 4 * distance)));
    }

private:
    Routine Sweep() {
        while (true) {
            TweenField(*this, offset, offset + 1.06f, 2);
            co_await BetterWaitForSeconds::Wait(2.5f);
        }
    }

    Color plain;
    float offset = 0;
};
