#include "engine/Device.h"

#include <GLES3/gl3.h>
#include <SDL2/SDL_cpuinfo.h>

int Device::Megabytes() { return SDL_GetSystemRAM(); }

std::string Device::DrawnBy() {
    auto name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    return name ? name : "an unnamed driver";
}
