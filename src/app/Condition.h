// "money >= 100", "rooms[0].clean == true", "stored.0level == 2", "Room2.owned == true".
#pragma once
#include <optional>
#include <string>
#include <string_view>

// A number as scripts write it, such as 5 or -0.25. None for anything else.
std::optional<double> ReadNumber(std::string_view text);

// Compares two sides, each a number, a text, a field of the game's state, a stored value or an object's
// field.
class Condition {
public:
    static std::optional<Condition> Parse(std::string_view text, std::string& problem);

    bool Holds() const;
    std::string Explain() const;  // both sides with their present values

private:
    std::string left, comparison, right;
};
