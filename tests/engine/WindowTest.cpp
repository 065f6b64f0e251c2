#include <SDL2/SDL.h>
#include <doctest/doctest.h>

#include "engine/Window.h"

TEST_CASE("a window that is bigger than the screen gets smaller, in the same shape") {
    std::string problem;
    for (int factor : {1, 10}) {
        auto window = Window::Open(
            {.width = 90 * factor, .height = 160 * factor, .fitsScreen = true, .offScreen = true}, problem);
        if (!window) {
            MESSAGE("nothing can be drawn here: " << problem);
            return;
        }
        SDL_Rect screen;
        REQUIRE(SDL_GetDisplayUsableBounds(0, &screen) == 0);
        CHECK(window->Height() < screen.h);
        CHECK(window->Height() >= 160);
        CHECK(double(window->Width()) / window->Height() == doctest::Approx(9.0 / 16).epsilon(0.01));
    }
}
