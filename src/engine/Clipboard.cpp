#include "engine/Clipboard.h"

#include <SDL2/SDL.h>

// Without a window there is nobody to share it with.
static std::string kept;

void Clipboard::SetText(const std::string& text) {
    kept = text;
    if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_SetClipboardText(text.c_str());
}

std::string Clipboard::Text() {
    if (!SDL_WasInit(SDL_INIT_VIDEO) || !SDL_HasClipboardText()) return kept;
    char* text = SDL_GetClipboardText();
    std::string result = text ? text : "";
    SDL_free(text);
    return result;
}
