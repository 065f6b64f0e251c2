#include "people/SwayingLoad.h"

void SwayingLoad::OnAfterFrame() {
    int before = std::exchange(count, Object().ChildCount());
    if (count == 0 || !bearer) return;
    constexpr double kFlight = 0.25;  // seconds until a new thing lands
    constexpr float kWeight = 0.8f;
    if (count > before)
        CallLater(kFlight, [this] {
            if (bearer) bearer->motion.Dip(kWeight);
        });
    bool isCarried = bearer->IsActive() && bearer->motion.shownPose == Pose::Carry;
    FigureMotion::Sway sway = isCarried ? bearer->motion.OfLoad() : FigureMotion::Sway{};
    Vector3 aside = glm::inverse(bearer->Object().Rotation()) * bearer->Aside();
    Object().SetLocalPosition(aside + Vector3(0, sway.up, 0));
    Object().SetLocalEuler(glm::degrees(Vector3(sway.forwards, 0, -sway.aside)));
}
