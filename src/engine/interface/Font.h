// The game's letters: how wide they are, and their pictures as distance fields, which stay sharp at any size.
// Measuring needs no window; a picture is made when a letter is first drawn.
#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/Math.h"

// Takes the first letter off the text. Broken bytes read as U+FFFD, one at a time.
char32_t NextLetter(std::string_view& text);
void AppendLetter(std::string& text, char32_t letter);

class Font {
public:
    static constexpr int kAtlasSide = 2048;
    static constexpr int kBaseSize = 48;  // pixels an em in the atlas
    static constexpr int kSpread = 8;     // pixels from the outline to where the field ends

    // All in ems; the offset runs from the baseline's start, y down.
    struct Glyph {
        float advance = 0;
        Vector2 offset{0}, size{0};
        Vector4 place{0};  // in the atlas, 0 to 1
        int outline = 0;   // the letter's number in the font file
        bool isDrawn = false;
    };
    struct Rectangle {
        int x, y, width, height;
    };

    static Font& Shared();

    Font();
    ~Font();

    float Advance(char32_t letter) { return Measured(letter).advance; }
    const Glyph& Drawn(char32_t letter);
    bool Has(char32_t letter);

    // Letters that will be needed soon; a few of them are drawn with every frame.
    void Expect(std::string_view letters);
    void DrawExpected(int most);

    const std::vector<uint8_t>& Atlas() const { return atlas; }
    // The changes since the last call; the caller copies it to the graphics chip.
    std::vector<Rectangle>& News() { return news; }
    // Between frames: a full atlas starts over, and the letters in use come back by themselves.
    void MakeRoom();

private:
    struct File;

    Glyph& Measured(char32_t letter);
    void Draw(Glyph& glyph);
    bool Place(int width, int height, int& x, int& y);

    std::unique_ptr<File> file;
    std::unordered_map<char32_t, Glyph> glyphs;
    Glyph ascii[128];
    bool asciiMeasured[128] = {};
    std::vector<uint8_t> atlas;
    std::vector<Rectangle> news;
    std::u32string expected;
    size_t nextExpected = 0;
    int nextX = 1, nextY = 1, rowHeight = 0;
    bool isFull = false;
};
