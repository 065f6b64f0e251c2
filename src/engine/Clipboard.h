// Text that the player takes to another program, or brings along.
#pragma once
#include <string>

struct Clipboard {
    static void SetText(const std::string& text);
    static std::string Text();
};
