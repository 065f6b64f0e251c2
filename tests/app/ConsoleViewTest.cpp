#include "Stage.h"
#include "app/Console.h"
#include "app/ConsoleView.h"
#include "engine/DeveloperMode.h"
#include "engine/Input.h"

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
