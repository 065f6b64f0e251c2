#include "engine/Report.h"

#include <fmt/format.h>

namespace {
std::string Quoted(std::string_view text) {
    std::string result = "\"";
    for (char letter : text) {
        if (letter == '"' || letter == '\\') result += '\\';
        if (uint8_t(letter) < 32)
            result += fmt::format("\\u{:04x}", int(letter));
        else
            result += letter;
    }
    return result + '"';
}
}  // namespace

const Report* Report::Find(std::string_view path) const {
    if (path.empty()) return this;
    if (path[0] == '.') path.remove_prefix(1);
    if (path[0] == '[') {
        size_t end = path.find(']');
        size_t number = 0;
        for (char digit : path.substr(1, end - 1)) number = number * 10 + size_t(digit - '0');
        if (end == std::string_view::npos || number >= reports.size()) return nullptr;
        return reports[number].Find(path.substr(end + 1));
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
    if (auto* number = std::get_if<double>(&value)) return fmt::format("{:.7g}", *number);
    if (auto* text = std::get_if<std::string>(&value)) return Quoted(*text);
    std::string result = isList ? "[" : "{";
    for (size_t i = 0; i < reports.size(); i++) {
        if (i > 0) result += ", ";
        if (!isList) result += Quoted(names[i]) + ": ";
        result += reports[i].Json();
    }
    return result + (isList ? ']' : '}');
}
