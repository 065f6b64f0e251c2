#include "engine/drawing/WorldPicture.h"

#include "engine/drawing/CameraBrain.h"
#include "engine/drawing/Drawable.h"

void DrawWorld(SceneRenderer& renderer, int width, int height) {
    CameraView view;
    if (CameraBrain* brain = CameraBrain::Instance()) {
        brain->SetScreenSize({width, height});
        view = brain->Picture();
    }
    renderer.Begin(view, width, height);
    for (Drawable* thing : Drawable::AllShown()) thing->Draw(renderer);
    renderer.Finish();
}
