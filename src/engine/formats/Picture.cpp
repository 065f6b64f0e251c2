#include "engine/formats/Picture.h"

#include <stb/stb_image.h>

std::optional<Picture> Picture::Read(std::string_view bytes) {
    constexpr int kChannels = 4;
    auto* data = reinterpret_cast<const stbi_uc*>(bytes.data());
    int size = int(bytes.size()), channels = 0;
    Picture picture;
    if (!stbi_info_from_memory(data, size, &picture.width, &picture.height, &channels)) return {};
    if (picture.width > kLargestSide || picture.height > kLargestSide) return {};
    stbi_uc* pixels =
        stbi_load_from_memory(data, size, &picture.width, &picture.height, &channels, kChannels);
    if (!pixels) return {};
    picture.pixels.assign(pixels, pixels + size_t(picture.width) * size_t(picture.height) * kChannels);
    stbi_image_free(pixels);
    return picture;
}
