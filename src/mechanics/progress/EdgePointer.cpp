#include "mechanics/progress/EdgePointer.h"

#include <algorithm>
#include <cmath>

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/drawing/CameraBrain.h"

namespace {
struct Frame {
    float left, top, right, bottom;  // 0 to 1 across the screen
    bool Holds(Vector2 point) const {
        return point.x > left && point.x < right && point.y > top && point.y < bottom;
    }
};
constexpr Frame kInSight{0.02f, 0.08f, 0.98f, 0.96f};
constexpr Frame kClear{0.14f, 0.24f, 0.8f, 0.7f};  // of buttons and the joystick
constexpr float kFarthestSeen = 20;                // metres from the middle of the screen
}  // namespace

void EdgePointer::OnHidden() {
    WaitsAtEdge(false);
    isLeading = false;
    aside = Vector3(0), turn = Quaternion(1, 0, 0, 0);
    Object().SetLocalPosition(aside);
    Object().SetLocalRotation(turn);
}

bool EdgePointer::WaitsAtEdge(bool isOutOfSight) {
    if (isOutOfSight && !atEdge) atEdge = this;
    if (!isOutOfSight && atEdge == this) atEdge = nullptr;
    Object().SetLocalScale(isOutOfSight && atEdge != this ? 0.0f : 1.0f);
    return atEdge == this;
}

void EdgePointer::OnFrame() {
    const CameraBrain* camera = CameraBrain::Instance();
    if (!isLeading || !camera) return;
    Vector3 place = Object().Parent()->Position(), middle = camera->Pose().FloorPoint();
    middle.y = place.y;
    Vector3 way = place - middle, wanted(0);
    Quaternion wantedTurn(1, 0, 0, 0);
    float distance = glm::length(way);
    if (WaitsAtEdge(distance > kFarthestSeen || !kInSight.Holds(camera->ToView(place)))) {
        float near = 0, far = std::min(1.0f, kFarthestSeen / distance);
        for (int step = 0; step < 8; step++) {
            float share = (near + far) / 2;
            (kClear.Holds(camera->ToView(middle + way * share)) ? near : far) = share;
        }
        wanted = way * (near - 1);
        wantedTurn = glm::angleAxis(std::atan2(way.x, -way.z), camera->Pose().Forward());
    }
    constexpr double kGlide = 8;  // share of the way, a second
    float glide = float(std::min(1.0, Clock::Get().FrameSeconds() * kGlide));
    aside += (wanted - aside) * glide;
    turn = glm::slerp(turn, wantedTurn, glide);
    Object().SetLocalPosition(aside);
    Object().SetLocalRotation(turn);
}
