// Commands by text, the same in scripts and in the game's own console.
#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/Component.h"

// Runs lines one after the other, each to its end: `wait 5` takes five seconds of the game. Lives through
// scene loads.
class Console final : public Component, public Single<Console> {
public:
    void OnCreated() override { BecomeInstance(); }

    // One line. `#` starts a comment.
    void Submit(std::string line);
    // All lines, then the end of the game; its exit code tells whether everything held.
    void RunScript(std::string text, std::string name);
    bool IsIdle() const { return !isRunning; }

    std::function<void(const std::string&)> print;  // where answers go; standard output at first
    bool hasFailed = false;                         // some command; the exit code tells

private:
    Routine RunLines(std::vector<std::string> lines, std::string name, bool endsGame);
    Routine RunLine(std::string line);
    void Print(const std::string& text) const;
    void Fail(const std::string& why);

    using Words = std::vector<std::string>;
    struct Command {
        const char* name;
        const char *usage, *effect;
        size_t fewest, most;  // words after the name
        Routine (Console::*run)(Words words);
    };
    static const std::vector<Command>& Commands();

    Routine Help(Words words);
    Routine WaitSeconds(Words words);
    Routine WaitUntil(Words words);
    Routine Expect(Words words);
    Routine Walk(Words words);
    Routine Tap(Words words);
    Routine PressBack(Words words);
    Routine State(Words words);
    Routine ShowDiary(Words words);
    Routine ShowObject(Words words);
    Routine ShowPanel(Words words);
    Routine GetStored(Words words);
    Routine SetStored(Words words);
    Routine Screenshot(Words words);
    Routine SetSeed(Words words);
    Routine SetSpeed(Words words);
    Routine ShowZones(Words words);
    Routine Trace(Words words);
    Routine QuitGame(Words words);
    Routine KillGame(Words words);

    std::string where;  // file and line, for messages
    bool isRunning = false;
};
