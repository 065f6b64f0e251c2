#include "engine/Text.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <iterator>

#include "engine/Log.h"

namespace {
struct NumberFormat {
    int digits = 1;            // at least so many before the point
    int decimals = 0;          // always shown
    int optionalDecimals = 0;  // shown up to the last that isn't 0
};

NumberFormat ReadFormat(std::string_view format) {
    NumberFormat result;
    if (format[0] == 'D' || format[0] == 'F') {
        int count = format.size() > 1 ? ParseInt(format.substr(1)).value_or(0) : 0;
        (format[0] == 'D' ? result.digits : result.decimals) = count;
        return result;
    }
    size_t point = std::min(format.find('.'), format.size());
    std::string_view fraction = format.substr(std::min(point + 1, format.size()));
    result.digits = int(std::count(format.begin(), format.begin() + long(point), '0'));
    result.decimals = int(std::count(fraction.begin(), fraction.end(), '0'));
    result.optionalDecimals = int(std::count(fraction.begin(), fraction.end(), '#'));
    return result;
}

// The number as a player reads it, 1.005 and not 1.00499999, so that a half rounds as expected.
struct Digits {
    std::string digits;  // without point
    int whole = 0;       // how many of them stand before it; may be negative
};

Digits SevenDigits(float value) {
    char text[32];
    *fmt::format_to_n(text, sizeof text - 1, "{:.6e}", std::abs(value)).out = 0;
    Digits result;
    result.digits.append(1, text[0]).append(text + 2, 6);
    result.whole = std::atoi(text + 9) + 1;
    return result;
}

void Round(Digits& number, int decimals) {
    int kept = number.whole + decimals;
    if (kept >= int(number.digits.size())) return;
    bool up = kept >= 0 && number.digits[size_t(kept)] >= '5';
    number.digits.resize(size_t(std::max(kept, 0)));
    if (!up) return;
    for (size_t i = number.digits.size(); i-- > 0;) {
        if (number.digits[i]++ < '9') return;
        number.digits[i] = '0';
    }
    number.digits.insert(0, 1, '1');
    number.whole++;
}

void AppendDecimal(std::string& out, float value, const NumberFormat& format) {
    if (!std::isfinite(value)) {
        fmt::format_to(std::back_inserter(out), "{}", value);
        return;
    }
    int decimals = format.decimals + format.optionalDecimals;
    Digits number = SevenDigits(value);
    Round(number, decimals);
    auto digit = [&number](int place) {  // counted from the point: -1 is the ones, 0 the tenths
        int index = number.whole + place;
        return index >= 0 && index < int(number.digits.size()) ? number.digits[size_t(index)] : '0';
    };

    bool isZero = number.digits.find_first_not_of('0') == std::string::npos;
    if (value < 0 && !isZero) out += '-';
    for (int place = -std::max({number.whole, format.digits, 0}); place < 0; place++) out += digit(place);
    while (decimals > format.decimals && digit(decimals - 1) == '0') decimals--;
    if (decimals > 0) out += '.';
    for (int place = 0; place < decimals; place++) out += digit(place);
}
}  // namespace

void TextValue::AppendTo(std::string& out, std::string_view format) const {
    auto end = std::back_inserter(out);
    if (kind == Kind::Text) {
        out += text;
    } else if (format.empty()) {
        kind == Kind::Whole ? fmt::format_to(end, "{}", whole) : fmt::format_to(end, "{:.7G}", decimal);
    } else if (kind == Kind::Decimal) {
        AppendDecimal(out, decimal, ReadFormat(format));
    } else {
        NumberFormat wanted = ReadFormat(format);
        uint64_t size = whole < 0 ? 0 - uint64_t(whole) : uint64_t(whole);
        fmt::format_to(end, "{}{:0{}}", whole < 0 ? "-" : "", size, std::max(wanted.digits, 1));
        if (wanted.decimals > 0) out.append(".").append(size_t(wanted.decimals), '0');
    }
}

std::string Format(std::string_view pattern, std::span<const TextValue> values) {
    std::string out;
    while (!pattern.empty()) {
        size_t open = std::min(pattern.find('{'), pattern.size());
        out += pattern.substr(0, open);
        pattern.remove_prefix(open);
        if (pattern.empty()) break;

        size_t close = pattern.find('}');
        std::string_view place = close == pattern.npos ? "" : pattern.substr(1, close - 1);
        size_t colon = std::min(place.find(':'), place.size());
        auto index = ParseInt(place.substr(0, colon));
        if (!index || *index < 0 || size_t(*index) >= values.size()) {
            Log::Error("A text has a place that nothing fills: {}", pattern);
            return out += pattern;
        }
        values[size_t(*index)].AppendTo(out, place.substr(std::min(colon + 1, place.size())));
        pattern.remove_prefix(close + 1);
    }
    return out;
}

std::string NumberText(TextValue value, std::string_view format) {
    std::string out;
    value.AppendTo(out, format);
    return out;
}

namespace {
int ToInt(double value) {
    return std::isnan(value) ? 0 : int(std::clamp(value, double(INT32_MIN), double(INT32_MAX)));
}

TimeParts Parts(int seconds) {
    seconds = std::max(seconds, 0);
    return {seconds / 86400, seconds / 3600 % 24, seconds / 60 % 60,
            seconds % 60,    seconds / 60,        seconds / 3600};
}
}  // namespace

int RoundToEven(float value) {
    double whole = std::floor(double(value)), rest = value - whole;
    bool up = rest > 0.5 || (rest == 0.5 && std::fmod(whole, 2) != 0);
    return ToInt(whole + up);
}

TimeParts RoundedTime(float seconds) { return Parts(RoundToEven(seconds)); }
TimeParts CutTime(double seconds) { return Parts(ToInt(std::floor(seconds))); }

std::string_view Trim(std::string_view text) {
    constexpr std::string_view kBlanks = " \t\n\v\f\r";
    size_t first = std::min(text.find_first_not_of(kBlanks), text.size());
    text.remove_prefix(first);
    return text.substr(0, text.find_last_not_of(kBlanks) + 1);
}

bool SameLetters(std::string_view a, std::string_view b) {
    auto lower = [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; };
    return std::equal(a.begin(), a.end(), b.begin(), b.end(),
                      [lower](char x, char y) { return lower(x) == lower(y); });
}

namespace {
template <class Number>
std::optional<Number> ParseNumber(std::string_view text) {
    bool hasPlus = text.starts_with('+');
    text.remove_prefix(hasPlus);
    // The library also reads "inf" and "nan": no table means them.
    size_t first = !hasPlus && text.starts_with('-');
    if (first >= text.size() || !(text[first] == '.' || (text[first] >= '0' && text[first] <= '9')))
        return {};
    Number number{};
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size()) return {};
    return number;
}
}  // namespace

std::optional<int> ParseInt(std::string_view text) { return ParseNumber<int>(Trim(text)); }

std::optional<float> ParseFloat(std::string_view text, Grouping grouping) {
    text = Trim(text);
    size_t whole = std::min(text.find_first_of(".eE"), text.size());
    size_t comma = text.find(',');
    if (grouping == Grouping::Refused || comma == text.npos) return ParseNumber<float>(text);
    if (comma == 0 || text.find_last_of(',') >= whole) return {};
    std::string plain(text);
    std::erase(plain, ',');
    return ParseNumber<float>(plain);
}

std::optional<bool> ParseBool(std::string_view text) {
    text = Trim(text);
    if (SameLetters(text, "true")) return true;
    if (SameLetters(text, "false")) return false;
    return {};
}
