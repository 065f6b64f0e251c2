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
#include "mechanics/screen/ScreenHold.h"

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
    if (!isInvitation) return true;
    return IsMet(ScreenNeed::NoWave) && Now() < std::max<double>(since, invitedAt) + kInvitation;
}

bool EdgePointer::IsNearButton(Vector2 view, float units) {
    constexpr double kLook = 0.5;  // seconds
    if (std::abs(Now() - buttonsSeenAt) > kLook) {
        Interface::FindButtons(buttons);
        buttonsSeenAt = Now();
    }
    return std::ranges::any_of(buttons, [point = view * Screen::Size(), units](const Interface::Area& one) {
        return DistanceFrom(one, point) < units;
    });
}

bool EdgePointer::IsInSight(Vector3 arrow) {
    constexpr float kCovered = 30;           // units
    constexpr Vector3 kMiddle{0, 0.65f, 0};  // of the arrow: its shaft may be covered
    constexpr float kLower = 0.2f;           // the purse hangs lower on a screen that lies
    auto isClear = [](Vector3 part) {
        Vector2 view = CameraBrain::Instance()->ToView(part);
        bool isBelowPurse = Screen::IsPortrait() || view.y > kLower;
        return kInSight.Holds(view) && isBelowPurse && !IsNearButton(view, kCovered);
    };
    return isClear(arrow) && isClear(arrow + kMiddle);
}

// From its place to where it is seen: there, or right over the floor. Half-way a bubble may hang. None if it
// is out of sight.
std::optional<float> EdgePointer::WayDown(Vector3 middle) const {
    constexpr float kOverFloor = 0.4f;
    if (glm::distance(Place(), middle) > kFarthestSeen) return {};
    for (float down : {0.0f, std::max(0.0f, Place().y - kOverFloor)})
        if (IsInSight(Place() - kUp * down)) return down;
    return {};
}

bool EdgePointer::IsNearSign(Vector2 view, float units) {
    return std::ranges::any_of(signs, [point = view * Screen::Size(), units](const Interface::Area& one) {
        return DistanceFrom(one, point) < units;
    });
}

// As far out as it stays clear of buttons: nearer it would seem to point at them. Names and prices on the
// floor would cover it, and so would shelves and walls if it flew low.
Vector3 EdgePointer::PlaceAtEdge(Vector3 middle) const {
    constexpr float kOwnLength = 80, kHalf = 36;          // units
    constexpr float kShortOf = 1.5f, kOverFurniture = 2;  // metres, before its place and over the floor
    constexpr int kSteps = 32;
    const CameraBrain& camera = *CameraBrain::Instance();
    Vector3 way = Place() - middle;
    float distance = std::max(glm::length(way), 0.01f);
    // From the arrow's tip to its middle, across the screen.
    Vector2 toShaft = Vector2(-way.x, way.z) / distance * kHalf / Screen::Size();
    way *= std::clamp(distance - kShortOf, 0.0f, kFarthestSeen) / distance / float(kSteps);
    middle.y = kOverFurniture;
    Interface::FindSignsOnFloor(signs);
    Vector3 place = middle;
    for (int step = 1; step <= kSteps; step++) {
        Vector3 next = middle + way * float(step);
        Vector2 view = camera.ToView(next);
        if (!kClear.Holds(view) || IsNearButton(view, kOwnLength)) break;
        if (!IsNearSign(view + toShaft, kHalf)) place = next;
    }
    return place;
}

void EdgePointer::OnFrame() {
    const CameraBrain* camera = CameraBrain::Instance();
    if (!camera) return;
    chosen = Choose();
    Vector3 middle = MiddleOfPicture();
    middle.y = Place().y;
    std::optional<float> down = chosen == this ? WayDown(middle) : std::nullopt;
    bool isDrawn = down || (chosen == this && MayLead());
    bool isNew = Object().LocalScale().x == 0;  // it appears where it belongs
    Object().SetLocalScale(isDrawn ? 1.0f : 0.0f);
    if (!isDrawn) return Rest();

    Vector3 wanted = -kUp * down.value_or(0);
    Quaternion wantedTurn(1, 0, 0, 0);
    if (!down) {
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
