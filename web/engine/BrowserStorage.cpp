#include "engine/BrowserStorage.h"

#include <emscripten.h>

#include <cstdlib>
#include <map>

// clang-format off
EM_JS(void, ClaimStorage, (), { Module.storage.claim(); });
EM_JS(char*, ReadStorage, (const char* name), {
    const text = Module.storage.read(UTF8ToString(name));
    return text === null ? 0 : allocateUTF8(text);
});
EM_JS(bool, WriteStorage, (const char* name, const char* text), {
    return Module.storage.write(UTF8ToString(name), text ? UTF8ToString(text) : null);
});
// clang-format on

// A game that keeps nothing has its files in memory.
static bool isClaimed = false;
static std::map<std::string, std::string> inMemory;

void BrowserStorage::Claim() {
    isClaimed = true;
    ClaimStorage();
}

std::optional<std::string> BrowserStorage::Read(const std::string& name) {
    if (!isClaimed) return inMemory.contains(name) ? std::optional(inMemory[name]) : std::nullopt;
    char* text = ReadStorage(name.c_str());
    if (!text) return std::nullopt;
    std::string copy = text;
    std::free(text);
    return copy;
}

bool BrowserStorage::Write(const std::string& name, const std::string& text) {
    if (isClaimed) return WriteStorage(name.c_str(), text.c_str());
    inMemory[name] = text;
    return true;
}

void BrowserStorage::Remove(const std::string& name) {
    isClaimed ? void(WriteStorage(name.c_str(), nullptr)) : void(inMemory.erase(name));
}
