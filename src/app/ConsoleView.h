// The console as a panel over the game, for developers: what the game logs, and a line for commands. F1 opens
// and closes it, and so do twenty quick taps on the title of the settings.
#pragma once
#include <string>

#include "engine/SceneObject.h"
#include "engine/interface/InputField.h"
#include "engine/interface/Label.h"
#include "engine/interface/ScrollView.h"

class ConsoleView final : public Component {
public:
    void OnCreated() override;
    void OnFrame() override;

private:
    void Build();
    void Toggle();
    void Submit(const std::string& line);
    void ShowLog();

    Ref<SceneObject> panel;
    Ref<ScrollView> list;
    Ref<Label> lines;
    Ref<InputField> input;
};
