#include <fmt/format.h>

#include <set>

#include "app/Thumb.h"
#include "content/PhoneSide.h"
#include "content/Scenes.h"
#include "content/interface/PanelCatalogue.h"
#include "engine/Stage.h"
#include "engine/interface/Button.h"
#include "engine/interface/Canvas.h"
#include "engine/interface/Interface.h"
#include "engine/interface/PanelMark.h"
#include "engine/interface/Screen.h"
#include "engine/interface/ScrollView.h"
#include "guidance/Lessons.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/screen/CameraDirector.h"
#include "sdk/desktop/DesktopPhone.h"
#include "services/database/DatabaseController.h"

namespace {
using Quillon::Extensions::Database::DatabaseController;

struct PhoneShape2 {
    const char* story;
    Vector2 pixels;
    Vector4 notch;  // left, top, right, bottom
};
const PhoneShape2 kShapes[] = {
    {"upright", {720, 1280}, {0, 0, 0, 0}},
    {"lying", {1280, 720}, {0, 0, 0, 0}},
    {"tablet", {768, 1024}, {0, 0, 0, 0}},
    {"lying tablet", {1024, 768}, {0, 0, 0, 0}},
    {"long", {390, 844}, {0, 47, 0, 34}},
    {"long lying", {844, 390}, {47, 0, 47, 21}},
    {"small", {360, 640}, {0, 0, 0, 0}},
};

std::vector<std::string> Problems() {
    std::vector<std::string> problems;
    const PanelMark* panel = PanelMark::Uppermost();
    const Canvas* top = panel ? Canvas::Of(panel->Object()) : nullptr;
    for (Button* button : World::Get().FindAll<Button>()) {
        if (!button->IsActive() || !button->isClickable) continue;
        SceneObject& object = button->Object();
        const Canvas* canvas = Canvas::Of(object);
        if (!canvas || canvas->isInWorld) continue;
        if (panel && !object.IsBelow(panel->Object()) && (canvas->order <= top->order)) continue;
        if (auto* list = object.GetInParents<ScrollView>()) list->Reveal(button->Rect());
        std::string hindrance = Thumb::Hindrance(object);
        if (!hindrance.empty()) {
            problems.push_back("HINDERED " + hindrance);
            continue;
        }
        Vector2 middle = button->Rect().ScreenCenter();
        const float kFinger = Screen::pixels.x == 768 || Screen::pixels.x == 1024 ? 20 : 30;
        for (Vector2 way : {Vector2(kFinger, 0), Vector2(-kFinger, 0), Vector2(0, kFinger), Vector2(0, -kFinger)}) {
            SceneObject* at = Interface::TappedAt(middle + way);
            if (!at || !at->IsBelow(object))
                problems.push_back(fmt::format("SMALL {} {}x{}: at {} {} is {}", object.Path(),
                                               button->Rect().ScreenSize().x, button->Rect().ScreenSize().y, way.x,
                                               way.y, at ? at->Path() : "nothing"));
        }
    }
    return problems;
}
}  // namespace

TEST_CASE("a finger reaches every button") {
    std::vector<std::string_view> names = PanelNames();
    names.insert(names.begin(), "");
    const char* tables[] = {"MedicalPrices", "BeautyPrices", "VetPrices"};
    for (bool late : {false, true})
        for (int hospital = 0; hospital < 3; hospital++)
            for (std::string_view name : names) {
                Stage stage;
                DatabaseController::Open();
                RegisterScenes();
                KnowLessons();
                for (const char* key : {"activeLotteryBool", "lotteryTrigger", "LotteryTutorialEnd"})
                    Store().SetInt(key, 1);
                if (late) {
                    Store().SetInt(fmt::format("{}level", hospital), 20);
                    for (const std::string& row : DatabaseController::EntriesOf(tables[hospital]))
                        Store().SetInt(fmt::format("{}Own{}", hospital, row), 1);
                }
                Screen::pixels = {720, 1280};
                AddPhoneSide();
                World::Get().OpenNow(*World::Get().FindRecipe(std::vector{
                    "ThematicHospitalScene", "BeautyHospitalScene", "VeterinaryScene"}[size_t(hospital)]));
                Stage::Wait(3);
                for (int i = 0; i < 100 && !(Hospital().Camera().IsFree() && !PanelMark::Uppermost()); i++) Stage::Wait(1);
                if (name.empty()) {
                    fmt::print("{} {} free {} level {} waiting {}\n", late, hospital, Hospital().Camera().IsFree(), 0, Hospital().Camera().Waiting());
                    for (Button* button : World::Get().FindAll<Button>()) if (button->IsActive()) fmt::print("   {}\n", button->Object().Path());
                }
                if (!name.empty() && !OpenPanel(name)) {
                    fmt::print("{} {} {}: no such panel\n", late, hospital, name);
                    continue;
                }
                if (!name.empty()) Stage::Wait(7);
                std::set<std::string> seen;
                for (auto& shape : kShapes) {
                    Screen::pixels = shape.pixels, Screen::unsafe = shape.notch;
                    Stage::Frame(), Interface::WidgetAt({0, 0});
                    Stage::Wait(0.5);
                    for (auto& problem : Problems())
                        if (true) fmt::print("{} {} {:16} {:12} {}\n", late, hospital, name, shape.story, problem);
                }
                const PanelMark* panel = PanelMark::Uppermost();
                fmt::print("{} {} {:16} panel {}\n", late, hospital, name, panel ? panel->Object().Path() : "none");
            }
    Screen::pixels = {720, 1280}, Screen::unsafe = Vector4(0);
}
