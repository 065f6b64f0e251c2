// One value that several routines share and watch.
#pragma once
#include <utility>

template <class T>
class Reference {
public:
    explicit Reference(T value = {}) : Value(std::move(value)) {}
    T Value;
};
