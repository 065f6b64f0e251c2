#include <doctest/doctest.h>

#include "mechanics/screen/NumberTexts.h"

TEST_CASE("large amounts are shortened as each place does it") {
    struct {
        int value;
        const char *counter, *event, *exchange, *map;
    } cases[] = {
        {-300, "-300", "-300", "-300", "-300"},
        {999, "999", "999", "999", "999"},
        {1000, "1K", "1K", "1K", "1.0K"},
        {1001, "1.00K", "1K", "1K", "1.0K"},
        {1234, "1.23K", "1.2K", "1.23K", "1.2K"},
        {15000, "15K", "15K", "15K", "15.0K"},
        {999999, "1000.00K", "1000K", "1000K", "1000.0K"},
        {1500000, "1.50M", "1500K", "1.5M", "1.5M"},
        {2345678, "2.35M", "2345.7K", "2.35M", "2.3M"},
        {2000000000, "2000.00M", "2000000K", "2B", "2000.0M"},
    };
    for (auto& c : cases) {
        CAPTURE(c.value);
        CHECK(ValueText(c.value) == c.counter);
        CHECK(ConvertToKFormat(c.value) == c.event);
        CHECK(FormatNumber(c.value) == c.exchange);
        CHECK(GetMeasuredAmountAsString(c.value) == c.map);
    }
    CHECK(ValueText(2000, "x") == "x2K");
    CHECK(GetMeasuredAmountAsString(12.5f) == "12.5");
}

TEST_CASE("a badge shows whole seconds that are left") {
    CHECK(MinutesText(61.5f) == "01分:02秒");
    CHECK(MinutesText(59.6f) == "01分:00秒");
    CHECK(MinutesText(-2) == "00分:00秒");
}
