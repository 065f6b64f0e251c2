#include "engine/interface/TextLayout.h"

#include <algorithm>
#include <charconv>

#include "engine/interface/Font.h"

namespace {
struct Look {
    float size;
    Color color;
    bool isColored;
};

// Tags open and close around each other; a handful deep is more than any text needs.
struct LookStack {
    Look looks[8];
    char tags[8] = {};
    int depth = 0;

    Look& Now() { return looks[depth]; }
    void Open(char tag, Look look) {
        if (depth < 7) looks[++depth] = look, tags[depth] = tag;
    }
    void Close(char tag) {
        if (depth > 0 && tags[depth] == tag) depth--;
    }
};

bool ReadColor(std::string_view name, Color& color) {
    constexpr std::pair<std::string_view, uint32_t> kNames[] = {
        {"white", 0xFFFFFF}, {"black", 0x26324F}, {"red", 0xF25555},    {"green", 0x27A765},
        {"blue", 0x3D97F3},  {"grey", 0x7E8DB2},  {"yellow", 0xFFB52E}, {"orange", 0xFF8A3C},
    };
    for (auto [known, hex] : kNames) {
        if (name != known) continue;
        color = Color::Hex(hex);
        return true;
    }
    if (name.size() < 7 || name[0] != '#') return false;
    uint32_t hex = 0;
    auto [end, error] = std::from_chars(name.data() + 1, name.data() + 7, hex, 16);
    if (error != std::errc() || end != name.data() + 7) return false;
    color = Color::Hex(hex);
    return true;
}

// Takes a tag off the front of the text. What is no tag of ours stays and is shown.
bool TakeTag(std::string_view& text, LookStack& looks, float baseSize) {
    size_t end = text.find('>');
    if (end == std::string_view::npos || end > 24) return false;
    std::string_view tag = text.substr(1, end - 1);
    Look look = looks.Now();
    if (tag == "/color" || tag == "/size" || tag == "/b") {
        looks.Close(tag[1]);
    } else if (tag == "b") {
        looks.Open('b', look);  // the font is bold already
    } else if (tag.starts_with("color=")) {
        if (!ReadColor(tag.substr(6), look.color)) return false;
        look.isColored = true;
        looks.Open('c', look);
    } else if (tag.starts_with("size=")) {
        std::string_view number = tag.substr(5);
        int value = 0;
        std::from_chars(number.data(), number.data() + number.size(), value);
        if (value <= 0) return false;
        look.size = number.back() == '%' ? baseSize * float(value) / 100 : float(value);
        looks.Open('s', look);
    } else {
        return false;
    }
    text.remove_prefix(end + 1);
    return true;
}

bool IsWide(char32_t letter) { return letter >= 0x2E80; }

// Chinese breaks between any two letters, but no line starts with closing punctuation.
bool MayStartLine(char32_t letter) {
    constexpr std::u32string_view kClosing = U",。!?、;:)》」』”’%）；：，！？";
    return kClosing.find(letter) == std::u32string_view::npos;
}
}  // namespace

void TextLayout::Arrange(std::string_view text, const TextStyle& style) {
    Font& font = Font::Shared();
    letters.clear();
    size = {0, 0}, lines = 0, lineStart = 0;
    LookStack looks;
    looks.looks[0] = {style.size, style.color, false};
    float x = 0;
    size_t breakAt = 0;  // the letter that may start the next line

    while (!text.empty()) {
        if (text[0] == '<' && TakeTag(text, looks, style.size)) continue;
        char32_t letter = NextLetter(text);
        if (letter == '\n') {
            EndLine(letters.size(), style);
            x = 0, breakAt = lineStart;
            continue;
        }
        char32_t before = letters.size() > lineStart ? letters.back().code : 0;
        if (before && MayStartLine(letter) && (before == ' ' || IsWide(letter) || IsWide(before)))
            breakAt = letters.size();
        const Look& look = looks.Now();
        float advance = font.Advance(letter) * look.size;
        if (style.width > 0 && x + advance > style.width && letter != ' ' && letters.size() > lineStart) {
            size_t next = breakAt > lineStart ? breakAt : letters.size();  // a word too long is cut
            float shift = next < letters.size() ? letters[next].at.x : x;
            EndLine(next, style);
            for (size_t i = next; i < letters.size(); i++) letters[i].at.x -= shift;
            x -= shift, breakAt = lineStart;
        }
        letters.push_back({letter, {x, 0}, look.size, look.color, look.isColored});
        x += advance;
    }
    EndLine(letters.size(), style);

    size.y = float(lines) * style.size * style.lineHeight;
    // A capital letter's middle lies 0.36 of its size above the baseline.
    float up = (float(lines) - 1) / 2 * style.size * style.lineHeight - 0.36f * style.size;
    for (auto& letter : letters) letter.at.y -= up;
}

void TextLayout::EndLine(size_t end, const TextStyle& style) {
    size_t inked = end;
    while (inked > lineStart && letters[inked - 1].code == ' ') inked--;
    float width = 0;
    if (inked > lineStart) {
        const Letter& last = letters[inked - 1];
        width = last.at.x + Font::Shared().Advance(last.code) * last.size;
    }
    for (size_t i = lineStart; i < end; i++)
        letters[i].at += Vector2(-style.align * width, float(lines) * style.size * style.lineHeight);
    size.x = std::max(size.x, width);
    lines++;
    lineStart = end;
}

float TextWidth(std::string_view text, float size) {
    static TextLayout layout;
    layout.Arrange(text, {.size = size});
    return layout.Size().x;
}

float FittingSize(std::string_view text, const TextStyle& style, float width) {
    float natural = TextWidth(text, style.size);
    return natural <= width || natural <= 0 ? style.size : style.size * width / natural;
}
