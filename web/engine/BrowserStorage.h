// The browser's store for the game, by name. Only the newest page may write: an older one, forgotten in
// another tab, would put its own state in place of what was played since.
#pragma once
#include <optional>
#include <string>

struct BrowserStorage {
    static void Claim();  // before the first look: from now on the older pages stop
    static std::optional<std::string> Read(const std::string& name);
    static bool Write(const std::string& name, const std::string& text);  // false: the browser takes nothing
    static void Remove(const std::string& name);
};
