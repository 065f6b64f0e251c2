#include "engine/Stage.h"
#include "engine/drawing/CameraBrain.h"
#include "mechanics/progress/EdgePointer.h"

TEST_CASE("a lesson's arrow stays on the screen, and one is enough") {
    Stage stage;
    SceneObject& player = Stage::Put("Player");
    SceneObject& behind = Stage::Put("Follow camera");
    behind.SetEuler({54.764f, 0, 0});
    behind.Add<VirtualCamera>().follow = player;
    auto& camera = Stage::Put("Main camera").Add<CameraBrain>();
    auto addArrow = [](Vector3 place) -> SceneObject& {
        SceneObject& arrow = Stage::Put("Arrow");
        arrow.SetPosition(place);
        SceneObject& pointer = SceneObject::Make("Pointer", &arrow);
        pointer.Add<EdgePointer>().Lead();
        return pointer;
    };
    SceneObject &near = addArrow({1, 2, 1}), &far = addArrow({0, 2, 60}), &farther = addArrow({0, 2, 70});
    auto isDrawn = [&camera](const SceneObject& pointer) {
        Vector2 place = camera.ToView(pointer.Position());
        return pointer.LocalScale().x > 0 && place.x > 0 && place.x < 1 && place.y > 0 && place.y < 1;
    };

    Stage::Wait(2);
    CHECK(glm::distance(near.Position(), Vector3(1, 2, 1)) < 0.01f);
    CHECK(isDrawn(far));
    CHECK_FALSE(isDrawn(farther));

    far.Parent()->Hide();  // done, so the next one takes over
    Stage::Wait(2);
    CHECK(isDrawn(farther));

    player.SetPosition({0, 0, 68});
    Stage::Wait(2);
    CHECK(glm::distance(farther.Position(), Vector3(0, 2, 70)) < 0.01f);
}
