#include "Fingertips.h"

#include <fmt/format.h>

#include <algorithm>

#include "app/Thumb.h"
#include "engine/World.h"
#include "engine/interface/Button.h"
#include "engine/interface/Canvas.h"
#include "engine/interface/Interface.h"
#include "engine/interface/PanelMark.h"
#include "engine/interface/Screen.h"
#include "engine/interface/ScrollView.h"

// Small print that tells developers more.
static constexpr const char* kHidden = "Version";

std::vector<Button*> ButtonsInFront() {
    const PanelMark* panel = PanelMark::Uppermost();
    int order = panel ? Canvas::Of(panel->Object())->order : 0;
    std::vector<Button*> buttons;
    for (Button* button : World::Get().FindAll<Button>()) {
        const Canvas* canvas = Canvas::Of(button->Object());
        if (!button->isClickable || !canvas || button->Object().Name() == kHidden) continue;
        bool isBehind = panel && (canvas->isInWorld || canvas->order <= order);
        if (!isBehind || button->Object().IsBelow(panel->Object())) buttons.push_back(button);
    }
    return buttons;
}

std::string FingerProblem(Button& button) {
    SceneObject& object = button.Object();
    if (auto* list = object.GetInParents<ScrollView>()) list->Reveal(button.Rect());
    Interface::WidgetAt({0, 0});  // arranges all
    std::string hindrance = Thumb::Hindrance(object);
    if (!hindrance.empty()) return hindrance;

    const SceneObject* body = object.Child("Body");  // thumbs reach further
    const UiRect& face = *(body ? body : &object)->Get<UiRect>();
    Vector2 size = Screen::Size(), half = face.ScreenSize() / 2.0f;
    Vector2 low = face.ScreenCenter() - half, high = face.ScreenCenter() + half;
    Vector4 lost = Screen::UnsafeUnits();
    bool isWholeScreen = face.ScreenSize().x >= size.x && face.ScreenSize().y >= size.y;
    if (!isWholeScreen &&
        (low.x < lost.x || low.y < lost.y || high.x > size.x - lost.z || high.y > size.y - lost.w))
        return object.Path() + " is cut off";

    // Half a fingertip. Tablets are twice as wide as phones.
    float reach = std::max(size.x, size.y) < 1.5f * std::min(size.x, size.y) ? 18 : 26;
    Vector2 middle = button.Rect().ScreenCenter();
    for (Vector2 way : {Vector2(reach, 0), Vector2(-reach, 0), Vector2(0, reach), Vector2(0, -reach)}) {
        const SceneObject* tapped = Interface::TappedAt(middle + way);
        if (!tapped || !tapped->IsBelow(object))
            return fmt::format("{} is too small for a finger: {} lies {} {} from its middle", object.Path(),
                               tapped ? tapped->Path() : "nothing", way.x, way.y);
    }
    return "";
}
