#include "app/Condition.h"

#include <fmt/format.h>

#include <charconv>
#include <cmath>
#include <limits>

#include "app/StateReport.h"
#include "engine/World.h"

namespace {
std::string Trimmed(std::string_view text) {
    size_t first = text.find_first_not_of(" \t\""), last = text.find_last_not_of(" \t\"");
    return first == std::string_view::npos ? "" : std::string(text.substr(first, last - first + 1));
}

// The first component that has such a field; or the object's own "shown", "position.x" ...
std::optional<std::string> FieldOf(const SceneObject& object, std::string_view field) {
    Report report = ObjectReport(object);
    if (const Report* own = report.Find(field)) return own->Text();
    for (const Component* component : object.Components()) {
        Report fields;
        component->Describe(fields);
        if (const Report* found = fields.Find(field)) return found->Text();
    }
    return std::nullopt;
}

// The present value of what a side names.
std::optional<std::string> ValueOf(const std::string& side) {
    constexpr std::string_view kStored = "stored.";
    if (side.starts_with(kStored)) return StoredText(std::string_view(side).substr(kStored.size()));
    Report state = StateReport(side);
    if (const Report* found = state.Find(side)) return found->Text();
    for (size_t dot = side.find('.'); dot != std::string::npos; dot = side.find('.', dot + 1)) {
        SceneObject* object = World::Get().Find(std::string_view(side).substr(0, dot));
        if (!object) continue;
        if (auto value = FieldOf(*object, std::string_view(side).substr(dot + 1))) return value;
    }
    return std::nullopt;
}

// A word that names nothing is meant as text.
std::string Meaning(const std::string& side) {
    return ReadNumber(side) ? side : ValueOf(side).value_or(side);
}

// So that a misspelt name doesn't differ from everything. A place in a list may be empty: `panels[0]`.
bool NamesSomething(const std::string& side) {
    return ReadNumber(side) || ValueOf(side) ||
           (side.ends_with(']') && ValueOf(side.substr(0, side.rfind('['))));
}
}  // namespace

std::optional<double> ReadNumber(std::string_view text) {
    double number = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The game counts with less room than people can write.
    bool isWhole = error == std::errc() && end == text.data() + text.size();
    if (!isWhole || !(std::abs(number) <= std::numeric_limits<float>::max())) return std::nullopt;
    return number;
}

std::optional<Condition> Condition::Parse(std::string_view text, std::string& problem) {
    for (const char* sign : {"==", "!=", "<=", ">=", "<", ">"}) {
        size_t at = text.find(sign);
        if (at == std::string_view::npos) continue;
        Condition condition;
        condition.left = Trimmed(text.substr(0, at));
        condition.comparison = sign;
        condition.right = Trimmed(text.substr(at + condition.comparison.size()));
        if (condition.left.empty() || condition.right.empty()) break;
        return condition;
    }
    problem = fmt::format("\"{}\" compares nothing; write it like: money >= 100", text);
    return std::nullopt;
}

bool Condition::Holds() const {
    constexpr double kSame = 1e-4;  // the game counts with less precision than people write
    std::string leftText = Meaning(left), rightText = Meaning(right);
    auto leftNumber = ReadNumber(leftText), rightNumber = ReadNumber(rightText);
    bool areNumbers = leftNumber && rightNumber;
    double difference = areNumbers ? *leftNumber - *rightNumber : 0;
    bool areSame = areNumbers ? std::abs(difference) < kSame : leftText == rightText;
    if (comparison == "==") return areSame;
    if (comparison == "!=") return !areSame && NamesSomething(left);
    if (!areNumbers) return false;
    if (areSame) return comparison.ends_with('=');
    return comparison.starts_with('<') == difference < 0;
}

std::string Condition::Explain() const {
    auto side = [](const std::string& name) {
        std::string value = Meaning(name);
        return value == name ? name : fmt::format("{} (now {})", name, value);
    };
    return fmt::format("{} {} {}", side(left), comparison, side(right));
}
