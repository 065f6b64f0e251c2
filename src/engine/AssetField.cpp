#include "engine/AssetField.h"

#include <fmt/format.h>

namespace fields {

std::string Write(bool value) { return value ? "true" : "false"; }
std::string Write(int value) { return fmt::format("{}", value); }
std::string Write(float value) { return fmt::format("{}", value); }
std::string Write(const std::string& value) { return value; }
std::string Write(Vector2 value) { return fmt::format("{};{}", value.x, value.y); }
std::string Write(Vector3 value) { return fmt::format("{};{};{}", value.x, value.y, value.z); }
std::string Write(const Color& value) {
    return fmt::format("{};{};{};{}", value.r, value.g, value.b, value.a);
}

namespace {
template <class T>
bool Take(std::optional<T> read, T& value) {
    if (read) value = *read;
    return read.has_value();
}

// Exactly as many numbers as asked for, or none.
template <size_t N>
std::optional<std::array<float, N>> ReadNumbers(std::string_view text) {
    std::vector<float> numbers;
    if (!Read(text, numbers) || numbers.size() != N) return {};
    std::array<float, N> result;
    std::copy(numbers.begin(), numbers.end(), result.begin());
    return result;
}
}  // namespace

bool Read(std::string_view text, bool& value) { return Take(ParseBool(text), value); }
bool Read(std::string_view text, int& value) { return Take(ParseInt(text), value); }
bool Read(std::string_view text, float& value) { return Take(ParseFloat(text), value); }
bool Read(std::string_view text, std::string& value) {
    value = text;
    return true;
}

bool Read(std::string_view text, Vector2& value) {
    auto numbers = ReadNumbers<2>(text);
    if (numbers) value = {(*numbers)[0], (*numbers)[1]};
    return numbers.has_value();
}

bool Read(std::string_view text, Vector3& value) {
    auto numbers = ReadNumbers<3>(text);
    if (numbers) value = {(*numbers)[0], (*numbers)[1], (*numbers)[2]};
    return numbers.has_value();
}

bool Read(std::string_view text, Color& value) {
    auto numbers = ReadNumbers<4>(text);
    if (numbers) value = {(*numbers)[0], (*numbers)[1], (*numbers)[2], (*numbers)[3]};
    return numbers.has_value();
}

std::optional<int> ReadChoice(std::string_view text, std::span<const std::string_view> names) {
    text = Trim(text);
    for (size_t i = 0; i < names.size(); i++)
        if (SameLetters(text, names[i])) return int(i);
    auto number = ParseInt(text);
    return number && *number >= 0 && size_t(*number) < names.size() ? number : std::nullopt;
}

}  // namespace fields
