#include "Stage.h"
#include "app/Console.h"
#include "app/ConsoleView.h"
#include "engine/DeveloperMode.h"
#include "engine/Input.h"
#include "engine/interface/Interface.h"
#include "engine/interface/Kit.h"

TEST_CASE_FIXTURE(Stage, "the console answers to developers only") {
    World::Get().takeInput = [] { Input::BeginFrame(); };
    Put("Console").Add<Console>();
    Put("View").Add<ConsoleView>();
    for (bool isDeveloper : {false, true}) {
        CAPTURE(isDeveloper);
        DeveloperMode::isOn = isDeveloper;
        Input::PressKey(Key::F1);
        Frame();
        Input::ReleaseKey(Key::F1);
        auto* field = World::Get().FindFirst<InputField>();
        CHECK((field != nullptr) == isDeveloper);
        if (field) field->onSubmit("set money 5");
        if (field) field->onSubmit("get money");
    }
    CHECK(Store().GetInt("money") == 5);
    CHECK(Log::Lines().back().text == "5");
    World::Get().takeInput = nullptr;
}

TEST_CASE_FIXTURE(Stage, "the open console takes the letters, and shows the end of a long answer") {
    World::Get().takeInput = [] { Input::BeginFrame(), Interface::TakeInput(); };
    DeveloperMode::isOn = true;
    Put("Console").Add<Console>();
    Put("View").Add<ConsoleView>();
    auto press = [](Key key) {
        Input::PressKey(key);
        Frame();
        Input::ReleaseKey(key);
    };
    for (bool isOpen : {true, false, true}) {
        CAPTURE(isOpen);
        press(Key::F1);
        press(Key('h'));
        CHECK(Input::IsKeyDown(Key('h')) == !isOpen);  // a cheat
    }

    Kit::AddButton(MakeCanvas("Canvas", 1), "Buy", "1", Kit::Tone::Green, {}, {200, 80}, {0, -300});
    World::Get().FindFirst<InputField>()->onSubmit("tap Buy");
    Wait(0.2);
    press(Key('h'));
    CHECK_FALSE(Input::IsKeyDown(Key('h')));

    for (int i = 0; i < 40; i++) Log::Info("{:0>200}", i);
    Frame();
    const Label& log = *World::Get().Find("Log")->Get<Label>();
    const UiRect& field = World::Get().FindFirst<InputField>()->Rect();
    Interface::Arrange(log.Object());
    TextStyle style = log.style;
    style.width = log.Rect().Size().x;
    float end = log.Rect().ScreenCenter().y + log.Rect().ScreenSize().y / 2;
    CHECK(TextLayout(log.text, style).Size().y <= log.Rect().Size().y + 1);
    CHECK(end < field.ScreenCenter().y - field.ScreenSize().y / 2);
    World::Get().takeInput = nullptr;
}
