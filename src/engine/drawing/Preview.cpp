#include "engine/drawing/Preview.h"

#include "engine/Log.h"
#include "engine/Window.h"
#include "engine/drawing/SceneRenderer.h"

bool RenderModelPicture(const Model& model, const std::string& file, int size, float yawDegrees,
                        float pitchDegrees, float distance) {
    std::string problem;
    auto window = Window::Open({.width = size, .height = size, .offScreen = true}, problem);
    if (!window) {
        Log::Error("No picture of the model: {}", problem);
        return false;
    }
    SceneRenderer renderer(DrawingQuality::Finest());
    if (!renderer.IsReady()) return false;

    Model floor;
    floor.Floor({0, -0.05f, 0}, {60, 0.1f, 60}, Color::Hex(0xF3F0FA));
    CameraView view;
    view.rotation = FromEuler({pitchDegrees, yawDegrees, 0});
    view.position = model.Extent().Center() - view.Forward() * distance;
    renderer.Begin(view, size, size);
    renderer.Add(floor, Matrix4(1));
    renderer.Add(model, Matrix4(1));
    renderer.Finish();
    return window->SavePicture(file);
}
