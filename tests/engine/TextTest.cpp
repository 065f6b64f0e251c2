#include <doctest/doctest.h>

#include <clocale>

#include "engine/Text.h"

TEST_CASE("numbers are written as their pattern says, whatever the device speaks") {
    std::setlocale(LC_ALL, "");
    struct {
        TextValue value;
        const char *format, *text;
    } cases[] = {
        {5, "00", "05"},
        {123, "00", "123"},
        {-5, "D2", "-05"},
        {7, "D3", "007"},
        {7, "", "7"},
        {INT64_MIN, "", "-9223372036854775808"},
        {1.001f, "F2", "1.00"},
        {999.999f, "F2", "1000.00"},
        {2.345678f, "F2", "2.35"},
        {1.125f, "0.00", "1.13"},
        {1.005f, "0.00", "1.01"},
        {0.5f, "0", "1"},
        {-0.001f, "F2", "0.00"},
        {0.04f, "0.0", "0.0"},
        {0.06f, "0.0", "0.1"},
        {1.5f, "0.#", "1.5"},
        {2.0f, "0.#", "2"},
        {1.204f, "0.##", "1.2"},
        {1.5f, "", "1.5"},
        {12345678.0f, "0", "12345680"},
        {0.1f, "", "0.1"},
        {1234567.0f, "", "1234567"},
        {7, "0.0", "7.0"},
        {3.0f, "00", "03"},
        {"Bed", "00", "Bed"},
        {9.96f, "0.#", "10"},
    };
    for (auto& c : cases) CHECK(NumberText(c.value, c.format) == c.text);
    std::setlocale(LC_ALL, "C");
}

TEST_CASE("a pattern puts each value in its place") {
    CHECK(Format("{0:00}分:{1:00}秒", 1, 2) == "01分:02秒");
    CHECK(Format("{1}/{0}{0}", "a", 2.5f) == "2.5/aa");
    CHECK(Format("plain") == "plain");
}

TEST_CASE("a countdown never shows 60 seconds") {
    struct {
        float left;
        int minutes, seconds;
    } rounded[] = {{59.6f, 1, 0}, {61.5f, 1, 2}, {62.5f, 1, 2}, {0.5f, 0, 0}, {3600, 60, 0}};
    for (auto& c : rounded) {
        CAPTURE(c.left);
        CHECK(RoundedTime(c.left).wholeMinutes == c.minutes);
        CHECK(RoundedTime(c.left).seconds == c.seconds);
    }
    TimeParts cut = CutTime(2 * 86400 + 3 * 3600 + 4 * 60 + 5.99);
    CHECK(cut.days == 2);
    CHECK(cut.hours == 3);
    CHECK(cut.minutes == 4);
    CHECK(cut.seconds == 5);
}

TEST_CASE("only a number reads as a number") {
    struct {
        const char* text;
        std::optional<int> whole;
        std::optional<float> decimal;
    } cases[] = {
        {"12", 12, 12.f},   {" -7 ", -7, -7.f},
        {"+3\r", 3, 3.f},   {"2.5", {}, 2.5f},
        {"1e2", {}, 100.f}, {".5", {}, .5f},
        {"", {}, {}},       {"abc", {}, {}},
        {"3 beds", {}, {}}, {"nan", {}, {}},
        {"+-3", {}, {}},    {"1,500", {}, {}},
        {"-", {}, {}},      {"2147483648", {}, 2147483648.f},
        {"1e", {}, {}},     {"-inf", {}, {}},
    };
    for (auto& c : cases) {
        CAPTURE(c.text);
        CHECK(ParseInt(c.text) == c.whole);
        CHECK(ParseFloat(c.text) == c.decimal);
    }
    CHECK(ParseFloat("1,500.5", Grouping::Accepted) == 1500.5f);
    CHECK_FALSE(ParseFloat("1.5,0", Grouping::Accepted));
    CHECK(ParseBool(" TRUE ") == true);
    CHECK_FALSE(ParseBool("1"));
}
