#include "mechanics/progress/EdgePointer.h"

#include <algorithm>
#include <cmath>
#include <tuple>

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/drawing/CameraBrain.h"
#include "engine/interface/Screen.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/screen/CameraDirector.h"

namespace {
struct Frame {
    float left, top, right, bottom;  // 0 to 1 across the screen
    bool Holds(Vector2 point) const {
        return point.x > left && point.x < right && point.y > top && point.y < bottom;
    }
};
constexpr Frame kInSight{0.05f, 0.16f, 0.95f, 0.96f};  // not behind what stands on top
constexpr Frame kClear{0.1f, 0.24f, 0.9f, 0.7f};       // of what shows how the game goes, and of the joystick
constexpr float kFarthestSeen = 20;                    // metres from the middle of the screen
constexpr double kInvitation = 20;                     // seconds

double Now() { return Clock::Get().GameSeconds(); }

Vector3 MiddleOfPicture() {
    const CameraBrain* camera = CameraBrain::Instance();
    return camera ? camera->Pose().FloorPoint() : Vector3(0);
}

float DistanceFrom(const Interface::Area& area, Vector2 point) {
    return glm::length(glm::max(glm::abs(point - area.center) - area.size / 2.0f, 0.0f));
}
}  // namespace

void EdgePointer::OnShown() {
    since = Now();
    isInvitation = invitesOnly;
    out.push_back(this);
    Object().SetLocalScale(0);
}

void EdgePointer::OnHidden() {
    std::erase(out, this);
    if (chosen == this) chosen = nullptr;
    Rest();
}

Vector3 EdgePointer::Place() const { return Object().Parent()->Position(); }

void EdgePointer::Rest() {
    aside = Vector3(0), turn = Quaternion(1, 0, 0, 0);
    Object().SetLocalPosition(aside);
    Object().SetLocalRotation(turn);
}

void EdgePointer::InviteAnew() { invitedAt = Now(); }

// On a trip the camera shows what is new, whatever the player was about to do.
const EdgePointer* EdgePointer::Choose() {
    constexpr float kNearer = 1.5f;  // metres that make it change its mind
    Vector3 middle = Flat(MiddleOfPicture());
    bool isTravelling = Hospital().IsOpen() && CameraDirector::IsCameraBusy();
    auto rank = [&](const EdgePointer* one) {
        float distance = glm::distance(Flat(one->Place()), middle) - (one == chosen ? kNearer : 0);
        return isTravelling ? std::tuple(false, 0.0, distance)
                            : std::tuple(one->isInvitation, -one->since, distance);
    };
    return *std::ranges::min_element(out, {}, rank);
}

bool EdgePointer::MayLead() const {
    if (Hospital().IsOpen() && CameraDirector::IsCameraBusy()) return false;
    return !isInvitation || Now() < std::max(since, invitedAt) + kInvitation;
}

bool EdgePointer::IsNearButton(Vector2 view, float units) {
    constexpr double kLook = 0.5;  // seconds
    if (std::abs(Now() - buttonsSeenAt) > kLook) {
        buttons = Interface::Buttons();
        buttonsSeenAt = Now();
    }
    return std::ranges::any_of(buttons, [point = view * Screen::Size(), units](const Interface::Area& one) {
        return DistanceFrom(one, point) < units;
    });
}

bool EdgePointer::IsInSight(Vector3 middle) const {
    constexpr float kCovered = 30;  // units
    Vector2 view = CameraBrain::Instance()->ToView(Place());
    return glm::distance(Place(), middle) < kFarthestSeen && kInSight.Holds(view) &&
           !IsNearButton(view, kCovered);
}

// As far out as it stays clear of buttons: nearer it would seem to point at them.
Vector3 EdgePointer::PlaceAtEdge(Vector3 middle) const {
    constexpr float kOwnLength = 80;  // units
    constexpr int kSteps = 32;
    const CameraBrain& camera = *CameraBrain::Instance();
    Vector3 way = Place() - middle;
    way *= std::min(1.0f, kFarthestSeen / glm::length(way)) / kSteps;
    Vector3 place = middle;
    for (int step = 0; step < kSteps; step++) {
        Vector2 view = camera.ToView(place + way);
        if (!kClear.Holds(view) || IsNearButton(view, kOwnLength)) break;
        place += way;
    }
    return place;
}

void EdgePointer::OnFrame() {
    const CameraBrain* camera = CameraBrain::Instance();
    if (!camera) return;
    chosen = Choose();
    Vector3 middle = MiddleOfPicture();
    middle.y = Place().y;
    bool isInSight = chosen == this && IsInSight(middle);
    bool isDrawn = isInSight || (chosen == this && MayLead());
    bool isNew = Object().LocalScale().x == 0;  // it appears where it belongs
    Object().SetLocalScale(isDrawn ? 1.0f : 0.0f);
    if (!isDrawn) return Rest();

    Vector3 wanted(0);
    Quaternion wantedTurn(1, 0, 0, 0);
    if (!isInSight) {
        Vector3 way = Place() - middle;
        wanted = PlaceAtEdge(middle) - Place();
        wantedTurn = glm::angleAxis(std::atan2(way.x, -way.z), camera->Pose().Forward());
    }
    constexpr double kGlide = 8;  // share of the way, a second
    float glide = isNew ? 1 : float(std::min(1.0, Clock::Get().FrameSeconds() * kGlide));
    aside += (wanted - aside) * glide;
    turn = glm::slerp(turn, wantedTurn, glide);
    Object().SetPosition(Place() + aside);
    Object().SetRotation(turn);
}
