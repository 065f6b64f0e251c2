// What a store holds, by name, for tools that look after whole profiles.
#pragma once
#include <string>

struct ProfileKey {
    std::string name;
    enum Type { Whole, Decimal, Text } type;
};
