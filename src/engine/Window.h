// The window that the game is drawn in, with its drawing context. It can stay off-screen, for pictures and
// tests.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

struct SDL_Window;

struct WindowOptions {
    std::string title = "三家医院";
    int width = 1280;
    int height = 720;
    bool fitsScreen = false;  // on a smaller screen it gets smaller, in the same shape
    bool fullscreen = false;
    bool offScreen = false;
};

class Window {
public:
    // None when the machine can't show or draw anything; `problem` tells the player why.
    static std::unique_ptr<Window> Open(const WindowOptions& options, std::string& problem);
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    // In pixels, as it is now: the player may pull the window into any shape.
    int Width() const;
    int Height() const;
    // The processor draws: fine edges and big shadows cost too much then.
    bool IsDrawnInSoftware() const { return software; }
    SDL_Window* Handle() const { return window; }

    // Waits until the player has read it.
    void ShowMessage(const std::string& text) const;

    // Shows what was drawn. Pictures are read before.
    void Swap();

    // Red, green, blue and opacity of each pixel, the top row first.
    std::vector<uint8_t> ReadPixels() const;
    bool SavePicture(const std::string& file) const;  // false: the file can't be written

private:
    Window() = default;
    bool Create(const WindowOptions& options, std::string& problem);

    SDL_Window* window = nullptr;
    void* context = nullptr;
    bool software = false;
};
