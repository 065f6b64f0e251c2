// A small picture of the floor, drawn without a display. The camera looks down; north (z) is at the top.
#pragma once
#include <doctest/doctest.h>

#include <memory>
#include <optional>

#include "engine/Window.h"
#include "engine/drawing/SceneRenderer.h"

class SmallPicture {
public:
    static constexpr int kSize = 64, kMiddle = kSize / 2;
    struct Pixel {
        int red, green, blue;
    };

    SmallPicture() {
        std::string problem;
        window = Window::Open({.width = kSize, .height = kSize, .offScreen = true}, problem);
        if (window)
            renderer.emplace(DrawingQuality::Quick());
        else
            MESSAGE("nothing can be drawn here: " << problem);
    }

    bool CanDraw() const { return renderer && renderer->IsReady(); }
    SceneRenderer& Begin() {
        CameraView above;
        above.position = {0, 20, 0}, above.rotation = FromEuler({90, 0, 0});
        renderer->Begin(above, kSize, kSize);
        return *renderer;
    }
    void Finish(const std::function<void()>& drawOnFloor = {}) {
        renderer->Finish(drawOnFloor);
        pixels = window->ReadPixels();
    }
    Pixel At(int x, int y) const {
        const uint8_t* pixel = &pixels[size_t(y * kSize + x) * 4];
        return {pixel[0], pixel[1], pixel[2]};
    }

private:
    std::unique_ptr<Window> window;  // none where nothing can be drawn
    std::optional<SceneRenderer> renderer;
    std::vector<uint8_t> pixels;
};
