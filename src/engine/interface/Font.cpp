#include "engine/interface/Font.h"

#include <algorithm>
#include <cmath>

#include "engine/Files.h"
#include "engine/Log.h"

#define STB_TRUETYPE_IMPLEMENTATION
#define STBTT_STATIC
#pragma clang diagnostic push
#pragma clang diagnostic ignored "-Wunused-function"
#include <stb/stb_truetype.h>
#pragma clang diagnostic pop

namespace {
constexpr const char* kFontFile = "fonts/noto-bold-gb.otf";
constexpr const char* kUsualLetters = "fonts/usual-letters.txt";  // the most frequent first
constexpr float kFar = 1e20f;

// Squared distances along one row or column: the lower envelope of the parabolas that stand on its points.
void SpreadDistances(float* field, int count, int stride) {
    constexpr int kMost = 512;
    static thread_local float given[kMost], border[kMost + 1];
    static thread_local int owner[kMost];
    count = std::min(count, kMost);
    int last = 0;
    owner[0] = 0, border[0] = -kFar, border[1] = kFar;
    for (int i = 0; i < count; i++) given[i] = field[i * stride];
    for (int i = 1; i < count; i++) {
        float meet;
        do {
            int other = owner[last];
            meet = (given[i] - given[other] + float(i * i - other * other)) / float(2 * (i - other));
        } while (meet <= border[last] && --last >= 0);
        last++;
        owner[last] = i, border[last] = meet, border[last + 1] = kFar;
    }
    last = 0;
    for (int i = 0; i < count; i++) {
        while (border[last + 1] < float(i)) last++;
        float way = float(i - owner[last]);
        field[i * stride] = given[owner[last]] + way * way;
    }
}

void SpreadDistances(std::vector<float>& field, int width, int height) {
    for (int x = 0; x < width; x++) SpreadDistances(&field[x], height, width);
    for (int y = 0; y < height; y++) SpreadDistances(&field[y * width], width, 1);
}

// How far inside the letter's outline each pixel lies, below 0 outside, with a margin of kSpread all around.
void MeasureOutline(const std::vector<uint8_t>& ink, int inkWidth, int inkHeight,
                    std::vector<float>& inside) {
    static std::vector<float> toInk, toPaper;
    int width = inkWidth + 2 * Font::kSpread, height = inkHeight + 2 * Font::kSpread;
    toInk.assign(size_t(width * height), kFar);
    toPaper.assign(size_t(width * height), 0);
    for (int row = 0; row < inkHeight; row++)
        for (int column = 0; column < inkWidth; column++) {
            uint8_t cover = ink[size_t(row * inkWidth + column)];
            size_t i = size_t((row + Font::kSpread) * width + column + Font::kSpread);
            float beyond = 0.5f - float(cover) / 255;  // how far the edge lies from the pixel's middle
            toInk[i] = cover == 0 ? kFar : beyond > 0 ? beyond * beyond : 0;
            toPaper[i] = cover == 255 ? kFar : beyond < 0 ? beyond * beyond : 0;
        }
    SpreadDistances(toInk, width, height);
    SpreadDistances(toPaper, width, height);
    inside.resize(toInk.size());
    for (size_t i = 0; i < inside.size(); i++) inside[i] = std::sqrt(toPaper[i]) - std::sqrt(toInk[i]);
}

// The reader follows the file's own numbers wherever they lead, so a damaged one mustn't get there. A sound
// font's words add up to a fixed number: its maker put in what was missing.
bool IsWhole(std::string_view font) {
    constexpr size_t kWord = 4, kLeast = 1000;  // bytes
    constexpr uint32_t kSum = 0xB1B0AFBA;
    if (font.size() < kLeast || font.size() % kWord) return false;
    uint32_t sum = 0;
    for (size_t i = 0; i < font.size(); i += kWord)
        for (size_t byte = 0; byte < kWord; byte++)
            sum += uint32_t(uint8_t(font[i + byte])) << (8 * (kWord - 1 - byte));
    return sum == kSum;
}
}  // namespace

char32_t NextLetter(std::string_view& text) {
    auto byte = [&](size_t i) { return i < text.size() ? uint8_t(text[i]) : 0u; };
    uint32_t first = byte(0);
    size_t more = first < 0x80 ? 0 : first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : first >= 0xC0 ? 1 : 4;
    char32_t letter = more == 0 ? first : first & (0x3Fu >> more);
    for (size_t i = 1; i <= more; i++) {
        if (more == 4 || (byte(i) & 0xC0) != 0x80) {
            text.remove_prefix(1);
            return 0xFFFD;
        }
        letter = letter << 6 | (byte(i) & 0x3F);
    }
    text.remove_prefix(more + 1);
    return letter;
}

void AppendLetter(std::string& text, char32_t letter) {
    auto put = [&](uint32_t byte) { text.push_back(char(byte)); };
    if (letter < 0x80) return put(letter);
    if (letter < 0x800) {
        put(0xC0 | letter >> 6);
    } else if (letter < 0x10000) {
        put(0xE0 | letter >> 12), put(0x80 | (letter >> 6 & 0x3F));
    } else {
        put(0xF0 | letter >> 18), put(0x80 | (letter >> 12 & 0x3F)), put(0x80 | (letter >> 6 & 0x3F));
    }
    put(0x80 | (letter & 0x3F));
}

