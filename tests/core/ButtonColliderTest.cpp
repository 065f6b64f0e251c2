#include "Stage.h"
#include "core/behaviours/ButtonCollider.h"

TEST_CASE_FIXTURE(Stage, "a button on the floor bounces when it is tapped, also without an offer") {
    SceneObject& button = Put("Button");
    button.Add<ButtonCollider>().singlerew = true;
    button.Get<ButtonCollider>()->OnTap();
    Wait(0.1);
    CHECK(button.LocalScale().x == doctest::Approx(1.25).epsilon(0.05));
    Wait(0.3);
    CHECK(button.LocalScale().x == 1);
}
