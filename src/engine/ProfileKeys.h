// A stored value by its name, for tools that look after whole profiles.
#pragma once
#include <string>

struct ProfileKey {
    std::string name;
    enum Type { Whole, Decimal, Text } type;
};
