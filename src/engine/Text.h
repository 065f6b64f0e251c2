// Numbers as text and back, the same on every device: decimal point, no grouping.
#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>

// A value for a pattern: a number or a text that lives until the call ends.
class TextValue {
public:
    template <class T>
        requires std::is_integral_v<T>
    TextValue(T number) : kind(Kind::Whole), whole(int64_t(number)) {}
    TextValue(float number) : kind(Kind::Decimal), decimal(number) {}
    TextValue(double number) : kind(Kind::Decimal), decimal(float(number)) {}
    TextValue(std::string_view words) : kind(Kind::Text), text(words) {}
    TextValue(const std::string& words) : TextValue(std::string_view(words)) {}
    TextValue(const char* words) : TextValue(std::string_view(words)) {}

    // "" is the number as it is, "00" and "D2" have at least two digits, "F2" and "0.00" two decimals,
    // "0.##" up to two. Decimals have seven digits, halves go away from zero.
    void AppendTo(std::string& out, std::string_view format) const;

private:
    enum class Kind { Whole, Decimal, Text } kind;
    int64_t whole = 0;
    float decimal = 0;
    std::string_view text;
};

// "{0:00}分:{1:00}秒": each place names its value and its format.
std::string Format(std::string_view pattern, std::span<const TextValue> values);
template <class... Values>
std::string Format(std::string_view pattern, const Values&... values) {
    const std::array<TextValue, sizeof...(Values)> list{TextValue(values)...};
    return Format(pattern, std::span<const TextValue>(list));
}
std::string NumberText(TextValue value, std::string_view format = {});

// A time that is left. Parts is what a countdown shows: hours, minutes and seconds that add up.
struct TimeParts {
    int days = 0, hours = 0, minutes = 0, seconds = 0;  // hours below 24, minutes and seconds below 60
    int wholeMinutes = 0, wholeHours = 0;               // all of them, for countdowns without the larger part
};
TimeParts RoundedTime(float seconds);  // to the nearest second first, so 59.6 s is a minute
TimeParts CutTime(double seconds);     // only what is surely left

// Halves to the even neighbour.
int RoundToEven(float value);

// Numbers as people write them into tables: blanks around them and a sign are fine, anything else is no
// number.
std::optional<int> ParseInt(std::string_view text);
enum class Grouping { Refused, Accepted };  // 1,500.5
std::optional<float> ParseFloat(std::string_view text, Grouping grouping = Grouping::Refused);
std::optional<bool> ParseBool(std::string_view text);  // "true" and "false" in any letter case

std::string_view Trim(std::string_view text);
bool SameLetters(std::string_view a, std::string_view b);  // letter case of a to z aside
// The pieces between separators; empty ones count.
template <class Visit>
void Split(std::string_view text, char separator, Visit&& visit) {
    for (size_t end; (end = text.find(separator)) != text.npos; text.remove_prefix(end + 1))
        visit(text.substr(0, end));
    visit(text);
}
