#include "mechanics/screen/NumberTexts.h"

#include "engine/Text.h"

namespace {
constexpr int kThousand = 1'000, kMillion = 1'000'000, kBillion = 1'000'000'000;

std::string Shortened(float amount, int unit, std::string_view format, std::string_view letter) {
    return NumberText(amount / float(unit), format).append(letter);
}
}  // namespace

std::string ValueText(int value, std::string_view prefix) {
    std::string text(prefix);
    if (value >= kMillion) return text + Shortened(float(value), kMillion, "F2", "M");
    if (value < kThousand) return text + NumberText(value);
    return text + Shortened(float(value), kThousand, value % kThousand == 0 ? "0" : "F2", "K");
}

std::string ConvertToKFormat(int number) {
    return number < kThousand ? NumberText(number) : Shortened(float(number), kThousand, "0.#", "K");
}

std::string FormatNumber(int number) {
    if (number >= kBillion) return Shortened(float(number), kBillion, "0.##", "B");
    if (number >= kMillion) return Shortened(float(number), kMillion, "0.##", "M");
    return number < kThousand ? NumberText(number) : Shortened(float(number), kThousand, "0.##", "K");
}

std::string GetMeasuredAmountAsString(int amount) {
    return amount < kThousand ? NumberText(amount) : GetMeasuredAmountAsString(float(amount));
}

std::string GetMeasuredAmountAsString(float amount) {
    if (amount < kThousand) return NumberText(amount);
    return amount < kMillion ? Shortened(amount, kThousand, "0.0", "K")
                             : Shortened(amount, kMillion, "0.0", "M");
}

std::string MinutesText(float seconds) {
    TimeParts left = RoundedTime(seconds);
    return Format("{0:00}分:{1:00}秒", left.wholeMinutes, left.seconds);
}
