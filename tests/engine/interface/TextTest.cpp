#include <doctest/doctest.h>

#include <filesystem>

#include "engine/Files.h"
#include "engine/Stage.h"
#include "engine/interface/Font.h"
#include "engine/interface/TextLayout.h"
#include "engine/testing/TestAssets.h"

namespace {
std::string LineOf(const TextLayout& layout, int line, float lineHeight) {
    std::string text;
    float first = layout.Letters()[0].at.y;
    for (auto& letter : layout.Letters())
        if (int((letter.at.y - first) / lineHeight + 0.5f) == line) AppendLetter(text, letter.code);
    return text;
}
}  // namespace

TEST_CASE("a text's width follows its letters and its size") {
    CHECK(TextWidth("", 30) == 0);
    CHECK(TextWidth("医院", 30) == doctest::Approx(60));
    CHECK(TextWidth("医院", 60) == doctest::Approx(120));
    CHECK(TextWidth("1,250", 30) < TextWidth("12,250", 30));
    CHECK(TextWidth("<color=green>12</color>", 30) == TextWidth("12", 30));
    CHECK(FittingSize("医院医院", {.size = 40}, 80) == doctest::Approx(20));
}

TEST_CASE("long texts break where a reader expects it") {
    struct {
        const char *text, *first, *second;
        float letters;  // that fit into a line
    } cases[] = {
        {"病人都在排队", "病人都在", "排队", 4.2f},
        {"病人排队。快去", "病人排", "队。快去", 4.2f},  // no line starts with a full stop
        {"go home now", "go home ", "now", 4.6f},
        {"a\nb", "a", "b", 10},
        {"abcdefghijklmnop", "abcdefghi", "jklmnop", 4.9f},  // nowhere to break: cut
    };
    for (auto& c : cases) {
        CAPTURE(c.text);
        TextLayout layout(c.text, {.size = 30, .width = c.letters * 30, .lineHeight = 1});
        REQUIRE(layout.Lines() >= 2);
        CHECK(LineOf(layout, 0, 30) == c.first);
        CHECK(LineOf(layout, 1, 30) == c.second);
        CHECK(layout.Size().x <= c.letters * 30);
    }
}

TEST_CASE("markup changes letters, and what is no markup is shown") {
    TextLayout layout("<size=150%><color=green>5</color></size>/9", {.size = 20});
    REQUIRE(layout.Letters().size() == 3);
    CHECK(layout.Letters()[0].size == doctest::Approx(30));
    CHECK(layout.Letters()[0].isColored);
    CHECK(layout.Letters()[2].size == 20);
    CHECK_FALSE(layout.Letters()[2].isColored);
    CHECK(TextLayout("1 < 2 > 1", {}).Letters().size() == 9);
    CHECK(TextLayout("\xE5\x8C", {}).Letters().size() == 2);  // half a letter is no reason to stumble
}

TEST_CASE("the font knows the game's letters, and each is drawn once") {
    Font font;
    std::string usual = ReadAsset("fonts/usual-letters.txt").value_or("") + "0123456789:/+×%";
    CHECK(usual.size() > 900);
    for (std::string_view rest = usual; !rest.empty();) {
        char32_t letter = NextLetter(rest);
        if (letter == '\n') continue;
        CAPTURE(uint32_t(letter));
        CHECK(font.Has(letter));
    }
    font.Drawn(U'医');
    size_t news = font.News().size();
    font.Drawn(U'医');
    CHECK(font.News().size() == news);
}

TEST_CASE("a damaged font is reported, and texts still take their room") {
    const std::string whole = ReadAsset("fonts/noto-bold-gb.otf").value();
    std::string scratched = whole;
    scratched[whole.size() / 2] ^= 0x10;
    for (const std::string& damaged :
         {whole.substr(0, 200000), whole.substr(0, 2000), scratched, std::string()}) {
        TestAssets assets;
        std::filesystem::create_directory(AssetFolder() + "/fonts");
        assets.Write("fonts/noto-bold-gb.otf", damaged);
        Stage stage;
        Log::Clear();
        Font font;
        CHECK(Log::Contains("fonts/noto-bold-gb.otf: is no font, or a damaged one"));
        CHECK_FALSE(font.Has(U'医'));
        CHECK(font.Advance(U'医') > 0);
        font.Drawn(U'医');
    }
}
