// Limits of the values in the game's tables.
#pragma once
#include <string>
#include <string_view>

namespace Quillon::Extensions::Database {

// A number beside its range would reach far: a level that no hospital has, a price that no counter holds. The
// tables take the nearest one that is allowed, so that no reader ever meets it.
struct ColumnRange {
    enum class Numbers { Whole, Any };

    std::string_view dataSet;
    std::string_view beginning;  // of the columns' names: all that begin with "cost_" are prices
    Numbers numbers;
    float least, most;

    bool Allows(std::string_view cell) const;
    std::string NearestTo(std::string_view cell) const;  // "" for what is no number
    std::string InWords() const;                         // "whole number from 0 to 7"

    // None for a column of texts.
    static const ColumnRange* Of(std::string_view dataSet, std::string_view column);
};

}  // namespace Quillon::Extensions::Database