struct Font::File {
    std::string bytes;
    stbtt_fontinfo info{};
    float scale = 0;  // font units to atlas pixels
};

Font& Font::Shared() {
    static Font font;
    return font;
}

Font::Font() {
    auto bytes = ReadAsset(kFontFile);
    if (!bytes) {
        Log::Error("{}: can't be read", kFontFile);
        return;
    }
    auto opened = std::make_unique<File>();
    opened->bytes = std::move(*bytes);
    auto data = reinterpret_cast<const uint8_t*>(opened->bytes.data());
    if (!IsWhole(opened->bytes) || stbtt_GetFontOffsetForIndex(data, 0) != 0 ||
        !stbtt_InitFont(&opened->info, data, 0)) {
        Log::Error("{}: is no font, or a damaged one", kFontFile);
        return;
    }
    opened->scale = stbtt_ScaleForMappingEmToPixels(&opened->info, kBaseSize);
    file = std::move(opened);
    Expect("0123456789.,:/+-%KMBsx×");
    if (auto usual = ReadAsset(kUsualLetters)) Expect(*usual);
}

Font::~Font() = default;

bool Font::Has(char32_t letter) { return Measured(letter).outline != 0; }

Font::Glyph& Font::Measured(char32_t letter) {
    bool isAscii = letter < 128;
    if (isAscii && asciiMeasured[letter]) return ascii[letter];
    if (!isAscii)
        if (auto known = glyphs.find(letter); known != glyphs.end()) return known->second;

    Glyph& glyph = isAscii ? ascii[letter] : glyphs[letter];
    if (isAscii) asciiMeasured[letter] = true;
    if (!file) {
        glyph.advance = isAscii ? 0.55f : 1;
        return glyph;
    }
    glyph.outline = stbtt_FindGlyphIndex(&file->info, int(letter));
    int advance = 0, bearing = 0;
    stbtt_GetGlyphHMetrics(&file->info, glyph.outline, &advance, &bearing);
    glyph.advance = float(advance) * file->scale / kBaseSize;
    return glyph;
}

const Font::Glyph& Font::Drawn(char32_t letter) {
    Glyph& glyph = Measured(letter);
    if (!glyph.isDrawn) Draw(glyph);
    return glyph;
}

void Font::Expect(std::string_view letters) {
    while (!letters.empty())
        if (char32_t letter = NextLetter(letters); letter > ' ') expected.push_back(letter);
}

void Font::DrawExpected(int most) {
    while (most > 0 && nextExpected < expected.size()) {
        Glyph& glyph = Measured(expected[nextExpected++]);
        if (!glyph.isDrawn) Draw(glyph), most--;
    }
}

bool Font::Place(int width, int height, int& x, int& y) {
    if (nextX + width + 1 > kAtlasSide) nextX = 1, nextY += rowHeight + 1, rowHeight = 0;
    if (nextY + height + 1 > kAtlasSide) return false;
    x = nextX, y = nextY;
    nextX += width + 1;
    rowHeight = std::max(rowHeight, height);
    return true;
}

void Font::Draw(Glyph& glyph) {
    if (!file || isFull) return;
    int left = 0, top = 0, right = 0, bottom = 0;
    stbtt_GetGlyphBitmapBox(&file->info, glyph.outline, file->scale, file->scale, &left, &top, &right,
                            &bottom);
    int inkWidth = right - left, inkHeight = bottom - top;
    if (inkWidth <= 0 || inkHeight <= 0) {  // a space
        glyph.isDrawn = true;
        return;
    }
    int width = inkWidth + 2 * kSpread, height = inkHeight + 2 * kSpread, x = 0, y = 0;
    if (!Place(width, height, x, y)) {
        isFull = true;
        return;
    }

    static std::vector<uint8_t> ink;
    static std::vector<float> inside;
    ink.assign(size_t(inkWidth * inkHeight), 0);
    stbtt_MakeGlyphBitmap(&file->info, ink.data(), inkWidth, inkHeight, inkWidth, file->scale, file->scale,
                          glyph.outline);
    MeasureOutline(ink, inkWidth, inkHeight, inside);

    if (atlas.empty()) atlas.assign(size_t(kAtlasSide) * kAtlasSide, 0);
    for (int row = 0; row < height; row++)
        for (int column = 0; column < width; column++) {
            float way = inside[size_t(row * width + column)];
            atlas[size_t(y + row) * kAtlasSide + size_t(x + column)] =
                uint8_t(std::clamp(127.5f + way * 127.5f / kSpread, 0.0f, 255.0f));
        }
    news.push_back({x, y, width, height});

    constexpr float kToEm = 1.0f / kBaseSize, kToShare = 1.0f / kAtlasSide;
    glyph.offset = Vector2(left - kSpread, top - kSpread) * kToEm;
    glyph.size = Vector2(width, height) * kToEm;
    glyph.place = Vector4(x, y, x + width, y + height) * kToShare;
    glyph.isDrawn = true;
}

void Font::MakeRoom() {
    if (!isFull) return;
    for (auto& [letter, glyph] : glyphs) glyph.isDrawn = false;
    for (auto& glyph : ascii) glyph.isDrawn = false;
    std::fill(atlas.begin(), atlas.end(), uint8_t(0));
    nextX = nextY = 1, rowHeight = 0;
    isFull = false;
}
