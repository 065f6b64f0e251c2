#include "engine/BrowserStorage.h"

#include <emscripten.h>

#include <cstdlib>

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

void BrowserStorage::Claim() { ClaimStorage(); }

std::optional<std::string> BrowserStorage::Read(const std::string& name) {
    char* text = ReadStorage(name.c_str());
    if (!text) return std::nullopt;
    std::string copy = text;
    std::free(text);
    return copy;
}

bool BrowserStorage::Write(const std::string& name, const std::string& text) {
    return WriteStorage(name.c_str(), text.c_str());
}

void BrowserStorage::Remove(const std::string& name) { WriteStorage(name.c_str(), nullptr); }
