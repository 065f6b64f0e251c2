#include "engine/WebAnswer.h"

#include <fmt/format.h>

#include "engine/Text.h"

std::string WebAnswer::Header(std::string_view name) const {
    for (auto& [key, value] : headers)
        if (SameLetters(key, name)) return value;
    return "";
}

void WebAnswer::AddHeader(std::string_view line) {
    size_t colon = line.find(':');
    if (colon != line.npos) headers.emplace_back(Trim(line.substr(0, colon)), Trim(line.substr(colon + 1)));
}

void WebAnswer::EndWith(int finalStatus, std::string_view problem) {
    status = finalStatus;
    error = problem;
    if (error.empty() && status >= 400) error = fmt::format("HTTP status {}", status);
}
