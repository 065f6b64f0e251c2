// A picture as it comes in a file: PNG, JPEG and the like.
#pragma once
#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

struct Picture {
    // None when the bytes are no picture, or one of more than `kLargestSide` pixels: a few bytes could fill
    // the memory of a phone.
    static std::optional<Picture> Read(std::string_view bytes);
    static constexpr int kLargestSide = 4096;

    int width = 0, height = 0;
    std::vector<uint8_t> pixels;  // red, green, blue and alpha, row by row from the top
};
