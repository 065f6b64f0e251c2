#include "engine/Device.h"

#include <emscripten.h>

#include <cstdlib>

// Some browsers keep the memory for themselves: theirs are the better phones.
int Device::Megabytes() {
    return EM_ASM_INT({ return (typeof navigator == "object" && navigator.deviceMemory || 8) * 1024; });
}

// The plain name says the same everywhere, to hide the player.
EM_JS(char*, NameOfDriver, (), {
    const hidden = GLctx.getExtension("WEBGL_debug_renderer_info");
    return allocateUTF8(String(GLctx.getParameter(hidden ? hidden.UNMASKED_RENDERER_WEBGL : GLctx.RENDERER)));
});

std::string Device::DrawnBy() {
    char* name = NameOfDriver();
    std::string copy = name;
    std::free(name);
    return copy;
}
