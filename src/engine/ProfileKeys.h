// All profiles share these, wherever they lie.
#pragma once
#include <string>

// A stored value by its name, for tools that look after whole profiles.
struct ProfileKey {
    std::string name;
    enum Type { Whole, Decimal, Text } type;
};

// Whether the player's progress is kept, or what is in the way.
enum class Saving { Works, DiskFull, Refused };
