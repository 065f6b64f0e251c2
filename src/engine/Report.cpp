#include "engine/Report.h"

#include <fmt/format.h>

#include <cmath>

#include "engine/Text.h"
#include "engine/formats/Json.h"

namespace {
std::string Quoted(std::string_view text) { return Json(text).Write(); }

// Whole numbers to the last digit: a rich player counts every coin.
std::string JsonNumber(double number) {
    if (!std::isfinite(number)) return "null";
    constexpr double kExact = 9e15;
    if (number == std::floor(number) && std::abs(number) < kExact) return fmt::format("{}", int64_t(number));
    return fmt::format("{:.7g}", number);
}
}  // namespace

const Report* Report::Find(std::string_view path) const {
    if (path.empty()) return this;
    if (path[0] == '.') path.remove_prefix(1);
    if (path[0] == '[') {
        size_t end = path.find(']');
        if (end == std::string_view::npos) return nullptr;
        std::optional<int> number = ParseInt(path.substr(1, end - 1));
        if (!number || *number < 0 || size_t(*number) >= reports.size()) return nullptr;
        return reports[size_t(*number)].Find(path.substr(end + 1));
    }
    size_t end = std::min(path.find_first_of(".["), path.size());
    for (size_t i = 0; i < names.size(); i++)
        if (names[i] == path.substr(0, end)) return reports[i].Find(path.substr(end));
    return nullptr;
}

std::string Report::Text() const {
    if (auto* text = std::get_if<std::string>(&value)) return *text;
    return Json();
}

std::string Report::Json() const {
    if (auto* yes = std::get_if<bool>(&value)) return *yes ? "true" : "false";
    if (auto* number = std::get_if<double>(&value)) return JsonNumber(*number);
    if (auto* text = std::get_if<std::string>(&value)) return Quoted(*text);
    std::string result = isList ? "[" : "{";
    for (size_t i = 0; i < reports.size(); i++) {
        if (i > 0) result += ", ";
        if (!isList) result += Quoted(names[i]) + ": ";
        result += reports[i].Json();
    }
    return result + (isList ? ']' : '}');
}
