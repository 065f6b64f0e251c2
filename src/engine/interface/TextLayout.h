// Puts letters on lines. Understands <color=#RRGGBB>, <color=green>, <size=150%>, <size=40> and <b>.
#pragma once
#include <string_view>
#include <vector>

#include "engine/Math.h"

struct TextStyle {
    float size = 28;
    Color color{};
    float outline = 0;
    Color outlineColor = Color::Hex(0x33415F);
    float align = 0.5f;       // 0 left, 0.5 centre, 1 right
    float width = 0;          // lines break here; 0: only where the text says so
    float lineHeight = 1.3f;  // of the size
    int visibleLetters = -1;  // -1: all
};

class TextLayout {
public:
    struct Letter {
        char32_t code;
        Vector2 at;  // start of its baseline, y down; (0, 0) is the text's middle, or its end when aligned
        float size;
        Color color;
        bool isColored;  // by markup
    };

    TextLayout() = default;
    TextLayout(std::string_view text, const TextStyle& style) { Arrange(text, style); }

    void Arrange(std::string_view text, const TextStyle& style);

    const std::vector<Letter>& Letters() const { return letters; }
    Vector2 Size() const { return size; }
    int Lines() const { return lines; }

private:
    void EndLine(size_t end, const TextStyle& style);

    std::vector<Letter> letters;
    Vector2 size{0};
    int lines = 0;
    size_t lineStart = 0;
};

float TextWidth(std::string_view text, float size);
// The greatest size up to style.size at which the text fits into the width (on one line).
float FittingSize(std::string_view text, const TextStyle& style, float width);
